// Level 40: the robot at the gate lets the player go home once the cat has her dinner, the dog has his ball, and the robot has the number from their photo.

using static Dovra_40;
using static Dovra_40_1;
using static Dovra_40_2;
using static Dovra_40_2_0;

sealed class Dovra_40 : RoomPart            // the office, with the robot in front of the lift
{
    public const int Bowl = 0, Card = 1, Battery = 2, PhotoHalf = 3, Note = 4, Fish = 5, OtherHalf = 6, WholePhoto = 7;
    public static readonly ItemPiece OtherBattery = new(Battery, 2);

    static readonly ToolItem[] Items = Table(
        Row(Bowl), Row(Card), Row(Battery, pieces: 2), Row(PhotoHalf, window: "tool_0"), Row(Note, info: "item4Show"),
        Row(Fish), Row(OtherHalf), Row(WholePhoto, info: "item7Show"),
        Row(Battery, pieces: 2));

    public const int CatMachineOn = 0, DogMachineOn = 1, LiftOpened = 3, LampsLit = 20;

    Anim aniGame1, aniGame2, aniOpen; SceneObject[] goLight; NextButton nextButton;

    protected override void Init()
    {
        Step(CatMachineOn, Sound("power.up"), Sound("cat", 1.2), Play(aniGame1, Show(Goto[4])));
        Step(DogMachineOn, Sound("power.up"), Sound("dog.bark", 1.2), Play(aniGame2, Show(Goto[5])));
        Step(LiftOpened, Hide(Goto[2]), Sound("beeps"), Sound("iron.slide", .9), Sound("lift", 1.2), Play(aniOpen, Show(nextButton)));
        Step(LampsLit, last =>
        {
            foreach (var (i, lamp) in goLight.Index()) lamp.Visible = i <= last;
        });
    }

    /// <summary>Lights one more lamp on the robot's chest, from the left, in whatever order the player does things.</summary>
    public static Effect NextLamp() => Do<Dovra_40>(LampsLit, () => Other<Dovra_40>().goLight.Count(lamp => lamp.Visible));
}

sealed class Dovra_40_0 : RoomPart          // the computer: anyone can open the dog's page, but the cat's is locked
{
    static readonly int[] catPassword = [4, 0, 7, 2];

    ClickButton butOpen0, butOpen1, butOpenUser0, butOpenUser1; ClickButton[] butBack, numberClickButton; SceneObject[] passwordPosition;
    SceneObject goMovePanel, goUser0, goUser1Coding, goUser1, goLock; Anim aniOpen0, aniLoad;

    protected override void Init()
    {
        Press(0, butOpen0, Sound("power.up"), Play(aniOpen0, Show(butOpen1)));
        Press(1, butOpen1, Sound("yek40_WenJian"), Play(aniLoad, Show(goMovePanel)));

        On(butOpenUser0, [Clue("Dovra_40_GameInfo2"), .. Turn(goMovePanel, goUser0)]);
        On(butOpenUser1, If(() => Did(20), Turn(goMovePanel, goUser1)).Else([Do(2), .. Turn(goMovePanel, goUser1Coding)]));
        Step(2);
        foreach (var (i, page) in new[] { goUser0, goUser1Coding, goUser1 }.Index()) On(butBack[i], Turn(page, goMovePanel));
        Win(20, Keys(numberClickButton, passwordPosition, catPassword, clue: "Dovra_40_GameInfo3").Behind(butOpenUser1),
            UseUp(Note), Hide(goLock), Clue("Dovra_40_GameInfo1"), Call(() => Run(Turn(goUser1Coding, goUser1))));
        // When the level is entered again, the computer shows the menu.
        Unsaved(goMovePanel, goUser0, goUser1Coding, goUser1);
    }

    static Effect[] Turn(SceneObject from, SceneObject to) => [Hide(from), Show(to), Fade(null, to, .4)];
}

sealed class Dovra_40_1 : RoomPart          // the lockers of the cat and the dog, with half a photo stuck on them
{
    public const int CatLockerOpened = 0, DogLockerOpened = 1;

