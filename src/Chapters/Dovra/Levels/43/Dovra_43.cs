// Level 43: a witch is out, and everything in her flat is asleep.
// A lamp hops home, a book tells how to wake the broom, a crystal ball shows the right book, and the magic ring on the balcony door goes out.

using System.Numerics;
using static Dovra_43;
using static Dovra_43_5;
using static Dovra_43_Tool_0;

sealed class Dovra_43 : StaffView           // the round flat, dark at first
{
    public const int Key = 0, Staff = 1, Book = 2, Block = 3, Worm = 4, Ball = 5, Card = 6, OpenCard = 7;

    static readonly ToolItem[] Items = Table(
        Row(Key), Row(Staff), Row(Book, window: "tool_0"), Row(Block), Row(Worm), Row(Ball), Row(Card, window: "tool_1"), Row(OpenCard, info: "item7Show"));

    public const int BroomFlies = 6, VisionSeen = 13, BookRead = 20;

    ClickButton open1_OpenMushroom, openBtn0_OpenStarCap, farewell, openBtn4_GotoButton6;
    ClickButton[] open2_MushroomMove, tickles; GetStarsButtonV2 openBtn3_GetStar; NextButton next;
    SceneObject lampAtRest; Anim anim1_MushroomOpenCap, anim0_StarOpenCap, anim8_StarGhost, anim6_Broom_Idle, anim6_Broom_Fly, anim6_Broom_Float, onDoor;
    Anim[] hops, slips;

    protected override void Init()
    {
        Press(0, open1_OpenMushroom, Sound("cloth", .1), Sound("lamp.on", 1), Play(anim1_MushroomOpenCap, Show(open2_MushroomMove[0])));
        Start(Hide(open2_MushroomMove), Hide(hops));
        Step(1, Stand);
        foreach (var (hop, lamp) in open2_MushroomMove.Index())
        {
            Effect[] lands = hop == hops.Length - 1 ? [Finish(1), Do(16)] : [];
            On(lamp, [Sound($"pvr_dianjimogu{hop + 1}"), Do(1, hop + 1), .. lands, Call(() => hops[hop].Pose(0)), Play(hops[hop])]);
        }
        Step(16, Enable(Goto[0], Goto[1], Goto[5], openBtn4_GotoButton6, openBtn0_OpenStarCap));

        Press(2, openBtn0_OpenStarCap, Sound("pvr_dianjilinghun", .5), Play(anim0_StarOpenCap, Show(anim8_StarGhost, farewell), Show(tickles)));
        Unsaved([.. tickles, .. slips]);
        Start(Disable(openBtn3_GetStar));
        foreach (var (tickle, slip) in tickles.Reverse().Zip(slips))        // at the third touch, the ghost lets go of the star and leaves
            On(tickle,
                Sound("pvr_dianjilinghun"), Hide(tickle), Meanwhile(Play(slip)),
                Replay(anim8_StarGhost), If(() => !tickles.Any(left => left.Visible), Enable(openBtn3_GetStar)));
        Press(3, farewell, Sound("pvr_dianjilinghun"), Hide(tickles), Fade(anim8_StarGhost, null, .6));
        On(openBtn3_GetStar, Do(3));

        On(openBtn4_GotoButton6,
            Keeps(Staff, Refuse(), Sound("pvr_saozhoudoudong"), Sound("sneeze", .5), Replay(anim6_Broom_Idle), Lacks(openBtn4_GotoButton6)),
            Finish(2), Sound("pvr_dianjisaozhou", .25), Touch(openBtn4_GotoButton6, Open<Dovra_43_6>()));
        Step(BroomFlies,
            Hide(openBtn4_GotoButton6, anim6_Broom_Idle), Sound("pvr_saozhoupiaofu", .3), Show(anim6_Broom_Fly),
            Meanwhile(Play(anim6_Broom_Fly, Hide(anim6_Broom_Fly), Show(anim6_Broom_Float))), Enable(Goto[3]));
        Step(VisionSeen, Enable(Goto[2]));
        Step(BookRead, Finish(2, actions: 1));      // the book says how to wake the broom
        Solved(15, Goto[5], Sound("openDoorSnd", .5), Meanwhile(Play(onDoor, Show(next))));
    }

