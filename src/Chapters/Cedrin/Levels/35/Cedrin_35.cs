// Level 35: something huge laughs in a sealed jar. A seal opens its eyes, the eyes open its mouth, and four beasts open its lid.
// Out comes a genie as small as a thumb, who has the key.

using static Cedrin_35;

sealed class Cedrin_35 : RoomPart           // an amethyst cave full of old treasure, with the jar in the middle
{
    public const int Wax = 0, Clasp = 1, Seal = 4, Rubbing = 6, Book = 7, OpenBook = 8, Key = 9;
    public const int CushionEmptied = 8;
    public static readonly ItemPiece SecondClasp = new(Clasp, 2), ThirdClasp = new(Clasp, 3), OtherSeal = new(Seal, 2);

    static readonly ToolItem[] Items = Table(
        Row(Wax), Row(Clasp, pieces: 3), Row(Clasp, pieces: 3), Row(Clasp, pieces: 3), Row(Seal, pieces: 2), Row(Seal, pieces: 2),
        Row(Rubbing, info: "item6Show"), Row(Book, window: "tool_0"), Row(OpenBook, window: "tool_0"), Row(Key));

    public static readonly int[] leftEye = [5, 2], rightEye = [7, 3];               // the long and the short lash of each eye, in eighths of a turn
    public static readonly int[] halvesOnLid = [5, 2, 0, 7, 6, 3, 1, 4];            // 0 cock, 1 lion, 2 goat, 3 elephant; 4 fish, 5 snail, 6 feathers, 7 hare

    ClickButton getMc0, openBtn0, giggle, fallen; SceneObject genie, mc0; Anim anim1, anim2, aniLocked; NextButton next0;

    protected override void Init()
    {
        Solved(5, Goto[4],
            Sound("jar.shakes"), Sound("stoneDragShort", 1.2), Sound("stone.drop", 2.1), Sound("genie.looms", 2.5), Sound("genie.pops", 5.2),
            Play(anim1, Show(genie, getMc0, fallen)));
        Pick(6, getMc0, mc0, Key, Sound("laugh.child", .3), Show(giggle));
        Use(7, openBtn0, Key, UseUp(OpenBook), Sound("lock.open"), Sound("stone.door", .8), Play(anim2, Show(next0)))
            .Else(Sound("stone.tap"), Replay(aniLocked));
        Step(CushionEmptied, Hide(Goto[2]));
    }
}

sealed class Cedrin_35_0 : RoomPart         // a brass peacock who bows, in a nest of gold straw
{
    ClickButton openBtn0, openBtn1, getMc0, getMc1, getMc2; SceneObject game0, game1, game2; Anim anim1, anim2, anim3; GetStarsButtonV2 star;

    protected override void Init()
    {
        Press(0, openBtn0, Sound("sarn_shanzikai"), Play(anim1, Show(getMc0, getMc1, openBtn1)));
        Pick(1, getMc0, game0, Wax);
        Pick(2, getMc1, game1, Clasp);
        Press(3, openBtn1, Sound("cedrin_35_kulou2"), Play(anim2, Enable(Goto[0])));
        Solved(4, Goto[0], Sound("box.open"), Play(anim3, Show(getMc2)));
        Pick(5, getMc2, game2, Seal);
    }
}

sealed class Cedrin_35_0_0 : RoomPart       // the ten eyes of the peacock's tail, and a moth
{
    OnClickMagic game;

    protected override void Init()
    {
        game = new(this);
        Host(game);
    }
}

sealed class Cedrin_35_1 : RoomPart         // the bowl of fire, which melts the wax and shows what is inside
{
    ClickButton openBtn0, getMc0; SceneObject game0, game2; Anim anim1, aniFlare;

    protected override void Init()
    {
        Loop("cedrin_35_huo", volume: .5f);
        Use(0, openBtn0, Wax, Sound("fire.light"), Sound("water.drop", 1.2, 1.7), Play(anim1, Take(OtherSeal, game2), Hide(game2)))
            .Else(Sound("fire.light"), Replay(aniFlare));
        Pick(1, getMc0, game0, SecondClasp);
    }
}

sealed class Cedrin_35_2 : RoomPart         // the cushion: a spell book, and a rubbing of a face
{
    ClickButton getMc0, getMc1; SceneObject game0, game1;

