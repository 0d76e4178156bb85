// Level 41: two plush tigers are nearly finished. A heart wakes the little one, an arm and two eyes wake the big one, and his first roar blows the door open.

using static Dovra_41;

sealed class Dovra_41 : RoomPart            // the seamstress's attic above the sports hall
{
    public const int Needle = 0, Spool = 1, Heart = 2, Key = 3, Scissors = 4, Arm = 5, Token = 6, Eyes = 7, ThreadedNeedle = 8;

    static readonly ToolItem[] Items = Table(
        Row(Needle), Row(Spool, window: "tool_0"), Row(Heart), Row(Key), Row(Scissors), Row(Arm), Row(Token), Row(Eyes), Row(ThreadedNeedle));

    public const int TigerRoared = 1;

    ClickButton GetMc0, whistle; SceneObject Mc0; Anim goHeiDeng; NextButton nextButton;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Needle);
        Step(TigerRoared,
            Disable(Goto[..]), Disable(whistle), Sound("yek41_XiaRen", .2), Sound("spark", 1.2), Sound("door.big", 2),
            Meanwhile(Play(goHeiDeng, Show(nextButton))));
    }
}

sealed class Dovra_41_0 : RoomPart          // the glass case, whose lid closes again unless the player has the right tool
{
    ClickButton butOpen, butUseItem; SceneObject goItem; Anim aniOpen, aniTied, ani0;

    protected override void Init()
    {
        Start(Disable(butUseItem));
        Unsaved(aniOpen, butOpen, butUseItem);
        On(butOpen, Disable(butOpen), Sound("glass.tap"), Play(aniOpen, Enable(butUseItem)));
        Use(0, butUseItem, Scissors,
            Disable(butOpen), Sound("scissors", .5, .9), Sound("cloth", 1.3),
            Play(ani0, Take(Arm, goItem), Hide(goItem), Sound("glass.tap", .5), Rewind(aniOpen)))
            .Else(Disable(butUseItem), Sound("cloth"), Replay(aniTied), Sound("yek41_BoLi", 1.2), After(.7, Rewind(aniOpen, Enable(butOpen))));
    }
}

sealed class Dovra_41_1() : _Template_PickupItem(Spool);     // the rack: one spool has tiger stripes

sealed class Dovra_41_2 : RoomPart          // the sewing table: the little tiger's heart beats so hard that it hops out again
{
    const double Patience = 5;

    ClickButton butUseItem, butUseItem1, butGetItem; SceneObject goItem, heart; Anim aniTape, aniOne, ani0, ani01, ani02;
    Loop beats; Wait? patience; bool isLate;

    protected override void Init()
    {
        beats = Loop("heart.loop", volume: 0);
        Start(Hide(heart, butUseItem1));
        Unsaved(heart, butUseItem, butUseItem1, ani0);
        Unveil(30, aniTape, "cloth");
        Shown(Clue("Dovra_41_GameInfo0"));

        Effect[] no = [Sound("cub.no"), Replay(aniOne)];
        On(butUseItem,
            Keeps(Heart, no), Finish(0), Hide(butUseItem), Set(() => ani0.Pose(0)), Show(heart, butUseItem1), Sound("cloth"), Volume(beats, 1), Call(Wait));
        Use(1, butUseItem1, ThreadedNeedle,
            UseUp(Heart), Call(() => patience?.Stop()), Hide(butUseItem, heart), Volume(beats, 0),
            Sound("needle.pull", .4, .8, 1.2, 1.6), Play(ani01, Sound("cub.wakes", .2), Play(ani02, Show(butGetItem))))
            .Else(no);
        Pick(5, butGetItem, goItem, Key);

        // The heart may hop out again before the player is back, so hints in other views start with the heart.
        Shown(If(() => !Did(1), If(() => heart.Visible && !isLate, Finish(0)).Else(Finish(0, actions: 0))));
        Hidden(If(() => !Did(1), Finish(0, actions: 0)));
        Grown(If(() => isLate, Call(Hop)));
    }

    /// <summary>The heart waits no longer if the player leaves, but only hops out when the player can see it.</summary>
    void Wait() => (patience = Clock.instance.After(this, Patience, () =>
    {
        isLate = !RoomManager.instance.IsPlayerIn(this);
        if (!isLate) Hop();
    })).IsForPlayer = true;

