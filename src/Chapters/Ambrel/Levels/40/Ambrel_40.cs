// Level 40: no circus show without a crash. The tin monkey gets his cymbals, and their crash brings down the swing.
// The player puts masks and acrobats in order, and the acrobats jump through the skin of the drum.

using static Ambrel_40;

sealed class Ambrel_40 : RoomPart           // the circus ring: a monkey on a drum claps his empty hands
{
    public const int WindingKey = 0, Mask = 1, Fish = 2, Acrobats = 3, Cymbals = 5;
    public static readonly ItemPiece LastAcrobat = new(Acrobats, 2);

    // Both cymbals share a row.
    static readonly ToolItem[] Items = Table(
        Row(WindingKey), Row(Mask), Row(Fish), Row(Acrobats, pieces: 2), Row(Acrobats, pieces: 2), Row(Cymbals, pieces: 2, given: 2));

    ClickButton OpenBtn0; Anim an0, aniCrash, aniBurst; NextButton next;

    protected override void Init()
    {
        Loop("crowd.loop", volume: .45);
        Use(13, OpenBtn0, Cymbals, Sound("sarn_iloveit", 1.5), Sound("cymbal", .4, .8, 1.2), Clue("Ambrel_40_GameInfo1"), Play(aniCrash, Open<Ambrel_40_6>()))
            .Else(Refuse(), Sound("silent.clap"), Replay(an0));
        Solved(8, Goto[8],
            Sound("drum.roll"), Sound("skin.bursts", .7), Sound("cymbal", .7, 1.8, 2.6), Sound("openDoorSnd", 1), Meanwhile(Play(aniBurst, Show(next))));
    }
}

sealed class Ambrel_40_0 : RoomPart         // a toy cannon that has run down
{
    ClickButton openBtn0, openBtn1; SceneObject res0; Anim ani0, aniHole;

    protected override void Init()
    {
        Use(0, openBtn0, WindingKey, Sound("toy.winds", .2), Sound("pop.gun", 1.4), Play(ani0, Show(openBtn1)))
            .Else(Refuse(), Sound("wheel.squeaks"), Replay(aniHole));
        Pick(1, openBtn1, res0, Acrobats);
    }
}

sealed class Ambrel_40_1 : RoomPart         // a heap of straw
{
    ClickButton getMc0; SceneObject mc0;

    protected override void Init() => Pick(0, getMc0, mc0, Cymbals);
}

sealed class Ambrel_40_2 : RoomPart         // the circus book, which shows who carries what. After the last page comes the first
{
    const double TurnSeconds = .5;

    SceneObject[] book; ClickButton btnNext, btnLast;
    int index;
    readonly bool[] isBook = [true, false, false];      // the pages that the player has seen

    protected override void Init()
    {
        Start(Hide(book[1..]));
        On(btnNext, Call(() => Turn(-1)), If(() => !isBook.Contains(false), Clue("Ambrel_40_GameInfo0"), Finish(0)));
        On(btnLast, Call(() => Turn(1)), If(() => !isBook.Contains(false), Clue("Ambrel_40_GameInfo0"), Finish(0)));
        Unsaved(book);
    }

    void Turn(int way)
    {
        int left = index;
        index = (index + way + book.Length) % book.Length;
        isBook[index] = true;
        Run([Sound("page"), Fade(book[left], book[index], TurnSeconds)]);
    }
}

sealed class Ambrel_40_3 : RoomPart         // the snack box
{
    ClickButton getMc0, lid, stuck; SceneObject fish; Anim boxTop, aniStuck;

    protected override void Init()
    {
        On(lid, Finish(0), Hide(lid), Sound("door.stuck"), Replay(aniStuck));
        Shown(If(() => Finished(0), Hide(lid)));        // once the player has tried the lid, hints lead to its lock
        Unsaved(lid);
        Solved(0, Goto[0], Hide(lid, stuck), Finish(0), Sound("sarn_openBoxSnd"), Play(boxTop, Show(getMc0)));
        Pick(1, getMc0, fish, Fish, Finish(1));
    }
}

sealed class Ambrel_40_3_0 : RoomPart       // the wheels of the snack box: what lion, bear, horse and goose carry
{
    static readonly int[] yesNum = [7, 2, 6, 3];

    ClickButton[] btnArr;

    protected override void Init() => Win(Wheels(btnArr, yesNum, clue: "Ambrel_40_GameInfo0", sound: "lock.wheel").Quiet());
}

sealed class Ambrel_40_5 : RoomPart         // the seal, who sits on two things that the player needs and balances a ball that isn't there
{
    ClickButton openBtn0, openBtn1, openBtn2; SceneObject res0, res1; Anim an0, aniBall;

    protected override void Init()
    {
        Use(0, openBtn0, Fish, Sound("whoosh", .1), Sound("seal.barks", .9), Sound("jump", 1), Play(an0, Show(openBtn1, openBtn2)))
            .Else(Refuse(), Sound("tin.ball"), Replay(aniBall));
        Pick(1, openBtn1, res0, WindingKey);
        Pick(2, openBtn2, res1, Cymbals);
    }
}

sealed class Ambrel_40_6 : RoomPart         // the swing, out of reach until the monkey's crash
{
    ClickButton getMc0, high; SceneObject mask; Anim aniHigh;

    protected override void Init()
    {
        On(high, CantDo(), Replay(aniHigh));
        Pick(0, getMc0, mask, Mask);
    }
}

sealed class Ambrel_40_7 : RoomPart         // four costumes, with somebody behind them
{
    public const int bare = 1;                          // the costume without a mask

    ClickButton openBtn0, openBtn1; ClickButton[] maskArr; SceneObject res0; Anim ani0, aniLack; MoveSkull game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Mask, Sound("piece.put"), Show(maskArr[3]), Ready(game)).Else(Sound("cloth"), Replay(aniLack));
        Host(1, game, Sound("cloth"), Sound("tin.steps", .3), Play(ani0, Show(openBtn1)));
        Pick(2, openBtn1, res0, LastAcrobat);
    }
}

sealed class Ambrel_40_8 : RoomPart         // seven tin acrobats on a wire, who show one somersault
{
    ClickButton openBtn0, tipBtn, tipImg; ClickButton[] skullArr; Anim aniLack; TurnSkull game;

    protected override void Init()
    {
        game = new(this) { MovesBeforeReady = true };
        Use(0, openBtn0, Acrobats, Sound("piece.snap", 0, .3), Show(skullArr[0], skullArr[6]), Ready(game)).Else(Sound("tin.turns"), Replay(aniLack));
        RuleCard(tipBtn, tipImg);
        Host(game);
    }
}