    protected override void Init()
    {
        var empties = If(() => Did(0, 1), Do<Cedrin_35>(CushionEmptied));
        Pick(0, getMc0, game0, Book, empties);
        Pick(1, getMc1, game1, Rubbing, Clue("Cedrin_35_GameInfo0"), empties);
    }
}

sealed class Cedrin_35_3 : RoomPart         // the face of the jar: a seal belongs on its brow, and its eyes are shut
{
    ClickButton openBtn0, getMc0, empty; SceneObject game3; Anim anim0, anim1, aniTickle, aniNose;

    protected override void Init()
    {
        Effect[] laughs = [If(() => Did(1, 2), UseUp(Rubbing), Sound("gameWin"), Sound("cedrin_35_eMo_xiao", .5), Play(anim1, Show(getMc0)))];

        Use(0, openBtn0, Seal, Sound("stone.press"), Sound("stone.slide", .8), Play(anim0, Enable(Goto[0], Goto[1])))
            .Else(Sound("cedrin_35_eMo_xiao"), Replay(aniTickle));
        Solved(1, Goto[0], laughs);
        Solved(2, Goto[1], laughs);
        Pick(3, getMc0, game3, ThirdClasp);
        Answers(empty, aniNose, "clay.put");        // nobody is left in the jar to laugh
    }
}

abstract class JarEye(int[] lashes) : RoomPart      // a long and a short lash, with eight marks around them
{
    ClickButton diBtn; ClickButton[] clickBtn, rotateBtn, otherBtn; SceneObject[] rotateObj, connectObj; Anim[] near;

    protected override void Init()
    {
        var lash = OneAtATime(near, now =>
        {
            diBtn.Visible = now >= 0;
            rotateBtn.Only(now);
        }, isNear: true);
        foreach (var (i, button) in clickBtn.Index()) On(button, Sound("whoosh"), lash.Bring(i));
        foreach (var (i, button) in otherBtn.Index()) On(button, Sound("whoosh"), lash.Bring(1 - i));
        On(diBtn, lash.PutBack());

        Win(0, Dials(rotateBtn, positions: 8, lashes, start: [0, 4], clue: "Cedrin_35_GameInfo0", sound: "sarn_chilun0")
            .Look(Turn).PointsToTap().Reach(dial => lash.Now < 0 ? [clickBtn[dial]] : [diBtn, clickBtn[dial]]).Quiet(),
            Disable(clickBtn), Sound("cedrin_35_eMo_hou", .2), lash.PutBack());

        void Turn(int dial, float angle)
        {
            rotateObj[dial].Rotation = connectObj[dial].Rotation = otherBtn[1 - dial].Rotation = angle;
            float apart = MathF.IEEERemainder(connectObj[0].Rotation - connectObj[1].Rotation, 360);
            otherBtn[0].CanClick = MathF.Abs(apart) > 1; // the long lash may cover the short one
        }
    }
}

sealed class Cedrin_35_3_0() : JarEye(leftEye);

sealed class Cedrin_35_3_1() : JarEye(rightEye);

sealed class Cedrin_35_4 : RoomPart         // the lid: eight stones, and a rest where the player can put the open book
{
    ClickButton rest; Anim aniBook; BoneshapePassWord game;

    protected override void Init()
    {
        game = new(this, halvesOnLid) { ToldBy = "Cedrin_35_GameInfo1", Asks = Asks.Never };
        Use(0, rest, OpenBook, Sound("paper.put", .4), Meanwhile(Play(aniBook, Enable(Goto[0]))));
        Host(1, game);
    }
}

sealed class Cedrin_35_4_0 : _Template_EmptyRoom;     // the open book on the rim of the jar

sealed class Cedrin_35_tool_0 : RoomPart    // the book: a clasp opens it, then the player can turn its pages
{
    ClickButton openBtn0, openBtn1, openBtn2; SceneObject pages, bookInHand; Anim anim0, anim1, anim2, aniGap;

    protected override void Init()
    {
        Use(0, openBtn0, Clasp,
            UseUp(Book), Clue("Cedrin_35_GameInfo1"), Sound("lock.open"), Sound("book.open", 1), Play(anim0, Take(OpenBook, bookInHand), Show(pages)))
            .Else(Sound("book.close"), Replay(aniGap));
        LeafThrough(openBtn2, openBtn1, [anim1, anim2], "cedrin_35_fanshu");
    }
}
