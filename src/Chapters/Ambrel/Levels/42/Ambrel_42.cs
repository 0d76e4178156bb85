// Level 42: the player is shut in a pencil case, and its zip has lost its tab.
// A new quill for the hedgehog frees a brush, and the sorted brushes free a flower.
// The bookworm swaps it for his chalk, and the chalk shows the signs for the tin that holds the tab.

using static Ambrel_42;

sealed class Ambrel_42 : RoomPart           // inside the pencil case
{
    public const int Strip = 0, Sharpener = 1, BluntPencil = 2, Pencil = 3, Brush = 4, Flower = 5, Chalk = 6, Tab = 7;

    static readonly ToolItem[] Items = Table(
        Row(Strip, info: "item0Show"), Row(Sharpener, info: "item2Info"), Row(BluntPencil, window: "tool_1"),
        Row(Pencil), Row(Brush), Row(Flower), Row(Chalk), Row(Tab));

    public static readonly int[] onStrip = [3, 2, 0, 1];        // the order of the frames on the colour card, from the top
    public static readonly int[] onSlate = [3, 0, 2, 1];        // the order of the rings on the slate
    public static readonly int[] painted = [3, 0, 4, 1, 2];     // where the cloth shows the stroke of each brush
    public static readonly int[] standing = [1, 3, 0, 2, 4];    // where each brush starts

    Anim aniZip; NextButton next;

    protected override void Init() => Solved(5, Goto[6], Sound("zip.runs", .1), Sound("openDoorSnd", 1.7), Meanwhile(Play(aniZip, Show(next))));
}

sealed class Ambrel_42_0 : RoomPart         // the paint box
{
    ClickButton GetMc0, GetMc1, GetMc2; SceneObject mc0, mc1, mc2; Anim amin0;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, Sharpener);
        Pick(1, GetMc1, mc1, Strip, AtSight(Clue("Ambrel_42_GameInfo3")));
        Pick(2, GetMc2, mc2, BluntPencil);
        Solved(3, Goto[0], Sound("sarn_openBoxSnd"), Play(amin0, Enable(GetMc2)));
    }
}

sealed class Ambrel_42_0_0 : RoomPart       // the lock of the paint box: four buttons, each with its own frame
{
    public static readonly int[] dabs = [1, 0, 4, 3];           // what the colour card shows in the same frames

    ClickButton[] allButtonArr; Anim[] press;

    protected override void Init() =>
        Win(Wheels(allButtonArr, dabs, start: [3, 5, 1, 2], clue: "Ambrel_42_GameInfo3", sound: "wood.tap").Press(press).Quiet(), UseUp(Strip));
}

sealed class Ambrel_42_tool_1 : RoomPart    // a blunt pencil
{
    ClickButton OpenBtn0; SceneObject result; Anim animator;

    protected override void Init() =>
        Use(0, OpenBtn0, Sharpener, UseUp(BluntPencil), Sound("sharpener.turns", .35), Play(animator, Take(Pencil, result), Close()));
}

sealed class Ambrel_42_1 : RoomPart         // the hedgehog, with a quill missing
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc1; Anim animator, aniHole;

    protected override void Init()
    {
        Use(0, OpenBtn0, Pencil, Sound("piece.put", .5), Sound("tnf_OpenBelly", 1.1), Play(animator, Enable(GetMc0))).Else(Sound("hm"), Replay(aniHole));
        Pick(1, GetMc0, mc1, Brush);
    }
}

sealed class Ambrel_42_2 : RoomPart         // the brush box, with a flower behind bars
{
    ClickButton OpenBtn0; Anim animator, aniRing;

    protected override void Init()
    {
        Shown(Clue("Ambrel_42_GameInfo1"));
        Use(0, OpenBtn0, Brush, Sound("piece.put", .6), Play(animator, Enable(Goto[0]))).Else(Sound("wood.tap"), Replay(aniRing));
    }
}

sealed class Ambrel_42_2_0 : RoomPart       // the brushes: each belongs under the stroke that it paints
{
    ClickButton GetMc0; SceneObject goFlower; Anim animator; BrushGame game;

    protected override void Init()
    {
        game = new(this, standing, painted) { Asks = Asks.Never };
        Host(0, game, Sound("sarn_openBoxSnd", .3), Play(animator, Enable(GetMc0)));
        Pick(1, GetMc0, goFlower, Flower);
    }
}

sealed class Ambrel_42_3 : RoomPart         // the bookworm, who holds his chalk under his chin
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc1; Anim animator, aniPage;

    protected override void Init()
    {
        Use(0, OpenBtn0, Flower, Sound("worm.giggles", 1), Play(animator, Enable(GetMc0))).Else(Sound("page"), Sound("worm.giggles", .5), Replay(aniPage));
        Pick(1, GetMc0, mc1, Chalk);
    }
}

sealed class Ambrel_42_4 : RoomPart         // a slate that somebody has scratched
{
    ClickButton OpenBtn0; Anim animator, aniSwing;

    protected override void Init() =>
        Use(0, OpenBtn0, Chalk, Clue("Ambrel_42_GameInfo2"), Sound("tnf_chalk", .2, .9, 1.6, 2.3), Play(animator)).Else(Sound("slate.tap"), Replay(aniSwing));
}

sealed class Ambrel_42_5 : RoomPart         // the compass tin
{
    protected override void Init()
    {
        Shown(Finish(0));                   // the walkthrough's step for this view is only to come here
        Solved(1, Goto[0]);
    }
}

sealed class Ambrel_42_5_0 : RoomPart       // the lock of the tin: four rings in its lid
{
    public static readonly int[] figures = [4, 2, 5, 0];        // the figures scratched into the same rings on the slate

    ClickButton[] allButtonArr; Anim[] press; ClickButton GetMc0; SceneObject mc0; Anim animator;

    protected override void Init()
    {
        Win(0, Wheels(allButtonArr, figures, clue: "Ambrel_42_GameInfo2", sound: "tin.tap").Press(press).Quiet(),
            Sound("tnf_OpenBox", .2), Play(animator, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Tab, Done(stays: true));
    }
}

sealed class Ambrel_42_6 : RoomPart         // the zip's slider, with nothing to pull
{
    ClickButton OpenBtn0; Anim animator, aniSlip;

    protected override void Init() =>
        Use(0, OpenBtn0, Tab, Sound("lock.click", .6), Sound("zip.tugs", 1.2), Play(animator)).Else(Sound("zip.slips"), Replay(aniSlip));
}
