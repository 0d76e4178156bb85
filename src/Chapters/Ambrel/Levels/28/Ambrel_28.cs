// Level 28: the monster under the bed has lost its marbles. Three jumping jacks give them back for the right dance.
// The monster has a hammer on its tongue, which the player needs for the mouse's bells.

using System.Numerics;
using static Ambrel_28;
using static Ambrel_28_2;

sealed class Ambrel_28 : RoomPart           // under the bed, by the light of a lost torch
{
    public const int Biscuit = 0, Hammer = 1, Handle = 2, Sheet = 3, Ring = 4, Hat = 5, Marbles = 6;

    static readonly ToolItem[] Items = Table(
        Row(Biscuit, info: "item0Show"), Row(Hammer), Row(Handle, info: "item2Info"), Row(Sheet, info: "item3Show"), Row(Ring), Row(Hat), Row(Marbles));

    Anim mubei, men, prints; NextButton next0;

    protected override void Init()
    {
        Solved(9, Goto[4], Sound("monster.glad", .9), Play(mubei, Show(Goto[5])));
        Solved(12, Goto[6], Sound("morlo_mutougazhi"), Sound("monster.glad", 1.2), Play(men, Show(next0), Meanwhile(Play(prints))));
    }
}

sealed class Ambrel_28_0 : RoomPart         // a box of dice, and three dice under a ball of fluff
{
    public static readonly int[] dice = [2, 5, 3];          // small, middle, large; 0 means one dot, which each wheel shows at first

    ClickButton GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniFluff;

    protected override void Init()
    {
        Shown(Clue("Ambrel_28_GameInfo0"));
        Solved(0, Goto[0], Sound("morlo_mutougazhi"), Play(anim0, Enable(GetMc1)));
        Pick(1, GetMc0, mc0, Biscuit, AtSight(Clue("Ambrel_28_GameInfo4")));
        Pick(2, GetMc1, mc1, Handle);
        Unveil(3, aniFluff, "fluff.hops");
    }
}

sealed class Ambrel_28_0_0 : RoomPart       // the lock of the box: a small wheel, a middle one, a large one
{
    ClickButton[] clickPassword;

    protected override void Init() => Win(Wheels(clickPassword, Ambrel_28_0.dice, clue: "Ambrel_28_GameInfo0", sound: "dice"));
}

sealed class Ambrel_28_1 : RoomPart         // a toy theatre behind its shutters
{
    Anim anim0;

    protected override void Init()
    {
        var tune = Loop("morlo_gaoguaiBGM", volume: 0);
        Solved(0, Goto[0], Volume(tune, .5, seconds: 1), Sound("morlo_mutougazhi"), Play(anim0));
    }
}

sealed class Ambrel_28_1_0 : RoomPart       // the pin where the shutters' handle was
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() =>
        Use(0, OpenBtn0, Handle, Clue("Ambrel_28_GameInfo1"), Sound("morlo_kadayisheng", .4), Sound("winch.turns", .8), Play(anim0))
            .Else(Sound("iron.slide"), Replay(aniLack));
}

sealed class Ambrel_28_2 : RoomPart         // a game box, whose lid hangs in front of three jumping jacks
{
    /// <summary>The first pose in which each limb is up: two arms and two legs of bear, fox and hare.</summary>
    public static readonly int[] raisedFrom = [1, 2, 3, 4, 3, 1, 2, 4, 2, 4, 1, 3];
    public static readonly int[] firstDance = [1, 3, 2];
    public static readonly int[] secondDance = [3, 0, 4];

    public const int HatDropped = 1, MarblesDropped = 2;

    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, anim1, anim2, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Ring, Sound("piece.snap", .3), Sound("morlo_itemdiaoluo", 1.2), Play(anim0, Show(Goto[0])))
            .Else(Sound("chain.swings"), Replay(aniLack));
        Step(HatDropped, Sound("morlo_itemdiaoluo", .5), Play(anim1, Enable(GetMc0)));
        Step(MarblesDropped, Sound("marbles.fall", .4), Play(anim2, Enable(GetMc1)));
        Pick(3, GetMc0, mc0, Hat);
        Pick(4, GetMc1, mc1, Marbles);
    }
}