    void Hop()
    {
        isLate = false;
        Run([Finish(0, actions: 0), Hide(butUseItem1), Volume(beats, 0), Sound("bounce", 0, .33, .6), Play(ani0, Hide(heart), Show(butUseItem))]);
    }
}

sealed class Dovra_41_3 : RoomPart          // the cabinet
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim aniOpen0, aniOpen1;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Token);
        Pick(1, GetMc1, mc1, Scissors);
        Solved(10, Goto[0], Sound("cupboard.open"), Play(aniOpen0, Show(GetMc0)));
        Solved(11, Goto[1], Sound("cupboard.open"), Play(aniOpen1, Show(GetMc1)));
    }
}

sealed class Dovra_41_3_0 : RoomPart        // the left door of the cabinet: five patches, as on the edge of the sewing table
{
    static readonly int[] answerValue = [3, 5, 2, 4, 1];    // 0 shirt, 1 net, 2 cup, 3 ball, 4 shoe, 5 whistle

    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, answerValue, clue: "Dovra_41_GameInfo0", sound: "Click"));
}

sealed class Dovra_41_3_1 : RoomPart        // the right door of the cabinet: a keyhole under three stripes
{
    ClickButton OpenBtn0; Anim anim0;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("unlock", .8), Play(anim0));
}

sealed class Dovra_41_4 : RoomPart          // the big tiger, with the star under his belly button
{
    const int PressesForStar = 4;

    ClickButton GetMc0, butUseItem, butUseItem1, belly; SceneObject Mc0; Anim ani0, ani01, aniOpen, aniBelly, aniStar; GetStarsButtonV2 getStarsButtonV2;
    int presses;

    protected override void Init()
    {
        Effect[] shakes = [Sound("tiger.purr"), If(() => Did(1, 2), Play(aniOpen, Close(), Do<Dovra_41>(TigerRoared))).Else(Replay(aniOpen))];
        Pick(0, GetMc0, Mc0, Heart, Sound("tiger.purr"), Replay(aniOpen));
        Use(1, butUseItem, Arm, Sound("cloth", .3), Sound("needle.pull", .7, .95, 1.2), Play(ani0, shakes));
        Use(2, butUseItem1, Eyes, Sound("glass.tap", .6, 1), Play(ani01, shakes));

        Answers(belly, aniBelly, "tiger.squeak");
        getStarsButtonV2.clickSnd = "tiger.squeak";
        getStarsButtonV2.delayCall = collect => Run([
            Replay(aniBelly), Call(() => presses++),
            If(() => presses == PressesForStar, Sound("shine"), Play(aniStar, Hide(aniStar), Call(collect)))]);
    }
}

sealed class Dovra_41_5 : RoomPart          // the tin game machine, with its prize looking out
{
    static readonly int[] walls = [5, 23, 25, 28], keys = [8, 10, 26], boxes = [16, 22], cages = [31, 3, 7], marks = [32, 4, 0];
    static readonly int[] way = [0, 3, 2, 1, 2, 3, 0, 0, 3, 3, 2, 0, 3, 3, 0, 1, 0, 3, 2, 1, 1, 2, 1, 0, 3];     // 0 up, 1 right, 2 down, 3 left
    const int TigerAt = 27;

    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniOpen; GameMove41 gameMove41;

    protected override void Init()
    {
        var music = Loop("yek41_GameBGM", volume: 0);
        gameMove41 = new(this, TigerAt, walls, keys, boxes, cages, marks, way);
        Use(0, butUseItem, Token, Sound("coin", .5), Sound("arcade.start", 1), Volume(music, .6, seconds: .5), Play(ani0, Ready(gameMove41)));
        Host(1, gameMove41, Volume(music, 0, seconds: .5), Sound("gears", .1), Play(aniOpen, Show(butGetItem)));
        Pick(2, butGetItem, goItem, Eyes);
    }
}

sealed class Dovra_41_tool_0 : RoomPart     // the spool, which needs the needle
{
    ClickButton openBtn0; Anim anim0; SceneObject threaded;

    protected override void Init() => Combine(openBtn0, anim0, threaded, Spool, with: Needle, into: ThreadedNeedle).Else(Refuse(), Sound("wood.tap"));
}
