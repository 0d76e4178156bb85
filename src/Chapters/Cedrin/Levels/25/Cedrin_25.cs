// Level 25: a cloud lamb has fallen into the mill. The sails draw in a cloud, the knitting doll knits it into a ladder, and the lamb climbs home.

using System.Numerics;
using static Cedrin_25;
using static Cedrin_25_3;
using static Cedrin_25_4;

sealed class Cedrin_25 : RoomPart           // the loft, with its gable open to the sky
{
    public const int Needle = 0, ToyBox = 1, Arm = 2, Shears = 3;

    static readonly ToolItem[] Items = Table(Row(Needle), Row(ToyBox, window: "tool_0"), Row(Arm), Row(Shears));

    public static readonly int[] bells = [6, 3, 4];         // the signs on the trunk, from the left, out of eight
    public static readonly int[] sizes = [100, 64, 80];     // the sizes of the bells with these signs; they hang on the collar in another order
    public static readonly int[] collar = [1, 0, 2];
    public static readonly int[] rows = [2, 8, 9];          // the stitches in each row

    // The pegs, and the worn grooves between them.
    public static readonly int[] pegx = [0, -210, -50, 150, -250, -50, 280, 120, -220, 10, 240, 50, -110];
    public static readonly int[] pegy = [-270, -210, -130, -180, -20, 10, -60, 10, 160, 130, 140, 260, 280];
    public static readonly int[] from = [0, 0, 0, 1, 2, 2, 2, 3, 3, 4, 4, 5, 6, 7, 7, 8, 8, 9, 9, 10, 11];
    public static readonly int[] to = [1, 2, 3, 4, 3, 4, 5, 6, 7, 8, 9, 7, 10, 9, 10, 11, 12, 10, 11, 11, 12];

    // The toy meadow. 0 is a hedge.
    public static readonly int[] field = [0, 0, 0, 1, 0, 0, 0, 1, 1, 1, 1, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 0, 0, 1, 1, 1, 1, 0, 0, 0, 0, 1, 0];

    public const int CloudCaught = 0, YarnSpun = 1, LadderKnitted = 4, SecondLadderKnitted = 5;

    Anim aniCloud, aniYarn, aniLadder0, aniLadder1; ClickButton lamb;

    protected override void Init()
    {
        var wind = Loop("tnf_qidongfenche", 0);
        Step(CloudCaught, Volume(wind, .5, seconds: 2), Play(aniCloud, If(() => CheckGameInfo("startUp"), Do(YarnSpun)).Else(Sound("doll25"))));
        Step(YarnSpun, Sound("whoosh"), Sound("appear", 1.4), Play(aniYarn));
        Step(LadderKnitted, Hide(lamb), Sound("doll25.knits"), Sound("lamb25", 2.4, 3.6), Play(aniLadder0, Enable(Goto[4])));
        Step(SecondLadderKnitted, Sound("doll25.knits"), Sound("lamb25", 2.4, 3, 3.6), Play(aniLadder1));
    }
}

sealed class Cedrin_25_0 : RoomPart         // the shepherd's trunk
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("box.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Shears);
    }
}

sealed class Cedrin_25_0_0 : RoomPart       // the trunk's three bells
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(0, Wheels(clickPassword, bells, sound: "goat.bell"));
}

sealed class Cedrin_25_1 : RoomPart         // an old ram with a collar under his beard
{
    ClickButton beard; Anim aniBeard;

    protected override void Init() => Press(1, beard, Sound("cloth"), Sound("goat.bell", .5), Play(aniBeard), Clue("Cedrin_25_GameInfo0"));
}

sealed class Cedrin_25_1_0 : RoomPart       // the ram's back, with the wool of many years
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Use(0, OpenBtn0, Shears, Sound("scissors", 0, .4, .8), Sound("cloth", 1.2), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, ToyBox);
    }
}

sealed class Cedrin_25_2 : RoomPart         // the mill post: an arm, a rolled pattern, the pegs of the drive cord
{
    ClickButton GetMc0, roll; SceneObject mc0; Anim aniRoll;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Arm);
        Press(2, roll, Sound("scroll"), Play(aniRoll), Clue("Cedrin_25_GameInfo1"));
    }
}