    ClickButton butGetItem, butGetItem0; SceneObject goItem, goItem1, goItem0; Anim aniOpen0, aniOpen1; GetStarsButtonV2 star;

    protected override void Init()
    {
        Pick(10, butGetItem0, goItem0, PhotoHalf);
        Step(CatLockerOpened, Sound("cupboard.open"), Play(aniOpen0, Enable(butGetItem)), If(AreOpen, Hide(Goto[0])));
        Step(DogLockerOpened, Sound("cupboard.open"), Play(aniOpen1, Enable(star)), If(AreOpen, Hide(Goto[0])));
        Pick(2, butGetItem, goItem, Card, Take(Battery, goItem1), Hide(goItem1));
        Start(If(StarIsTaken, Play(aniOpen1)));         // if the star was found before, the dog's locker is open
    }

    bool AreOpen() => Did(CatLockerOpened) && (Did(DogLockerOpened) || StarIsTaken());
}

sealed class Dovra_40_1_0 : RoomPart        // the keys of the lockers: three digits from the tag, four from the ring
{
    static readonly int[] catCollar = [5, 1, 8, 2, 6, 0, 3], dogCollar = [9, 3, 4, 7, 1, 5, 8];

    ClickButton[] clickBtns; ClickButton backButton, okButton; SceneObject[] slots, cursors;

    protected override void Init()
    {
        var cat = Keys(clickBtns, slots, catCollar, clue: "Dovra_40_GameInfo1").Wrong("yek40_MiMaCuoWu").Back(backButton);
        var dog = cat.Also(dogCollar, clue: "Dovra_40_GameInfo2");
        cat.Changed += () => cursors.Only(Array.IndexOf(cat.Now, -1));         // marks the place of the next digit
        On(okButton, Try(cat));
        Win(0, cat, Close(), Do<Dovra_40_1>(CatLockerOpened));
        Win(1, dog, Close(), Do<Dovra_40_1>(DogLockerOpened));
        Start(If(StarIsTaken, ShowSolved(dog)));
    }
}

sealed class Dovra_40_2 : RoomPart          // the robot's belly with the cat's bowl
{
    public const int BellyOpened = 0;

    ClickButton butGetItem; SceneObject goItem; Anim aniOpen;

    protected override void Init()
    {
        Step(BellyOpened, Sound("glass.slide"), Play(aniOpen, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, Bowl);
    }
}

sealed class Dovra_40_2_0 : RoomPart        // the plate on the robot's chest: a card slot, a button for each pet, number keys
{
    static readonly int[] gateCode = [6, 2, 9, 4];

    public const int CatFed = 10, DogHasBall = 11;

    ClickButton butUseItem, butSelect1, butSelect2; ClickButton[] numberClickButton; SceneObject[] passwordPosition;
    SceneObject goSelectOver1, goSelectOver2, goMiMaPanel; Anim ani0, aniShut;

    protected override void Init()
    {
        Use(0, butUseItem, Card,
            NextLamp(), Enable(butSelect1, butSelect2), Sound("card", .5), Sound("key.right", 1.3), Play(ani0, Close(), Do<Dovra_40_2>(BellyOpened)));

        // The first press starts a machine in the room. Further presses lead straight to it.
        On(butSelect1, Sound("switch"), If(() => Did(1), Open<Dovra_40_4>()).Else(Do(1), Open<Dovra_40>(), Do<Dovra_40>(CatMachineOn)));
        On(butSelect2, Sound("switch"), If(() => Did(2), Open<Dovra_40_5>()).Else(Do(2), Open<Dovra_40>(), Do<Dovra_40>(DogMachineOn)));
        Step(1);
        Step(2);
        Step(CatFed, Disable(butSelect1), Show(goSelectOver1));
        Step(DogHasBall, Disable(butSelect2), Show(goSelectOver2));

        Grown(If(() => Did(CatFed, DogHasBall) && !Did(12), Do(12)));
        Step(12, Sound("curtain", .2), Show(goMiMaPanel), Meanwhile(Play(aniShut, Enable(numberClickButton))));
        Win(Keys(numberClickButton, passwordPosition, gateCode, clue: "Dovra_40_GameInfo0"),
            UseUp(WholePhoto), NextLamp(), Open<Dovra_40>(), Do<Dovra_40>(LiftOpened));
    }
}

sealed class Dovra_40_3 : RoomPart          // the fridge, which needs a fish for a handle
{
    ClickButton OpenBtn0, GetMc0, butGetItem; SceneObject mc0, goItem; Anim anim0;

