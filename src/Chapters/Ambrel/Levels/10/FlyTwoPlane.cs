/// <summary>Two chicks in a yard. Where one goes, the other goes too, unless a fence or the edge holds it back. Each wants to its own nest.</summary>
sealed class FlyTwoPlane(RoomPart part) : ArrowBlockGame(part, new Together())
{
    ClickButton[] items, arrows;

    protected override void Init()
    {
        SecondsPerCell = .35;
        Slide(items, arrows, "tinchick.walks");
    }

    sealed class Together() : SlidingBlocks(yard, nests)
    {
        const string yard = """
            A . . .
                -  
            .|. . .
                   
            . .|. .
              -    
            . . . B
            """;
        const string nests = """
            . . . .
                -  
            .|. . .
                   
            . .|A .
              -    
            . B . .
            """;

        /// <summary>Both chicks go the same way, so neither ever stands where the other one comes to.</summary>
        public override Numbers Apply(Numbers state, (int Piece, Side Side) move)
        {
            int other = 1 - move.Piece, beyond = Next(state[other], move.Side);
            var after = base.Apply(state, move);
            return beyond < 0 ? after : after.With((other, beyond));
        }
    }
}