sealed class Cedrin_25_2_0 : RoomPart       // one cord that must go around all the pegs
{
    Anim anim0; ConnectingGameNew game; ClickButton helpBtn, helpImg;

    protected override void Init()
    {
        game = new(this, from, to);
        RuleCard(helpBtn, helpImg);
        Host(1, game, Clue("windmill"), Sound("gears.big"), Play(anim0, Open<Cedrin_25>(), Do<Cedrin_25>(CloudCaught)));
        Grown(Call(game.ShowHow));
    }
}

sealed class Cedrin_25_3 : RoomPart         // the knitting doll, with her arm as a lever
{
    public const int WoolSent = 3;

    ClickButton OpenBtn0, OpenBtn1; Anim aniArm, aniPull, aniRattle, aniDark, aniWork;

    protected override void Init()
    {
        Use(0, OpenBtn0, Arm, Sound("wood.drop", .6), Play(aniArm, Show(OpenBtn1)));
        Shown(If(() => IsArmed && !Did(1) || Did(WoolSent) && !Did(5), Sound("wood.creak"), Replay(aniRattle)));       // shows that the player can pull her arm
        On(OpenBtn1,
            If(() => IsArmed && !Did(1), Do(1))
                .Else(If(() => Did(WoolSent) && !Did(5), Do(5))
                    .Else(If(() => InHand(Needle), CantDo()), Sound("door.stuck"), Replay(aniDark), Replay(aniRattle))));
        Step(1, Sound("wood.creak"), Play(aniPull, Sound("doll25.knits"), Play(aniWork, Open<Cedrin_25>(), Do<Cedrin_25>(LadderKnitted))));
        Step(WoolSent);        // now the doll can knit a second time
        Step(5,
            Sound("wood.creak"),
            Play(aniPull, Sound("doll25.knits"), Play(aniWork, Do<Cedrin_25_4>(LambsCame), Open<Cedrin_25>(), Do<Cedrin_25>(SecondLadderKnitted))));
    }

    /// <summary>True when all three lamps are lit: the sails turn, the pattern is set, and the needle is in place.</summary>
    bool IsArmed => CheckGameInfo("windmill", "startUp", "Cedrin_25_GameInfo2");
}

sealed class Cedrin_25_3_0 : RoomPart       // the doll's apron: its three strips must be as long as in the pattern
{
    const int Notch = 60, Degrees = 30;     // from one stitch to the next

    ClickButton[] drag; SceneObject[][] stitches; ClickButton OpenBtn0; Anim aniFlap, anim0;

    protected override void Init()
    {
        Win(0, Dials(drag, positions: 10, rows, sound: "tnf_anniu001").Step(Degrees).Across((float)Notch / Degrees).Look(Knit).Quiet(),
            Clue("startUp"), Sound("wood.slide"),
            Play(aniFlap, Show(OpenBtn0), If(() => CheckGameInfo("windmill"), Open<Cedrin_25>(), Do<Cedrin_25>(YarnSpun))));
        Use(1, OpenBtn0, Needle, Clue("Cedrin_25_GameInfo2"), Sound("wood.drop", .8), Play(anim0));
    }

    void Knit(int row, float angle)
    {
        float stitch = angle / Degrees;
        drag[row].Position = drag[row].Home + new Vector2(stitch * Notch, 0);
        for (int i = 0; i < stitches[row].Length; i++) stitches[row][i].Visible = i + .5f < stitch;
    }
}

sealed class Cedrin_25_4 : RoomPart         // the meadow in the sky
{
    public const int LambsCame = 1;

    ClickButton OpenBtn0; SceneObject games; Anim anim0; NextButton Next0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("tnf_yunduodianji"), Play(anim0), Do<Cedrin_25_3>(WoolSent));
        Step(LambsCame, Show(games));
    }
}

sealed class Cedrin_25_4_0 : _Template_EmptyRoom { GetStarsButtonV2 star; }      // the lamb's mother, asleep with the star between her hooves

sealed class Cedrin_25_tool_0 : RoomPart    // the toy meadow, with a needle under a flap
{
    SceneObject mc0; Anim anim0; MobileChessGames game;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, UseUp(ToyBox), Sound("wood.slide"), Play(anim0, Take(Needle, mc0), Hide(mc0), Close()));
    }
}
