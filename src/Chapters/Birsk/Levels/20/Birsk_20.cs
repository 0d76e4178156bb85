// Level 20: a torn festival coat flies about a tailor's attic. When the player mends it, it gives up a button that opens the sewing box.
// The scissors in there free the tied-up door.

using System.Numerics;

using static Birsk_20;

sealed class Birsk_20 : RoomPart            // the attic
{
    public const int Feather = 0, Matches = 1, Needle = 2, Spool = 3, FlowerButton = 4, ThreadedNeedle = 5, Scissors = 6, Pattern = 7;

    // The player never gets the feather, because it flies away.
    static readonly ToolItem[] Items = Table(
        Row(Feather, given: 0), Row(Matches), Row(Needle, window: "tool_0"), Row(Spool), Row(FlowerButton, pieces: 2),
        Row(ThreadedNeedle), Row(Scissors), Row(Pattern, info: "item7Show"), Row(FlowerButton, pieces: 2));

    public static readonly ItemPiece ButtonOfTheCoat = new(FlowerButton, 2);

    public static readonly int[] onThread = [1, 4, 3, 0, 2];        // the place of each button on the thread: round, square, flower, fish, moon
    public static readonly int[] jarsAtFirst = [2, 1, 4, 3, 0];     // the place of each jar at first; none is where it belongs
    public static readonly int[] order = [0, 2, 3, 1];              // the patches as they were sewn on, the lowest first: 0 stripes, 1 dots, 2 checks, 3 waves

    static readonly Vector2 rack = new(850, 390);

    public const int CoatMended = 6;

    Anim men; NextButton next;

    protected override void Init()
    {
        Step(CoatMended, Set(() => (Goto[5].Position, Goto[5].Scale) = (rack, new(.36f, .9f))), Show(Goto[7]));
        Solved(9, Goto[7], Sound("door.open"), Play(men), Show(next));
    }
}

sealed class Birsk_20_0 : RoomPart          // the cutting table: a folded pattern under a feather
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0;

    protected override void Init() => Press(0, OpenBtn0, Clue("Birsk_20_GameInfo0"), Sound("paper.put", .6), Play(anim0, Take(Pattern, mc0), Hide(mc0)));
}

sealed class Birsk_20_1 : RoomPart          // the button cabinet: five jars, and a thread behind its flap
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] jars; SceneObject mc0; Anim aniFlap, anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Clue("Birsk_20_GameInfo1"), Sound("box.open"), Play(aniFlap));
        Win(1, Swap(jars, jarsAtFirst, onThread, clue: "Birsk_20_GameInfo1", sound: "piece.put", seconds: .2).MayBeGuessed().Quiet(),
            Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Matches);
    }
}

sealed class Birsk_20_2 : RoomPart          // the paper lamp, folded flat
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniDark;

    protected override void Init()
    {
        Use(0, OpenBtn0, Matches, Sound("match"), Sound("paper.put", 1), Sound("shine", 1.4), Play(anim0, Enable(GetMc0)))
            .Else(Sound("paper.put"), Replay(aniDark));
        Pick(1, GetMc0, mc0, FlowerButton);
    }
}

sealed class Birsk_20_3 : RoomPart          // the small chest with four cloth knobs
{
    ClickButton GetMc0; ClickButton[] knobs; SceneObject[] shows; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        foreach (var knob in knobs) knob.clickSnd = "button";       // a knob that is already down clicks too
        Win(0, Keys(knobs, shows, order, clue: "Birsk_20_GameInfo0", sound: null).Sink(8).Wrong("tnf_cuowu0"),
            UseUp(Pattern), Sound("spring"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Needle);
    }
}

sealed class Birsk_20_4 : RoomPart          // the shelf of thread
{
    ClickButton GetMc0; SceneObject mc0; GetStarsButtonV2 star;

    protected override void Init() => Pick(1, GetMc0, mc0, Spool);
}

sealed class Birsk_20_5 : RoomPart          // the coat
{
    ClickButton OpenBtn0, GetMc0; SceneObject flying, tame, mc0; Anim anim0, aniShy;

    protected override void Init()
    {
        var flutter = Loop("cloth.loop");
        Use(0, OpenBtn0, ThreadedNeedle,
            Hide(flying), Show(tame), Volume(flutter, 0, seconds: 3), Do<Birsk_20>(CoatMended),
            Sound("coat.sewn"), Sound("coat.sighs", 2.6), Play(anim0, Enable(GetMc0)))
            .Else(Sound("cloth"), Replay(aniShy));
        Pick(1, GetMc0, mc0, ButtonOfTheCoat);
    }
}

sealed class Birsk_20_6 : RoomPart          // the sewing box: a board full of buttons
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim aniLid, anim0, aniLack; GrasshopperGame game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, OpenBtn0, FlowerButton, Sound("piece.put", .3), Sound("piece.put", .6), Sound("box.open", 1), Play(aniLid, Ready(game)))
            .Else(Sound("wood.tap"), Replay(aniLack));
        Host(1, game, Sound("drawer.open"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Scissors);
    }
}

sealed class Birsk_20_7 : RoomPart          // the door, tied up with a ribbon
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init() =>
        Use(0, OpenBtn0, Scissors, Sound("scissors", .3), Sound("cloth", .9), Play(anim0)).Else(Sound("door.stuck"), Replay(aniStuck));
}

sealed class Birsk_20_tool_0 : RoomPart     // the needle, without its thread
{
    ClickButton OpenBtn0; SceneObject result; Anim anim0;

    protected override void Init() => Combine(OpenBtn0, anim0, result, Needle, with: Spool, into: ThreadedNeedle).Else(Refuse());
}
