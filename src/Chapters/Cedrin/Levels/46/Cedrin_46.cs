// Level 46: the last witch circles in the fog and can't land.
// Her letter and a lantern show where to listen for her, the fog horn calls her, and the landing lights bring her to the window.

using static Cedrin_46;
using static Cedrin_46_3;

sealed class Cedrin_46 : RoomPart           // the look-out of the witches' landing tower
{
    public const int Firewood = 0, Knob = 1, TrunkKey = 2, Opener = 3, Whistle = 4, Light = 5, TinWitch = 6,
        Letter = 8, OpenLetter = 9, Lantern = 10, LitLantern = 11;
    public static readonly ItemPiece OtherWhistle = new(Whistle, 2), OtherFirewood = new(Firewood, 2);

    static readonly ToolItem[] Items = Table(
        Row(Firewood, pieces: 2), Row(Knob), Row(TrunkKey), Row(Opener), Row(Whistle, pieces: 2), Row(Light), Row(TinWitch), Row(Whistle, pieces: 2),
        Row(Letter, window: "tool_0"), Row(OpenLetter, info: "item9Show"), Row(Lantern), Row(LitLantern), Row(Firewood, pieces: 2));

    public static readonly int[] hatSign = [8], broomSign = [4];        // numbers of the signs of the sky, out of ten
    public static readonly int[] hornStops = [3, 1, 2];                 // the right stop for each slide of the fog horn

    // The flight map: the places of the towers, and the roads between them. The last place is the landing place.
    public static readonly int[] towerX = [-350, -255, -205, -245, -55, -85, -25, 75, 190, 230, 250, 395, 15];
    public static readonly int[] towerY = [10, -150, 10, 175, -170, -4, 190, 110, -170, -20, 180, 20, -50];
    public static readonly int[] roadFrom = [0, 0, 0, 1, 2, 2, 3, 4, 4, 5, 6, 7, 7, 8, 9, 10, 3, 3, 7, 9, 1, 7, 9];
    public static readonly int[] roadTo = [1, 2, 3, 4, 4, 5, 6, 8, 9, 7, 10, 9, 10, 11, 10, 11, 2, 7, 2, 11, 12, 12, 12];
    public const int WithTheWind = 7;          // the number of one-way roads at the end of the list: four have an arrow, three go to the landing place

    ClickButton OpenBtn0; Anim anim0, anim1; NextButton Next0;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Press(20, OpenBtn0, Sound("pvr_kaimen"), Play(anim0, Enable(Goto[1], Goto[2])));
        Solved(10, Goto[6], Hide(Goto[2]), Sound("coach.lands"), Meanwhile(Play(anim1, Show(Next0))));
    }
}

sealed class Cedrin_46_0 : RoomPart         // brooms on their hooks, and a letter and a knob behind the map
{
    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1, mc2; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("scroll"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Letter, Take(Knob, mc2), Hide(mc2));
        Pick(2, GetMc1, mc1, TrunkKey);
    }
}

sealed class Cedrin_46_0_0 : RoomPart       // the flight map
{
    ClickButton OpenBtn0; SceneObject witchplace; Anim aniPut, aniLand; ConnectingGames game;

    protected override void Init()
    {
        game = new(this, roadFrom, roadTo, WithTheWind);
        Use(0, OpenBtn0, TinWitch, Sound("metal.drop"), Show(witchplace), Play(aniPut), Ready(game));
        Host(1, game, Sound("horn.hat"), Play(aniLand));
    }
}

sealed class Cedrin_46_1 : RoomPart         // the window seat: a log, a trunk for hats, a cushion
{
    ClickButton OpenBtn1, OpenBtn2, GetMc0, GetMc1; SceneObject mc0, mc1, mc2; GetStarsButtonV2 star; Anim anim1, anim2, aniRattle;

    protected override void Init()
    {
        Use(1, OpenBtn1, TrunkKey, Clue("Cedrin_46_GameShow"), Sound("lock.open"), Sound("box.open", .6), Play(anim1, Enable(GetMc0)))
            .Else(Sound("door.stuck"), Replay(aniRattle));
        Pick(2, GetMc0, mc0, TinWitch, Take(Opener, mc1), Hide(mc1));
        Pick(3, GetMc1, mc2, Firewood);
        Press(5, OpenBtn2, Sound("cloth"), Play(anim2, Enable(star)));
        Start(If(StarIsTaken, Disable(OpenBtn2)));      // the star was found in an earlier game, so the cushion stays in place
    }
}

sealed class Cedrin_46_1_0 : RoomPart       // a tin box at the window: a light in it throws a picture onto the fog
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, LitLantern, Clue("Cedrin_46_GameInfo1"), Sound("metal.drop"), Sound("shine", .6), Play(anim0))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
}