    /// <summary>Shows the lamp after a number of hops.</summary>
    void Stand(int count)
    {
        lampAtRest.Visible = count == 0;
        open2_MushroomMove.Only(count < hops.Length ? count : -1);
        hops.Only(count - 1);
        if (count > 0) hops[count - 1].Pose(1);
    }

    [HintMethod]
    Gesture DoHit(int which) => new(openBtn4_GotoButton6) { With = Staff };
}

/// <summary>A view where the player touches things with the staff.</summary>
abstract class StaffView : RoomPart
{
    protected const double FlightSeconds = .5;
    const double PaleSeconds = 1.6;
    const float Pale = .6f;         // how visible the pale staff is
    const float PaleWay = .6f;      // the part of its time that the pale staff flies

    protected SceneObject staff;

    protected static bool HasStaff => InHand(Staff);

    /// <summary>The staff flies from the hand to the object that it touches, and back.</summary>
    protected Effect Touch(BaseButton at, params Effect[] then) => Move(() =>
    {
        Vector2 from = staff.Home, to = staff.PositionAt(at.Middle);
        staff.Visible = true;
        return Tween.Start(staff, FlightSeconds, () => t => staff.Position = Vector2.Lerp(from, to, MathF.Sin(t * MathF.PI)));
    }, () => staff.Visible = false, then);

    /// <summary>If the player doesn't have the staff in hand, a pale one shows that it belongs here.
    /// If the staff is in the bar, the pale one comes from there.</summary>
    protected Effect Lacks(BaseButton at) => Meanwhile(Move(() =>
    {
        var inBar = Inventory.instance.GetItemById(Staff);
        Vector2 to = staff.PositionAt(at.Middle), from = inBar == null ? to : staff.PositionAt(inBar.Middle);
        inBar?.Light();
        staff.Visible = true;
        return Tween.Start(staff, PaleSeconds, () => t =>
        {
            staff.Position = Vector2.Lerp(from, to, MathF.Sin(MathF.Min(t / PaleWay, 1) * MathF.PI / 2));
            staff.Alpha = Pale * MathF.Min(1, 5 * MathF.Min(t, 1 - t));
        });
    }, () => (staff.Visible, staff.Alpha) = (false, 1)));

    /// <summary>Signs that only respond to the staff.</summary>
    protected void OnlyStaff(ClickButton[] signs)
    {
        foreach (var sign in signs) On(sign, If(() => HasStaff, Meanwhile(Touch(sign))).Else(Refuse(), Sound("spell.small"), Lacks(sign)));
    }

    /// <summary>For hint methods: points at the next sign of a code. Null while the last sign is still on its way.</summary>
    protected static Action? NextSign(Keys code) => code.SolvingGestures.FirstOrDefault() is { } next ? () => PointAt(next.Button, Staff) : null;
}

sealed class Dovra_43_0 : RoomPart          // a kitchen drawer, where a ghost in pyjamas sleeps beside a glow-worm
{
    ClickButton OpenBtn0, GetMc0, aside; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("drawer.open"), Sound("pvr_choutiguihun", .8), Play(anim0, Show(GetMc0)));
        Pick(1, GetMc0, mc0, Worm);
        On(aside, Close());                     // the other ghost and his star are at the edge of this view, and the player reaches them from the room
    }
}

sealed class Dovra_43_1 : RoomPart          // the hat box
{
    ClickButton OpenBtn0, GetMc0, GetMc1; SceneObject mc0, mc1; Anim anim0, aniLock;

    protected override void Init()
    {
        Use(0, OpenBtn0, Key, Sound("unlock", .6), Sound("pvr_menmofangzhenqidong", 1.1), Play(anim0, Show(GetMc0, GetMc1)))
            .Else(Sound("door.stuck"), Replay(aniLock));
        Pick(1, GetMc0, mc0, Book);
        Pick(2, GetMc1, mc1, Staff, Clue("Dovra_43_GameInfo4"), Do<Dovra_43_Tool_0>(StaffFound));
    }
}

sealed class Dovra_43_2 : _Template_EmptyRoom;     // the bookshelf, where one book can't keep still

