// Level 02: a magic lantern shows how an owl must look, and the owl drops a key. The key frees a horse, and the full parade opens the painted town gate.

using static Elmaq_02;

sealed class Elmaq_02 : RoomPart
{
    public const int Pawn = 0, StableKey = 1, Bulb = 2, Horse = 3, SunMask = 4, MoonMask = 5;
    public const int Sun = 0, Moon = 1;                                                            // the lights of the magic lantern

    static readonly ToolItem[] Items = Table(Row(Pawn), Row(StableKey), Row(Bulb), Row(Horse), Row(SunMask), Row(MoonMask));

    Anim anim0; NextButton next; ClickButton gate; SceneObject damen, damen1;

    protected override void Init() => Solved(9, Goto[6], Sound("door.big"), Hide(damen1, gate), Show(damen), Play(anim0), Show(next));
}

sealed class Elmaq_02_0() : _Template_PickupItem(Pawn);     // the seat with the pawn

sealed class Elmaq_02_1 : RoomPart      // the cabinet, with a seating plan on its door: nine pawns belong on nine velvet seats
{
    static readonly int[] allTarIndex = [2, 5, 7, 9, 12, 15, 17, 19, 22];       // the velvet seats; seat 0 is at the upper left, 24 at the lower right
    static readonly int[] firstSeats = [6, 7, 8, 11, 12, 13, 16, 17, 18];       // where each pawn sits at first: a block in the middle
    static readonly int[] allPassGameStep = [1, 6, 4, 0, 3, 2, 7, 5, 8];        // the pawns to tap, in order: each of them once

    ClickButton GetMc0, OpenBtn0; SceneObject Mc0, Mc1, qizi; Anim anim0; PieceGame_02 pieceGame;

    protected override void Init()
    {
        pieceGame = new(this, firstSeats, allTarIndex, allPassGameStep);
        Use(0, OpenBtn0, Pawn, Show(qizi), Ready(pieceGame));
        Host(1, pieceGame, Sound("cupboard.open"), Play(anim0), Enable(GetMc0));
        Pick(2, GetMc0, Mc0, SunMask, Take(MoonMask, Mc1), Hide(Mc1));
    }
}

sealed class Elmaq_02_2 : RoomPart      // the dressing table: a bulb in the mirror's frame, a toy stable below
{
    ClickButton GetMc0, OpenBtn0, OpenBtn1; SceneObject Mc0, dp; Anim anim0, anim1;
    GetStarsButtonV2 xx;                // behind the powder box

    protected override void Init()
    {
        Press(0, OpenBtn0, Play(anim0, Take(Bulb, dp)));
        Use(1, OpenBtn1, StableKey, Sound("key.turn", .3), Sound("cupboard.open", 1), Play(anim1), Enable(GetMc0));
        Pick(2, GetMc0, Mc0, Horse);
    }
}

sealed class Elmaq_02_3 : RoomPart      // the magic lantern: each mask opens its eye only in its own light
{
    ClickButton OpenBtn0, OpenBtn1, away; SceneObject dp, hg, lg; Anim anim0, anim1, anim2, anim3;

    int light = -1;                     // none yet
    Anim? laid;                         // the mask in front of the glass, until the next press

    bool SunSeen => CheckGameInfo("Elmaq_02_Mask1");
    bool MoonSeen => CheckGameInfo("Elmaq_02_Mask2");

    protected override void Init()
    {
        Start(Hide(away));
        away.clickSnd = "wisk_02_zhizhang";
        Unsaved(hg, lg);                // the lantern is dark when the player comes back to the level
        Step(1, Sound("wisk_02_zhizhang"), Call(() => Lay(light == Sun ? anim0 : anim1)));
        Step(2, Sound("wisk_02_zhizhang"), Call(() => Lay(light == Moon ? anim3 : anim2)));
        Use(0, OpenBtn0, Bulb, Show(dp), Enable(Goto[0]), Sound("wisk_02_dengpao2"));
        On(OpenBtn1,
            Keeps(SunMask,
                Keeps(MoonMask, If(() => laid == null, CantDo()), Call(TakeAway)),
                Do(2), If(() => light == Moon, Clue("Elmaq_02_Mask2"), Finish(2)), Call(Lead)),
            Do(1), If(() => light == Sun, Clue("Elmaq_02_Mask1"), Finish(1)), Call(Lead));
        On(away, Call(TakeAway));
        Shown(Call(Lead));
        Hidden(Call(Clear));
    }