sealed class Cedrin_46_2 : RoomPart         // a passenger who sits on the other log
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init() => Press(0, GetMc0, Sound("mouse"), Play(anim0, Take(OtherFirewood, Mc0), Hide(Mc0)));
}

sealed class Cedrin_46_3 : RoomPart         // the listening horn: each voice that the player finds opens a drawer
{
    public const int HatHeard = 0, BroomHeard = 3;

    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1;

    protected override void Init()
    {
        Start(Enable(Goto[0]));
        Step(HatHeard, Disable(Goto[0]), Sound("moveChouTi"), Play(anim0, Enable(GetMc0)));       // the player must empty an open drawer before listening again
        Pick(1, GetMc0, mc0, Lantern, Enable(Goto[0]), Sound("drawer.close"), Rewind(anim0));
        Step(BroomHeard, Disable(Goto[0]), Sound("moveChouTi"), Play(anim1, Enable(GetMc1)));
        Pick(2, GetMc1, mc1, OtherWhistle, Sound("drawer.close"), Rewind(anim1));
    }
}

sealed class Cedrin_46_3_0 : RoomPart       // the dials of the horn: one for the place to listen for a hat, one for a broom
{
    // The bolts of both dials and of the lever: the places of their tips, and the degrees from there to their cases.
    public static readonly int[] boltX = [-202, 202, 0], boltY = [76, 76, -134], boltTurn = [36, 144, 90];

    ClickButton OpenBtn0, knob, lever; ClickButton[] dials; SceneObject knobplace, stop; SceneObject[] heards, bolts; Anim aniKnob, aniLack, aniAlong;

    protected override void Init()
    {
        var horn = new ListeningHorn(this, dials, knob, lever, bolts, stop, aniLack, aniAlong,
            start: [1, 2], [hatSign, broomSign], ["Cedrin_46_GameShow", "Cedrin_46_GameInfo1"]);
        Unsaved([knob, lever, stop, .. dials, .. bolts]);
        Win(0, horn.Hat.Quiet(), Finish(1), UseUp(OpenLetter), Sound("horn.hat"), Show(heards[0]), After(1.8, Close(), Do<Cedrin_46_3>(HatHeard)));
        Win(1, horn.Broom.Quiet(), Finish(2), Sound("horn.broom"), Show(heards[1]), After(1.8, Close(), Do<Cedrin_46_3>(BroomHeard)));
        Use(2, OpenBtn0, Knob, Finish(0), Sound("piece.put"), Show(knobplace), Play(aniKnob)).Else(Sound("glass.tap"), Replay(aniLack));
    }
}

sealed class Cedrin_46_4 : RoomPart         // the tea stove: its kettle whistles, its fire lights the lantern
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, GetMc0, GetMc1, flames; SceneObject mc0, mc1; Anim anim0, anim1, anim2, aniSing;

    protected override void Init()
    {
        Use(0, OpenBtn0, Firewood, Sound("wood.drop"), Sound("match", .4), Sound("kettle.sings", 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Whistle, Enable(OpenBtn1));
        On(flames, If(() => InHand(Lantern), NotYet()).Else(Refuse()), Sound("kettle.sings"), Replay(aniSing));      // the whistle comes first
        Use(2, OpenBtn1, Lantern, Sound("match"), Play(anim1, Enable(GetMc1)));
        Pick(3, GetMc1, mc1, LitLantern);
        Press(4, OpenBtn2, Sound("iron.door"), Play(anim2, Enable(OpenBtn0)));
    }
}

sealed class Cedrin_46_5 : RoomPart         // the fog horn, without its whistles
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0, aniPut, aniLack; ClickMobileChocolateBeanGames game;

    protected override void Init()
    {
        game = new(this, hornStops);
        Use(0, openBtn0, Whistle, Sound("metal.drop"), Play(aniPut, Ready(game))).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game, Sound("fog.horn"), Play(anim0, Enable(getMc0)));
        Pick(2, getMc0, mc0, Light);
    }
}

sealed class Cedrin_46_6 : RoomPart         // the landing lights: two tubes with a ring around both
{
    ClickButton OpenBtn0; Anim anim0, aniBlaze; LandingLights game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Use(0, OpenBtn0, Light, Sound("water.pour"), Play(anim0, Ready(game)));
        Host(2, game, Finish(1), Sound("shine"), Play(aniBlaze));
    }
}

sealed class Cedrin_46_tool_0 : RoomPart    // the witch's letter
{
    ClickButton OpenBtn0; SceneObject sheet; Anim anim0, aniSealed;

    protected override void Init() =>
        Use(0, OpenBtn0, Opener,
            UseUp(Letter), Clue("Cedrin_46_GameShow"), Sound("paper.put"), Sound("scroll", 1.3), Play(anim0, Take(OpenLetter, sheet), Close()))
            .Else(Refuse(), Sound("page"), Replay(aniSealed));
}
