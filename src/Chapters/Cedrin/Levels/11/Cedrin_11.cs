// Level 11: a dragon fell asleep so long ago that he turned to stone.
// His bones in the right order, his name and his hour wake him, and he flies off through the wall.

using static Cedrin_11;

sealed class Cedrin_11 : RoomPart           // the dragon's nursery under the mountain: he sleeps in the stone slab
{
    public const int Album = 0, OpenAlbum = 1, CaseKey = 2, TailBone = 3, HalfEgg = 4, Rod = 5;
    public static readonly ItemPiece OtherHalf = new(HalfEgg, 2);

    static readonly ToolItem[] Items = Table(
        Row(Album, window: "tool_0"), Row(OpenAlbum, info: "item1Show"), Row(CaseKey), Row(TailBone),
        Row(HalfEgg, pieces: 2), Row(Rod), Row(HalfEgg, pieces: 2));

    public const int DragonWoke = 14;

    Anim anim0_Next;

    protected override void Init() => Step(DragonWoke, Sound("dragonwakes"), Play(anim0_Next, EndLevel()));
}

sealed class Cedrin_11_0 : RoomPart         // a straw knight, the dragon's old playmate: four buttons on his coat, and a key behind him
{
    ClickButton[] openBtn; Anim[] anim; ClickButton getMc0; SceneObject mc0;

    protected override void Init()
    {
        // The next button works at once, so that quick players needn't wait.
        for (int i = 0; i < 3; i++) Press(i, openBtn[i], Sound("cork"), Sound("cloth", .5), Meanwhile(Play(anim[i])), Show(openBtn[i + 1]));
        Press(3, openBtn[3], Sound("cork"), Sound("cloth", .4), Sound("swish.grass", .9), Play(anim[3], Show(getMc0)));
        Pick(4, getMc0, mc0, CaseKey);
    }
}

sealed class Cedrin_11_1 : RoomPart         // a spotted egg in a nest of blankets
{
    ClickButton openBtn0; Anim anim0; GetStarsButtonV2 getStars;

    protected override void Init() => Press(0, openBtn0, Sound("pvr_qiutiqiekai"), Play(anim0, Enable(getStars)));
}

sealed class Cedrin_11_2 : RoomPart         // a thick book with a bone as its bookmark
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("pvr_dakaishu"), Play(anim0, Show(getMc0)));
        Pick(1, getMc0, mc0, TailBone);
    }
}

sealed class Cedrin_11_3 : RoomPart         // the dragon's bones
{
    // The print on which each bone lies at the start. The missing one belongs to the tail.
    static readonly PerPlayer rand = new([9, 10, 6, 2, 0, 3, 8, 11, 5, 7, 4, 1], again: [4, 7, 0, 5, 9, 2, 8, 3, 10, 1, 11, 6]);

    // The places of the prints, from the middle of the slab.
    static readonly int[] across = [-352, -378, -232, -78, 98, 262, 410, -28, 150, -146, 156, 44];
    static readonly int[] down = [-112, -16, 8, 52, 44, 66, -46, -112, -146, 184, 164, 216];

    ClickButton openBtn0, getMc0; ClickButton[] bullet; SceneObject mc0_Relief; Anim anim0_UsePuzzle, anim0, aniGap; Cedrin_11_HumanSkeletonClickGame game;

    protected override void Init()
    {
        game = new(this, rand) { MovesBeforeReady = true };
        Use(0, openBtn0, TailBone, Sound("stone.tap", .8), Play(anim0_UsePuzzle, Hide(anim0_UsePuzzle), Show(bullet[6]), Ready(game)))
            .Else(Sound("snore"), Replay(aniGap));
        Host(1, game, Sound("shine"), Sound("sneeze", 1), Sound("coin", 2.1), Play(anim0, Show(getMc0)));
        Pick(2, getMc0, mc0_Relief, HalfEgg);
    }
}

sealed class Cedrin_11_4 : RoomPart         // an iron shield, facing the wall
{
    ClickButton openBtn0, getMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("pvr_tieboxuanzhuan"), Play(anim0, Show(getMc0)));
        Pick(1, getMc0, mc0, OtherHalf);
    }
}