    public void Shine(int now)
    {
        (light, hg.Visible, lg.Visible) = (now, now == Sun, now == Moon);
        Clear();
    }

    /// <summary>Slides a mask in front of the glass, where it stays. It opens its eye only in its own light.</summary>
    void Lay(Anim mask)
    {
        Clear();
        (laid, away.Visible) = (mask, true);
        mask.Play(from: 0);
    }

    void TakeAway()
    {
        laid?.Play(speed: -1);
        (laid, away.Visible) = (null, false);
    }

    void Clear()
    {
        foreach (var mask in (Anim[])[anim0, anim1, anim2, anim3]) mask.Pose(0);
        (laid, away.Visible) = (null, false);
    }

    /// <summary>Until a mask has shown its eye, the hints lead to its light and then to the mask. While the moon shines, the moon mask comes first.</summary>
    void Lead()
    {
        bool isMoonFirst = light == Moon && !MoonSeen;
        Point(1, SunSeen || isMoonFirst, light == Sun);
        Point(2, MoonSeen, light == Moon);
    }

    void Point(int mask, bool isDone, bool isLit)
    {
        HintAt(mask, isDone ? WalkthroughSteps[mask].actions.Count : isLit ? 1 : 0);
        if (!isDone && !isLit) Other<Elmaq_02_3_0>().PointAgain(mask - 1);
    }
}

sealed class Elmaq_02_3_0 : RoomPart    // the lantern's switch: a sun and a moon, one of them pressed down
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1;

    protected override void Init()
    {
        Unsaved(anim0, anim1, OpenBtn0, OpenBtn1);
        On(OpenBtn0, [Finish(0), Hide(OpenBtn0), Show(OpenBtn1), .. Switch(Sun, anim0, anim1)]);
        On(OpenBtn1, [Finish(0), Finish(1), Hide(OpenBtn1), Show(OpenBtn0), .. Switch(Moon, anim1, anim0)]);
    }

    /// <summary>Makes the hints lead to a light again.</summary>
    public void PointAgain(int light) => HintAt(light, 0);

    Effect[] Switch(int light, Anim down, Anim up) =>
        [Sound("wisk_02_kaiguan"), Call(() => Other<Elmaq_02_3>().Shine(light)), If(() => up.Time > 0, Rewind(up)), Play(down)];
}

sealed class Elmaq_02_4 : RoomPart      // the wooden owl, whose eyes turn in quarters
{
    static readonly int[] tarRotateCount = [3, 1];

    ClickButton GetMc0; ClickButton[] baseButtons; SceneObject Mc0; SceneObject[] rotateObj; Anim anim0;

    protected override void Init()
    {
        Shown(If(() => CheckGameInfo("Elmaq_02_Mask1", "Elmaq_02_Mask2"), Clue("Elmaq_02_GameInfo0")));
        var eyes = Dials(baseButtons, 4, tarRotateCount, clue: "Elmaq_02_GameInfo0", sound: "wisk_02_xuanzhuan").Turning(rotateObj).Quiet();
        Win(0, eyes, UseUp(SunMask), UseUp(MoonMask), Sound("wood.creak"), Sound("metal.drop", .75), Play(anim0), Hide(baseButtons), Enable(GetMc0));
        Pick(1, GetMc0, Mc0, StableKey);
    }
}

sealed class Elmaq_02_5 : RoomPart      // the frieze over the gate, behind a red cloth
{
    Anim aniCloth;

    protected override void Init()
    {
        Shown(Clue("Elmaq_02_GameInfo1"));
        Unveil(0, aniCloth, "curtain");
    }
}

sealed class Elmaq_02_6 : RoomPart      // the parade cart: six animals, to be put in the order of the frieze
{
    static readonly int[] curIndexs = [0, 1, 2, 3, 4, 5];       // the place of each animal, counted from the gate
    static readonly int[] tarIndexs = [4, 0, 5, 3, 2, 1];

    ClickButton OpenBtn0; ClickButton[] baseButtons; SceneObject shines; Anim[] showLights;

    protected override void Init()
    {
        var parade = Swap(baseButtons, curIndexs, tarIndexs, clue: "Elmaq_02_GameInfo1", sound: "wisk_02_jiaohuan")
            .Lift(showLights).When(() => baseButtons[3].Visible).Quiet();
        Use(0, OpenBtn0, Horse, Show(baseButtons[3], shines), Call(parade.Judge));      // the other animals may already be in the right places
        Win(1, parade);
    }
}