sealed class Dovra_43_2_0 : RoomPart        // the restless book: it plays a tune and holds a folded card
{
    ClickButton getMc0_TipCard; SceneObject mc0_TipCard; Anim anim0_ShowBook;

    protected override void Init()
    {
        Grown(Sound("musicbox", .5), Replay(anim0_ShowBook));
        Pick(0, getMc0_TipCard, mc0_TipCard, Card);
    }
}

sealed class Dovra_43_3 : RoomPart          // the high cabinet: a block opens its shutter, the garden behind the shutter opens its drawer
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, anim1_PullDrawer, aniHollow;

    protected override void Init()
    {
        Use(0, OpenBtn0, Block, Sound("piece.put", .6), Sound("curtain", 1), Play(anim0, Show(Goto[0]))).Else(Sound("ui.no"), Replay(aniHollow));
        Solved(2, Goto[0], Sound("drawer.open", .2), Play(anim1_PullDrawer, Show(GetMc0)));
        Pick(3, GetMc0, mc0, Ball);
    }
}

sealed class Dovra_43_3_0 : RoomPart        // the garden of the glow-worms
{
    static readonly int[] across = [0, 0, 0, 0, 1, 1, 1, 1, 0, 1, 0, 1, 1, 1, 1, 1, 1, 1], down = [1, 1, 1, 1, 1, 0, 0, 1, 1, 0, 1, 0, 0, 1], beds = [1, 3, 5];
    static readonly int[] hedges = [2, 0, 2, 0, 2, 2, 1, 1, 1, 1, 1, 1, 0, 1, 1, 1, 2, 1, 2, 2, 1];        // 0 dead end, 1 bend, 2 straight
    static readonly int[] turns = [3, 1, 2, 0, 0, 0, 0, 2, 1, 0, 2, 2, 3, 2, 2, 0, 0, 3, 3, 2, 2];
    static readonly int[] worms = [63, 67, 39, 99], lanterns = [13, 9, 5, 1];      // cells of moon, drop, leaf and flame
    static readonly int[][] walks =
    [
        [0, 61], [1, 37], [2, 69, 67, 97, 95, 93, 63, 65, 35, 5],
        [0, 63, 93, 95, 97, 67, 69, 39, 41, 43, 13], [1, 67, 69, 39, 9], [3, 97, 95, 93, 91, 61, 31, 1],
    ];

    ClickButton openBtn0; ClickButton[] snakes; SceneObject emptyLeaf; Dovra_43_MoveBlockGame game;

    protected override void Init()
    {
        game = new(this, new(across, down, beds, hedges, turns, worms, lanterns, walks)) { MovesBeforeReady = true };
        Use(0, openBtn0, Worm, Hide(emptyLeaf), Show(snakes[3]), Sound("appear"), Ready(game));
        Host(1, game, Sound("pvr_wenzhangfaguang"));
    }
}

sealed class Dovra_43_4 : RoomPart          // the stand of the crystal ball: six blocks, three of them round and three square
{
    static readonly int[] standAtFirst = [2, 3, 4, 5, 0, 1], blockPlaces = [4, 1, 0, 3, 2, 5], shapes = [0, 1, 0, 1, 0, 1];

    ClickButton openBtn0, getMc0; ClickButton[] _clickPassword; SceneObject mc0_Key; Anim anim0_UseCrystalBall, anim1_GameEndState, aniHollow;

    protected override void Init()
    {
        Pick(2, getMc0, mc0_Key, Key);
        Use(0, openBtn0, Ball, Sound("glass.tap", .9), Play(anim0_UseCrystalBall)).Else(Sound("ui.no"), Replay(aniHollow));
        var blocks = Swap(_clickPassword, standAtFirst, blockPlaces, clue: "Dovra_43_GameInfo0", sound: "pvr_anniuyidong", seconds: .6)
            .Groups(shapes).Quiet().WinAfter(.8);
        Win(1, blocks, UseUp(Book), Sound("pvr_fuwenqidong"), Play(anim1_GameEndState, Show(Goto[0])));
    }
}

sealed class Dovra_43_4_0 : RoomPart        // the view into the crystal ball: it shows the book that plays
{
    Anim anim;