    protected override void Init()
    {
        Pick(2, butGetItem, goItem, Note, Clue("Dovra_40_GameInfo3"));
        Use(0, OpenBtn0, Fish, Sound("lock.click", .6), Sound("cupboard.open", 1.1), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, OtherBattery);
    }
}

sealed class Dovra_40_4 : RoomPart          // the feeding machine
{
    static readonly int[] tinWalls = [0, 0, 0, 0, 1, 0, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0];        // rows of six tiles
    static readonly int[] tinWays = [0, 1, 2, 3, 2];                                        // up, right, down, left
    static readonly int[] tinStart = [25, 1, 13, 2, 19], tinGoal = [0, 2, 24, 3, 18];

    ClickButton butUseItem, butGetItem; SceneObject goItem; Anim ani0, aniOpen;
    GameMoveBox40 gameMoveBox40;

    protected override void Init()
    {
        gameMoveBox40 = new(this, tinWalls, tinWays, tinStart, tinGoal) { MovesBeforeReady = true };
        Use(0, butUseItem, Bowl, Sound("clay.put", .6), Sound("power.up", .9), Play(ani0, Ready(gameMoveBox40)));
        Host(1, gameMoveBox40,
            NextLamp(), Do<Dovra_40_2_0>(CatFed), Sound("leaves", .3), Sound("cat", 1.5), Sound("glass.slide", 2), Play(aniOpen, Enable(butGetItem)));
        Pick(2, butGetItem, goItem, Fish);
    }
}

sealed class Dovra_40_5 : RoomPart          // the ball machine
{
    // Rows of six places. 1 leads up, 2 right, 4 down, 8 left.
    static readonly int[] tubes = [6, 10, 14, 12, 10, 9, 3, 14, 13, 3, 14, 9, 4, 7, 6, 6, 13, 0, 3, 11, 11, 9, 9, 8];
    static readonly int[] bends = [1, 0, 0, 1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0];     // 1 for places that turn
    static readonly int[] flags = [7, 10];                                                                      // each flag is to the right of its place
    const int First = 12, Last = 23;

    ClickButton butUseItem, butGetItem, butMove; ClickButton[] bendButtons; SceneObject goItem; Anim ani0, aniOpen; Anim[] aniFlag;
    GameMoveLine40 gameMoveLine40;

    protected override void Init()
    {
        gameMoveLine40 = new(this, tubes, bends, First, Last, flags);
        Use(0, butUseItem, Battery, Sound("clay.put", .5, .9), Sound("power.up", 1.2), Play(ani0, Show(butMove), Ready(gameMoveLine40)));
        Host(10, gameMoveLine40,
            NextLamp(), Do<Dovra_40_2_0>(DogHasBall), Hide(butMove), Sound("dog.bark", .9), Sound("paper.put", 2), Play(aniOpen, Enable(butGetItem)));
        Pick(1, butGetItem, goItem, OtherHalf);
        Unsaved(aniFlag);
        // The player can't turn the bends, only the flags can.
        foreach (var (i, bend) in bendButtons.Index()) Answers(bend, aniFlag[i % flags.Length], "gear.tick");
    }
}

sealed class Dovra_40_tool_0 : RoomPart     // half the photo is joined to the other half
{
    ClickButton openBtn0; SceneObject goItem; Anim anim0;

    protected override void Init() =>
        Use(0, openBtn0, OtherHalf,
            UseUp(PhotoHalf), Clue("Dovra_40_GameInfo0"), Sound("paper.put", .6), Sound("shine", 1), Play(anim0, Take(WholePhoto, goItem), Close()))
            .Else(Refuse(), Sound("paper.put"));
}
