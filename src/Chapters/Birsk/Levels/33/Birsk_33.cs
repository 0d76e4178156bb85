// Level 33: a ginseng root sits in the scales with the door key, and won't get up until it is weighed.
// The player finds three weights and works out where each belongs.

using static Birsk_33;

sealed class Birsk_33 : RoomPart            // a medicine shop with a hundred drawers
{
    public const int Pliers = 0, Knife = 1, Magnet = 2, DoorKey = 3, SmallWeight = 4, MiddleWeight = 5, LargeWeight = 6;

    static readonly ToolItem[] Items = Table(Row(Pliers), Row(Knife), Row(Magnet), Row(DoorKey), Row(SmallWeight), Row(MiddleWeight), Row(LargeWeight));

    public static readonly int[] herbs = [5, 4, 3, 1];          // the herbs on the lampshade
    public static readonly int[] notches = [2, 7, 8];           // the notches on each weight; the root weighs three notches

    NextButton next;

    protected override void Init() => Solved(5, Goto[6], Show(next));
}

sealed class Birsk_33_0() : _Template_PickupItem(Knife);     // a chopping board

sealed class Birsk_33_1 : RoomPart          // a lamp with a glow-worm for a bulb
{
    ClickButton openBtn, yawnBtn; ClickButton[] again; Anim animator0, aniYawn, aniDizzy;

    protected override void Init()
    {
        Press(0, openBtn, Clue("Birsk_33_GameInfo2"), Sound("worm.wakes"), Play(animator0, Enable(again[0])));
        // More taps put the worm to sleep again, wake it, and finally make it dizzy.
        Press(1, again[0], Sound("worm.yawns"), Rewind(animator0, Enable(again[1])));
        Press(2, again[1], Sound("worm.wakes"), Play(animator0, Enable(again[2])));
        Press(3, again[2], Sound("worm.yawns"), Rewind(animator0, Enable(again[3])));
        Press(4, again[3], Sound("worm.dizzy"), Play(animator0, Replay(aniDizzy), Enable(yawnBtn)));
        On(yawnBtn, Sound("worm.yawns"), Replay(aniYawn));
    }
}

sealed class Birsk_33_2 : RoomPart          // a cushion full of herbs, sewn up
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniSoft;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knife, Sound("cloth"), Sound("leaves", .7), Play(anim0, Enable(GetMc0))).Else(Sound("cloth"), Replay(aniSoft));
        Pick(1, GetMc0, mc0, Magnet);
    }
}

sealed class Birsk_33_3 : RoomPart          // the medicine cabinet
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(3, Goto[0], Sound("cupboard.open"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Pliers);
    }
}

sealed class Birsk_33_3_0 : RoomPart        // the cabinet's lower door, with iron pills
{
    ClickButton OpenBtn0, helpBtn, helpImg; SceneObject magnet; MagneticSplicingGame game; Anim aniLack;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Magnet, Sound("iron.knock"), Show(magnet), Ready(game)).Else(Sound("iron.knock"), Replay(aniLack));
        Host(1, game);
        RuleCard(helpBtn, helpImg);
    }
}

sealed class Birsk_33_3_1 : RoomPart        // the upper part of the cabinet, under a lid
{
    ClickButton GetMc0; SceneObject Mc0; GetStarsButtonV2 star; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Clue("Birsk_33_GameInfo0"), Sound("box.open"), Play(anim0, Enable(GetMc0, star)));
        Pick(0, GetMc0, Mc0, LargeWeight);
    }
}

sealed class Birsk_33_3_1_0 : RoomPart      // the lid's four wheels
{
    ClickButton[] wheel;

    protected override void Init() => Win(Wheels(wheel, herbs, clue: "Birsk_33_GameInfo2", sound: "lock.wheel"));
}

sealed class Birsk_33_4 : RoomPart          // a clock, whose weight hangs on a nail that is bent shut
{
    ClickButton OpenBtn0; SceneObject mc0; Anim anim0, aniSwing;

    protected override void Init() =>
        Use(0, OpenBtn0, Pliers, Sound("nail", .5), Sound("clock.strike", 1.3), Play(anim0, Take(SmallWeight, mc0), Hide(mc0)))
            .Else(Sound("iron.knock"), Replay(aniSwing));
}

sealed class Birsk_33_5 : RoomPart          // the scales
{
    ClickButton GetClick0, GetClick1; ClickButton[] clickButton; SceneObject mc0, mc1, tiancheng, left, right; SceneObject[][] weights; Anim animator;

    protected override void Init()
    {
        Pick(1, GetClick0, mc0, MiddleWeight);
        int[] things = [SmallWeight, MiddleWeight, LargeWeight];
        var scales = new RootScales(this, clickButton, weights, tiancheng, left, right, things, notches, clue: "Birsk_33_GameInfo0").MayBeGuessed().Quiet();
        Win(3, scales, UseUp(SmallWeight), UseUp(MiddleWeight), UseUp(LargeWeight), Sound("root.bows", .4), Play(animator, Enable(GetClick1)));
        Pick(2, GetClick1, mc1, DoorKey);
    }
}

sealed class Birsk_33_6 : RoomPart          // the shop's door
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init()
    {
        On(OpenBtn0, Keeps(DoorKey, Sound("door.stuck"), Replay(aniStuck)), Lend(DoorKey), Do(0));
        Step(0, Hide(OpenBtn0), Sound("lock.open", .4), Sound("door.open", 1), Play(anim0));
    }
}
