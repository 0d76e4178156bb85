// Level 41: the cuckoo won't call midnight without the edelweiss on her breast.
// It grows on the weight, deep down in the clock, and a wheel and a crank bring it up.

using static Ambrel_41;

sealed class Ambrel_41 : RoomPart           // the gable inside a cuckoo clock
{
    public const int Edelweiss = 0, Crank = 1, Key = 2, Handwheel = 3, Tiles = 4, Hand = 6;
    public static readonly ItemPiece HerShoes = new(Tiles, 1), HisShoes = new(Tiles, 2), HandRing = new(Hand, 1), HandTip = new(Hand, 2);

    static readonly ToolItem[] Items = Table(
        Row(Edelweiss), Row(Crank), Row(Key), Row(Handwheel), Row(Tiles, pieces: 2), Row(Tiles, pieces: 2), Row(Hand, pieces: 2), Row(Hand, pieces: 2));

    ClickButton leaf, winchTurns; Anim anim0, aniDoor, aniLeaf; NextButton next0;

    protected override void Init()
    {
        Loop("clock.loop", volume: .45);
        // The cuckoo comes into view while the wheel turns. winchTurns covers her, so that a second press on the wheel doesn't lead to her.
        Solved(0, Goto[4], Sound("morlo_mutoula"), Show(winchTurns), Play(anim0, Hide(winchTurns), Enable(Goto[5])));
        Solved(1, Goto[7], Sound("morlo_mutougazhi"), Sound("cuckoo.midnight", 1.3), Meanwhile(Play(aniDoor, Show(next0))));
        Press(9, leaf, Sound("leaf.falls"), Play(aniLeaf));
    }
}

sealed class Ambrel_41_0 : RoomPart         // the cuckoo's four bellows, with something stuck behind the last one. At each press, she leans in and calls
{
    ClickButton getMc0; ClickButton[] clickBtn; SceneObject mc0; Anim animTrue, aniTune;

    protected override void Init()
    {
        foreach (var bellows in clickBtn) Answers(bellows, aniTune, "bellows.cuckoo");
        Press(0, getMc0, Sound("bellows.hoarse"), Play(animTrue, Take(HisShoes, mc0), Hide(mc0), Sound("bellows.cuckoo"), Play(aniTune)));
    }
}

sealed class Ambrel_41_1 : RoomPart         // the painted shield, with a tile in its frame
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mc0, mc1; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Key, Sound("key.turn", .3), Sound("morlo_mutouyanchila", .9), Play(anim0, Enable(getMc0))).Else(Sound("wood.tap"), Replay(aniLack));
        Pick(1, getMc0, mc0, Handwheel);
        Pick(2, getMc1, mc1, HerShoes);
    }
}

sealed class Ambrel_41_2() : _Template_LookTips("Ambrel_41_GameInfo1");    // a paper cut of the weather couple

sealed class Ambrel_41_3 : RoomPart         // the couple in tiles: she is on the left, and he does a handstand on the right
{
    public static readonly int[] startAllPos = [2, 1, 4, 7, 0, 3, 6, 5];    // where each tile starts

    ClickButton openBtn0, getMc0; ClickButton[] allObj; SceneObject mc0, mc1; Anim anim1, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Tiles, Sound("piece.put"), Show(allObj[1], allObj[6])).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Swap(allObj, startAllPos, answer: [0, 1, 2, 3, 4, 5, 6, 7], clue: "Ambrel_41_GameInfo1", sound: "piece.put")
            .Groups([0, 1, 0, 1, 0, 1, 0, 1]).Quiet(),
            Sound("morlo_mutoula"), Play(anim1, Enable(getMc0)));
        Pick(2, getMc0, mc0, Key, Take(HandRing, mc1), Hide(mc1));
    }
}

sealed class Ambrel_41_4 : RoomPart         // the winch, whose rope lifts the lid in the floor
{
    ClickButton openBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, openBtn0, Handwheel, Sound("piece.snap", .5), Sound("winch.turns", 1.3), Play(anim0)).Else(Sound("iron.slide"), Replay(aniLack));
}

sealed class Ambrel_41_5 : RoomPart         // the shaft, where the weight hangs far down
{
    ClickButton openBtn0, getMc0, getMc1; SceneObject mc0, mc1; Anim anim0, aniLack;

    protected override void Init()
    {
        Use(0, openBtn0, Crank, Sound("piece.snap", .3), Sound("winch.turns", .6), Play(anim0, Enable(getMc0)), Finish(1, actions: 1))
            .Else(Sound("chain.swings"), Replay(aniLack));
        Pick(1, getMc0, mc0, Edelweiss, Finish(1));
        Pick(2, getMc1, mc1, HandTip, Finish(0));
    }
}

sealed class Ambrel_41_6 : RoomPart         // the round cupboard, with a dial for the toys' short day of ten hours
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, aniLack; RotateLightUpGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Hand, Sound("piece.snap"), Show(game.centreObj), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("sarn_openBoxSnd"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Crank);
    }
}

sealed class Ambrel_41_7 : RoomPart         // the cuckoo, who holds a wing in front of her bare breast
{
    ClickButton openBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, openBtn0, Edelweiss, Sound("cuckoo.glad", .9), Play(anim0)).Else(Sound("cuckoo.shy"), Replay(aniLack));
}
