/// <summary>Two chicks in a yard. When one moves, the other moves the same way, unless a fence or the edge holds it back.
/// Each must reach its own nest.</summary>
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

        /// <summary>Both chicks move the same way, so neither can enter the cell of the other.</summary>
        public override Numbers Apply(Numbers state, (int Piece, Side Side) move)
        {
            int other = 1 - move.Piece, beyond = Next(state[other], move.Side);
            var after = base.Apply(state, move);
            return beyond < 0 ? after : after.With((other, beyond));
        }
    }
}