sealed class Ambrel_28_2_0 : RoomPart       // the jumping jacks, who drop what they carry for the right dance
{
    ClickButton[] kulouBtns; SceneObject[][] limbs;

    protected override void Init()
    {
        var jacks = new JumpingJacks(this, kulouBtns, limbs, Ambrel_28_2.raisedFrom, Ambrel_28_2.firstDance, "Ambrel_28_GameInfo1");
        Win(0, jacks, Close(), Do<Ambrel_28_2>(HatDropped));
        Win(1, jacks.Also(Ambrel_28_2.secondDance, "Ambrel_28_GameInfo3").When(() => Did(0)), UseUp(Sheet), Close(), Do<Ambrel_28_2>(MarblesDropped));
    }
}

sealed class Ambrel_28_3 : RoomPart         // the bandmaster, who does nothing without his hat
{
    ClickButton OpenBtn0, again; SceneObject baton; Anim anim0, anim_tips, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Hat, Clue("Ambrel_28_GameInfo2"), Sound("piece.put", .5), Play(anim0, Show(again), Meanwhile(Replay(anim_tips))))
            .Else(Sound("hm"), Replay(aniLack));
        Shown(If(() => Did(0), Meanwhile(Replay(anim_tips))));
        On(again, Meanwhile(Replay(anim_tips)));
        Unsaved(anim_tips, baton);
    }
}

sealed class Ambrel_28_3_0 : RoomPart       // the drums on the bandmaster's box
{
    public static readonly int[] drumOrder = [0, 4, 1, 3, 2];

    ClickButton[] allBtns; ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Win(0, Keys(allBtns, [], drumOrder, sound: "tom").Sink(12).Wrong(null).JudgeAfter(.4).Fanfare(),
            Clue("Ambrel_28_GameInfo3"), Sound("morlo_mutougazhi"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Sheet);
    }
}

sealed class Ambrel_28_4 : RoomPart         // the monster's face, with two hollows for eyes and a ring on its nose
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniLack;

    protected override void Init()
    {
        Pick(1, GetMc0, mc0, Ring);
        Use(0, OpenBtn0, Marbles, Sound("marble.sits", .5), Sound("marble.sits", .9), Play(anim0), Done()).Else(Sound("monster.sad"), Replay(aniLack));
    }
}

sealed class Ambrel_28_5 : RoomPart         // the monster's mouth, shut by four teeth
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("monster.aah"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Hammer);
    }
}

sealed class Ambrel_28_5_0 : RoomPart       // the player slides each tooth up until it fits its mark in the biscuit
{
    const int Stitch = 28;
    public static readonly int[] bites = [1, 2, 3, 3];      // how far each tooth is pushed up, in stitches

    ClickButton[] clickBtns, gums;

    protected override void Init() =>
        Win(Sliders(clickBtns, positions: 5, bites, clue: "Ambrel_28_GameInfo4", sound: "tooth.slides").Rise(Stitch).Along(gums, end: 142).MayBeGuessed(),
            UseUp(Biscuit));
}

sealed class Ambrel_28_6 : RoomPart         // six bells over the mouse's door
{
    public static readonly int[] melody = [4, 1, 5, 3, 0, 2];       // never a neighbour, and home to the keynote

    ClickButton helpBtn, helpImg, OpenBtn0; SceneObject chuizi; Anim aniLack; BellsGame game;

    protected override void Init()
    {
        game = new(this, melody, "nightbell");
        RuleCard(helpBtn, helpImg);
        Shown(Call(game.ShowMelody));
        Use(0, OpenBtn0, Hammer, Show(chuizi), Ready(game)).Else(Sound("wood.tap"), Replay(aniLack));
        Host(game);
    }
}
