// Level 12: somebody locked the moon in a birdcage, and the roof cats turned to stone.
// Each gets what she loves, the moon hangs on her hook again, and they sing until a sleeper throws his window open.

using static Cedrin_12;

sealed class Cedrin_12 : RoomPart           // roofs at night: the cage hangs high on a chimney, above a shuttered attic window
{
    public const int Crank = 0, Knob = 1, Mouse = 2, Fish = 3, Wool = 4, Bell = 5, Moon = 6;

    static readonly ToolItem[] Items = Table(Row(Crank), Row(Knob), Row(Mouse), Row(Fish), Row(Wool), Row(Bell), Row(Moon));

    public const int MoonHung = 14;

    Anim aniRide, aniDown, aniSong;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        Solved(1, Goto[1], Sound("clock.strike"), Sound("gallop", .9), Play(aniRide, Enable(Goto[2]), Open<Cedrin_12_2>()));
        Solved(9, Goto[6], Sound("chain.fall"), Play(aniDown, Enable(Goto[7])));
        Step(MoonHung, Sound("roofsong"), Play(aniSong, EndLevel()));
    }
}

sealed class Cedrin_12_0() : _Template_PickupItem(Crank);     // flower pots: a crank holds up the tallest flower

sealed class Cedrin_12_1 : RoomPart         // the tower clock: winding it up brings out the knight
{
    ClickButton OpenBtn0; Anim anim0, aniHole;

    protected override void Init() =>
        Use(0, OpenBtn0, Crank, Sound("lock.click", .2), Sound("wood.turn", .6, 1.5), Play(anim0)).Else(Sound("gear.tick"), Replay(aniHole));
}

sealed class Cedrin_12_2 : RoomPart         // the knight gallops over the roofs
{
    static readonly int[] chimneyKinds = [0, 1, 2, 0, 0, 0, 1, 1, 2, 0, 0, 0, 1, 2, 0];      // small, medium, big
    static readonly int[] chimneyTimes = [30, 50, 80, 100, 130, 140, 160, 170, 200, 220, 230, 240, 265, 275, 285];   // tenths of a second

    ClickButton GetMc0; SceneObject Mc0; KnightJumpGame game;

    protected override void Init()
    {
        game = new(this, new(chimneyKinds, chimneyTimes));
        Host(1, game, Enable(GetMc0));
        Pick(2, GetMc0, Mc0, Knob);
        Unsaved(game.Passing);     // the ride starts by itself
    }
}

sealed class Cedrin_12_3 : RoomPart         // the rain barrel, with a wooden mouse floating in it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_openBoxSnd"), Sound("water.drop", 1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Mouse);
    }
}

sealed class Cedrin_12_4 : RoomPart         // a fisherman's box: his supper, and wool for his socks
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc1, mc2; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc1, Fish, Take(Wool, mc2), Hide(mc2));
    }
}

sealed class Cedrin_12_5 : RoomPart         // the game box, with one mouse missing
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniPut, aniHollow; ChessGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Mouse, Sound("piece.put", .5), Play(aniPut, Hide(aniPut), Ready(game))).Else(Sound("wood.tap"), Replay(aniHollow));
        Host(1, game, Sound("moveChouTi"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Bell);
    }
}

sealed class Cedrin_12_6 : RoomPart         // the awning: a painted cat without a head, and the winch of the cage behind her
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim anim0, anim1, anim2, aniHollow;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_juanzhou2"), Play(anim0, Enable(OpenBtn1)));
        Use(1, OpenBtn1, Knob, Sound("lock.click", .7), Play(anim1, Enable(OpenBtn2))).Else(Sound("cloth"), Replay(aniHollow));
        Press(2, OpenBtn2, Sound("cat.sweet"), Sound("wood.turn", .6), Play(anim2), Done());
    }
}

sealed class Cedrin_12_7 : RoomPart         // the cage: the moon sulks in it, but she isn't alone
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0, star)));
        Pick(1, GetMc0, mc0, Moon);
    }
}

sealed class Cedrin_12_8 : RoomPart         // three stone cats: the one whose turn it is opens an eye
{
    static readonly int[] loves = [Fish, Bell, Wool];

    ClickButton[] OpenBtn, stills; Anim[] wakes, aniBlink, aniDreams;      // stills: the two cats that must wait for their turn

    protected override void Init()
    {
        for (int i = 0; i < loves.Length; i++)
            Use(i, OpenBtn[i], loves[i],
                Sound("stone.press", .5), Sound("morlo_maojiao", 1.4),
                Play(wakes[i], i < stills.Length ? [Enable(OpenBtn[i + 1]), Hide(stills[i])] : [Enable(Goto[0])]))
                .Else(Sound("stone.press"), Replay(aniBlink[i]));
        for (int i = 0; i < stills.Length; i++) Answers(stills[i], aniDreams[i], "attic.snores");
    }
}

sealed class Cedrin_12_8_0 : RoomPart       // the weather vane: the moon's hook, in a ring of the moon's size
{
    ClickButton OpenBtn0; Anim anim0, aniRing;

    protected override void Init() =>
        Use(0, OpenBtn0, Moon, Sound("shine", .6), Play(anim0, Open<Cedrin_12>(), Do<Cedrin_12>(MoonHung))).Else(Sound("iron.knock"), Replay(aniRing));
}
