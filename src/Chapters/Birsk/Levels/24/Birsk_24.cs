// Level 24: six masks quarrel about their windows. The first film shows who lives where, and the house gives up the key to the second film.
// That one shows the numbers of the windows, which open the door.

using static Birsk_24;
using static Birsk_24_2;

sealed class Birsk_24 : RoomPart            // the mask carver's workshop
{
    public const int DrawerKey = 0, Mask = 1, FirstFilm = 2, SecondFilm = 3;

    static readonly ToolItem[] Items = Table(Row(DrawerKey), Row(Mask), Row(FirstFilm), Row(SecondFilm));

    public static readonly int[] homes = [4, 2, 3, 0, 5, 1];        // the window of each mask: laughing, sleepy, cross, surprised, proud, shy
    public static readonly int[] numbers = [6, 8, 1, 0, 9, 3];      // the number of each window, as it hangs there in the second film
    public static readonly int[] garland = [1, 5, 4, 3];            // the masks whose windows open the door

    ClickButton GetMc0; SceneObject Mc0; NextButton next; Anim aniDoor;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Mask);
        Solved(10, Goto[5], Do<Birsk_24_2>(SecondFilmSeen), Sound("pvr_dakaimen"), Sound("masks.sing", 1), Play(aniDoor), Show(next));
    }
}

sealed class Birsk_24_0 : RoomPart          // the editing table
{
    ClickButton GetMc0, OpenBtn0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniStuck;

    protected override void Init()
    {
        Pick(0, GetMc0, mc0, FirstFilm);
        Use(2, OpenBtn0, DrawerKey, Sound("lock.open"), Sound("drawer.open", .6), Play(anim0, Enable(GetMc1))).Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc1, mc1, SecondFilm);
    }
}

sealed class Birsk_24_1 : RoomPart          // the projector
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2; Anim anim0, aniRuns; Anim[] anims, aniLack;

    protected override void Init()
    {
        var runs = If(() => Did(0, 3), Clue("Birsk_24_GameInfo1"), Sound("film.runs"), Play(aniRuns, Enable(OpenBtn2), Close()));
        Press(3, OpenBtn0, Sound("pvr_chashangchatou"), Play(anim0, runs));
        Use(0, OpenBtn1, FirstFilm, Sound("pvr_chaka", .4), Play(anims[0], runs)).Else(Sound("wood.tap"), Replay(aniLack[0]));
        Use(1, OpenBtn2, SecondFilm, Clue("Birsk_24_GameInfo0"), Sound("pvr_chaka", 1.4), Sound("film.runs", 2), Play(anims[1], Close()))
            .Else(Sound("wood.tap"), Replay(aniLack[1]));
    }
}

sealed class Birsk_24_2 : RoomPart          // the screen
{
    public const int FirstFilmSeen = 0, SecondFilmSeen = 1;

    protected override void Init()
    {
        Step(FirstFilmSeen, Finish(0)); // both films are visible from the room too, so the player can use them before coming close
        Step(SecondFilmSeen, Finish(1));
        Shown(If(() => CheckGameInfo("Birsk_24_GameInfo1"), Do(FirstFilmSeen)), If(() => CheckGameInfo("Birsk_24_GameInfo0"), Do(SecondFilmSeen)));
    }
}

sealed class Birsk_24_3 : RoomPart          // the masks' house
{
    ClickButton OpenBtn0, GetMc0; ClickButton[] masks; SceneObject mc0; Anim anim0, anim1, aniLack; Anim[] glows;

    protected override void Init()
    {
        Use(0, OpenBtn0, Mask, Sound("piece.put", .3), Play(anim0, Show(masks[3]))).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Swap(masks, [0, 1, 2, 3, 4, 5], homes, clue: "Birsk_24_GameInfo1", sound: "piece.put").Lift(glows).Quiet(),
            Do<Birsk_24_2>(FirstFilmSeen), Sound("masks.giggle"), Sound("pvr_dakaiguimen", 1.2), Play(anim1, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, DrawerKey);
    }
}

sealed class Birsk_24_4 : RoomPart          // a giant mask that hides the star; the garland above it shows whose numbers count
{
    ClickButton OpenBtn0; GetStarsButtonV2 star; Anim anim0, aniCloth;

    protected override void Init()
    {
        Shown(Clue("Birsk_24_GameInfo4"));
        Unveil(1, aniCloth, "cloth");
        Press(0, OpenBtn0, Sound("rope.creaks"), Play(anim0, Enable(star)));
        Start(If(StarIsTaken, Hide(OpenBtn0), Play(anim0)));        // once the star is found, the mask stays open
    }
}

sealed class Birsk_24_5 : RoomPart          // the number keys of the door
{
    ClickButton[] numberClickButton; ClickButton backClickButton, trueClickButton; SceneObject[] shows;

    protected override void Init() =>
        Win(Keys(numberClickButton, shows, [.. garland.Select(mask => numbers[homes[mask]])], clue: "Birsk_24_GameInfo0", sound: "pvr_anjiansheng")
            .Wrong("pvr_shurucuowu").Back(backClickButton).Clear(trueClickButton, buzzes: true).JudgeAfter(.5).Quiet("pvr_shuruzhengque"));
}