sealed class Cedrin_11_5 : RoomPart         // the bookcase: behind the books is a stone door with an egg-shaped hollow
{
    ClickButton openBtn0, openBtn1, openBtn2, getMc0; SceneObject mc0; Anim anim0_OpenBookcase, anim1_MovingBooks, anim2_UseRelief, aniLock, aniGap;

    protected override void Init()
    {
        Use(0, openBtn0, CaseKey, Sound("key.turn", .4), Sound("cupboard.open", .9), Play(anim0_OpenBookcase, Show(openBtn1)))
            .Else(Sound("door.stuck"), Replay(aniLock));
        Press(1, openBtn1, Sound("pvr_yidongshuji"), Play(anim1_MovingBooks, Show(openBtn2)));
        Use(2, openBtn2, HalfEgg, Sound("lock.click", .7, 1.2), Sound("stone.door", 1.4), Play(anim2_UseRelief, Show(getMc0)))
            .Else(Sound("stone.tap"), Replay(aniGap));
        Pick(3, getMc0, mc0, Rod);
    }
}

sealed class Cedrin_11_6 : RoomPart         // the clock stopped when the dragon fell asleep. The cuckoo lifts its wing when the player comes near
{
    Anim anim0;

    protected override void Init()
    {
        Shown(Clue("Cedrin_11_GameInfo2"), If(() => CheckGameInfo("Cedrin_11_GameInfo1"), Clue("Cedrin_11_GameInfo0")));
        Grown(Sound("flap"), Meanwhile(Play(anim0)));
        Hidden(Set(() => anim0.Pose(0)));
        Unsaved(anim0);
    }
}

sealed class Cedrin_11_7 : RoomPart         // the dragon's bed, with his album tucked in
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Album);
}

sealed class Cedrin_11_8 : RoomPart         // the listening glass
{
    ClickButton openBtn0; Anim anim0, aniGap; SceneObject anim_OnLoop;

    protected override void Init() =>
        Use(0, openBtn0, Rod, Sound("glass.clink", .7), Sound("spell.long", .9), Play(anim0, Show(anim_OnLoop, Goto[0])))
            .Else(Sound("glass.clink"), Replay(aniGap));
}

sealed class Cedrin_11_8_0 : RoomPart       // the dragon's dream: his hour and his name
{
    static readonly int[] answerPassword01 = [7, 9, 6];         // mushroom, ship, star: the pictures that the short, the middle and the long hand point to
    static readonly int[] answerPassword02 = [6, 8, 0, 1];      // star, heart, sun, fish

    ClickButton[] numberClickButton; SceneObject[] glowingClickButton; SceneObject[][] passwordPosition;
    ClickButton backClickButton, switchButton_Time, switchButton_Name; SceneObject glowingBackObj, curSorObj;

    protected override void Init()
    {
        var lines = new PictureLines(this, numberClickButton, glowingClickButton, passwordPosition, [answerPassword01, answerPassword02],
            [switchButton_Time, switchButton_Name], backClickButton, glowingBackObj, curSorObj, "Cedrin_11_GameInfo0");
        Win(lines.Quiet("pvr_keyizhifu"), UseUp(OpenAlbum), Open<Cedrin_11>(), Do<Cedrin_11>(DragonWoke));
    }
}

sealed class Cedrin_11_9 : RoomPart         // the dragon's first puzzle, just for fun: it has one piece
{
    Cedrin_11_RotationPuzzleGame game; Anim aniHome;

    protected override void Init()
    {
        game = new(this);
        Host(0, game, Sound("dragon.coos"), Play(aniHome));
    }
}

sealed class Cedrin_11_tool_0 : RoomPart    // the album opens: it has the dragon's portrait, and the stones he stepped on spell his name
{
    ClickButton openBtn0; SceneObject mc0; Anim anim0;

    protected override void Init() =>
        Press(1, openBtn0,
            UseUp(Album), Clue("Cedrin_11_GameInfo1"), If(() => CheckGameInfo("Cedrin_11_GameInfo2"), Clue("Cedrin_11_GameInfo0")), Sound("book.open"),
            Play(anim0, Take(OpenAlbum, mc0)));
}