    protected override void Init()
    {
        MusicRests();                       // the vision has its own music
        Loop("pvr_bofangshuijingqiuneirong");
        Shown(Clue("Dovra_43_GameInfo3"), Finish(0), Do<Dovra_43>(VisionSeen));
        Grown(Replay(anim));
    }
}

sealed class Dovra_43_5 : StaffView         // the ring of signs on the balcony door
{
    static readonly int[] ringOrder = [6, 1, 4, 3];         // 0 moon, 1 drop, 2 leaf, 3 flame, 4 star, 5 mushroom, 6 feather, 7 key

    public const int CardRead = 2;

    ClickButton openBtn0_ShowMagic; ClickButton[] baseButtonClickNumber; SceneObject[] entered;
    SceneObject anim0_MagicIdle; Anim anim_backmain, aniWakes; Anim[] anim1_FlyInMagic;

    protected override void Init()
    {
        On(openBtn0_ShowMagic,
            Keeps(Staff,
                Refuse(), Lacks(openBtn0_ShowMagic), Sound("pvr_dianjimentanhuizhuchangjing", .9),
                Call(() => anim_backmain.Pose(0)), Play(anim_backmain, Close())),
            Touch(openBtn0_ShowMagic, Do(0)));
        Step(0, Sound("pvr_menmofangzhenqidong"), Hide(openBtn0_ShowMagic), Show(anim0_MagicIdle), Show(baseButtonClickNumber), Meanwhile(Play(aniWakes)));
        Step(CardRead, Finish(0, actions: 1));
        OnlyStaff(baseButtonClickNumber);
        Ring = Keys(baseButtonClickNumber, entered, ringOrder, clue: "Dovra_43_GameInfo2", sound: "pvr_fuwenfeiruzhenzhong")
            .Opens(anim1_FlyInMagic).EitherWay().Wrong("pvr_fuwendiancuofeihui").With(Staff).JudgeAfter(1).Quiet("pvr_fuwenpojie").WinAfter(.4);
        Win(Ring, Finish(0), UseUp(Staff), UseUp(OpenCard));
        Ring.Changed += FlyIn;
    }

    /// <summary>A sign that was just touched flies from the ring to its free place in the middle.</summary>
    void FlyIn()
    {
        foreach (var (sign, leaves) in anim1_FlyInMagic.Index())
        {
            if (!leaves.IsPlaying || leaves.Time > 0) continue;
            foreach (var picture in entered.Select(place => place.Children[sign]).Where(picture => picture.Visible))
            {
                picture.Position = picture.PositionAt(baseButtonClickNumber[sign].OnScreen);
                picture.MoveTo(picture.Home, FlightSeconds);
            }
        }
    }

    Keys Ring { get; set; } = null!;

    [HintMethod]
    Action? DoHit(int which) => Did(0) ? NextSign(Ring) : () => PointAt(openBtn0_ShowMagic, Staff);
}

sealed class Dovra_43_6 : StaffView         // the charger of the broom
{
    static readonly int[] pointOrder = [2, 5, 1, 3, 0, 4];  // clockwise from the top

    ClickButton[] btnMagicPoint; Anim anim1_MagicFlyInCircle, anim6_Broom_Slap; Anim[] magicCircleLightPoint;

    protected override void Init()
    {
        OnlyStaff(btnMagicPoint);
        var circle = Keys(btnMagicPoint, [], pointOrder, clue: "Dovra_43_GameInfo1", sound: "pvr_dianjiyuanquan")
            .Opens(magicCircleLightPoint).EitherWay().Wrong(anim6_Broom_Slap, "sneeze").With(Staff).JudgeAfter(1).Quiet("pvr_saozhouzhengque");
        Win(0, circle, Hide(btnMagicPoint), Play(anim1_MagicFlyInCircle, Close(), Do<Dovra_43>(BroomFlies)));
    }
}

sealed class Dovra_43_Tool_0 : StaffView    // the book: four signs lock it; its second page has a block and a hidden drawing
{
    const float LeafWay = 360;              // the drag distance that turns the leaf

    static readonly int[] staffSigns = [2, 0, 1, 3];        // from the top of the staff: 0 moon, 1 drop, 2 leaf, 3 flame

    public const int StaffFound = 20;

    ClickButton front, openBtn4SwitchPage, openBtn5_ShowTip, getMc0_Block; ClickButton[] openBtns; SceneObject mc0Block;
    Anim aniClasp, anim1_Error, anim3_OpenBook, leaf, anim6_ShowTip; Anim[] emeraldObj;
    bool isUpright;                         // the rising leaf has made its sound

    protected override void Init()
    {
        OnlyStaff(openBtns);
        Cover = Keys(openBtns, [], staffSigns, sound: "pvr_mozhangdianjimofashi")
            .Opens(emeraldObj).Wrong(anim1_Error, "ui.no").With(Staff).JudgeAfter(1).Quiet("pvr_mofangshizhengque");
        Win(0, Cover,
            Clue("Dovra_43_GameInfo1"), Finish(0), Do<Dovra_43>(BookRead), Hide(openBtns),
            Sound("book.open", .1), Play(anim3_OpenBook, Show(openBtn4SwitchPage)));
        // The closed book shows its four signs when the player opens its window, and again after a wrong attempt.
        Grown(If(() => !Did(0), Meanwhile(Replay(aniClasp))));
        Cover.Refused += () => Run([Meanwhile(Replay(aniClasp))]);
        On(front, If(() => !HasStaff, Refuse()), Sound("lock.click"), Replay(aniClasp));      // the staff is right, but belongs on the signs
        Step(StaffFound, Finish(0, actions: 1));    // the staff shows the signs
        LetTurn(openBtn4SwitchPage, () => true, tap: [Sound("pvr_PanShu"), Toggle(leaf)]);
        LetTurn(openBtn5_ShowTip, () => !HasStaff, tap: [Refuse(), Sound("ui.no")]);
        Unsaved(leaf, anim6_ShowTip, openBtn5_ShowTip, getMc0_Block);     // all of these are behind the leaf, and the book opens at its first page
        On(openBtn5_ShowTip, If(() => HasStaff, Touch(openBtn5_ShowTip, Do(2))));
        Step(2, Clue("Dovra_43_GameInfo0"), Finish(1), Hide(openBtn5_ShowTip), Sound("pvr_xianshishuzhongmofazhen"), Play(anim6_ShowTip));
        Pick(1, getMc0_Block, mc0Block, Block, Finish(2));
    }

    Keys Cover { get; set; } = null!;

    /// <summary>Lets the player drag the leaf from this button. When let go, the leaf falls to the nearer side.</summary>
    void LetTurn(ClickButton from, Func<bool> may, Effect[] tap)
    {
        from.clickSnd = "none";
        Touch hand = null!;
        hand = new(from, may, pull: () =>
        {
            if (hand.IsTap) return;
            Lift(leaf.Time - hand.Pulled.X / LeafWay);
            hand.Renew();
        }, drop: () => leaf.Play(speed: leaf.Time < .5f ? -2 : 2), tap: () => Run(tap));
    }

    void Lift(float to)
    {
        leaf.Pose(Math.Clamp(to, 0, 1));
        bool wasUpright = isUpright;
        isUpright = MathF.Abs(leaf.Time - .5f) < (wasUpright ? .17f : .11f);    // the limits differ, so that an unsteady hand plays the sound only once
        if (isUpright && !wasUpright) Run([Sound("pvr_PanShu")]);
    }

    /// <summary>For hints: points at the next sign of the cover, at the leaf, or at the block. For the hidden drawing, shows it directly.</summary>
    [HintMethod]
    Action? DoHit(int which) =>
        which == 1 ? NextSign(Cover)
        : leaf.Time < 1 ? () => PointAt(openBtn4SwitchPage)
        : which == 2 ? () => Run([Do(2)])
        : () => PointAt(getMc0_Block);
}

sealed class Dovra_43_Tool_1 : RoomPart     // the folded card
{
    ClickButton openBtn0_OpenTipCard; SceneObject openCard; Anim anim0;

    protected override void Init() =>
        Press(0, openBtn0_OpenTipCard,
            UseUp(Card), Clue("Dovra_43_GameInfo2"), Do<Dovra_43_5>(CardRead), Sound("paper.put", .2, .8), Play(anim0, Take(OpenCard, openCard), Close()));
}
