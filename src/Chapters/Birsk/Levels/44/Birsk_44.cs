// Level 44: a snowman knocks at a frozen door.
// His letter opens the egg cupboard, the player bakes a cake with a sugar snowflake in it, and the snowflake melts the frost.

using static Birsk_44;

sealed class Birsk_44 : RoomPart            // a bakehouse in the snow
{
    public const int Jar = 0, Whisk = 1, Stick = 2, Cup = 3, Snowflake = 4, Egg = 5, Mould = 6, Letter = 7, Card = 8;

    static readonly ToolItem[] Items = Table(
        Row(Jar), Row(Whisk), Row(Stick), Row(Cup), Row(Snowflake), Row(Egg), Row(Mould), Row(Letter, window: "tool_0"), Row(Card, info: "item8Show"));

    public static readonly int[] answerPassword = [4, 3, 1, 5];     // the number of paper snowflakes of each kind on the card
    public static readonly int[] cupTurns = [3, 1, 2, 3];           // the quarter turns of each cup that complete the twig

    public const int FrostMelted = 17, LetterTaken = 18;

    Anim aniMelt; NextButton next0;

    protected override void Init()
    {
        var knocking = Loop("pvr_qiaomen", volume: .5);
        Step(FrostMelted, Hide(Goto[6]), Sound("ice.rings"), Sound("pvr_men", 1), Play(aniMelt, Show(next0)));
        Step(LetterTaken, Volume(knocking, 0));
    }
}

sealed class Birsk_44_0 : RoomPart          // the egg cupboard
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("pvr_dakaishugui"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Egg);
    }
}

sealed class Birsk_44_0_0 : RoomPart        // the number keys of the cupboard
{
    ClickButton[] numberClickButton; SceneObject[] shows;

    protected override void Init() =>
        Win(Keys(numberClickButton, shows, answerPassword, clue: "Birsk_44_GameInfo0", sound: "pvr_anjiansheng").Quiet("pvr_shuruzhengque"), UseUp(Card));
}

sealed class Birsk_44_1 : RoomPart          // a bench with a jar and a stick
{
    ClickButton GetMc0; SceneObject mc0, mc1;

    protected override void Init() => Pick(0, GetMc0, mc1, Jar, Take(Stick, mc0), Hide(mc0));
}

sealed class Birsk_44_2 : RoomPart          // a cup under a glass bell, which is stuck
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, Stick, Sound("glass.lifts", .7), Play(anim0, Enable(GetMc0))).Else(Sound("glass.sticks"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Cup);
    }
}

sealed class Birsk_44_3 : RoomPart          // the lacquer chest
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Whisk);
    }
}

sealed class Birsk_44_3_0 : RoomPart        // four cups on the lid of the chest
{
    ClickButton OpenBtn0; ClickButton[] cups; Anim aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Cup, Sound("piece.put"), Show(cups[3]), Enable(cups)).Else(Sound("wood.tap"), Replay(aniLack));
        Win(1, Dials(cups, positions: 4, cupTurns, sound: "pvr_suokouxuanzhuan"));
    }
}

sealed class Birsk_44_4 : RoomPart          // the baking table
{
    ClickButton OpenBtn0, OpenBtn1, OpenBtn2, OpenBtn3, OpenBtn4, OpenBtn5, OpenBtn10, GetMc0;
    SceneObject jar, mold; SceneObject[] glows; Anim[] anims; Anim aniLack;

    protected override void Init()
    {
        On(OpenBtn10, Read("tishizhida"));
        Use(0, OpenBtn0, Jar, Sound("piece.put"), Show(jar), Only(glows, 1), Show(OpenBtn1)).Else(Sound("wood.tap"), Replay(aniLack));
        Press(1, OpenBtn1, Sound("flour.pours", .5), Only(glows, 2), Play(anims[0], Show(OpenBtn2)));
        Use(2, OpenBtn2, Egg, Sound("egg.cracks", .6), Only(glows, 3), Play(anims[1], Show(OpenBtn3))).Else(Sound("glass.sticks"), Replay(aniLack));
        Use(3, OpenBtn3, Whisk, Sound("whisk.beats", .3), Only(glows, 4), Play(anims[2], Show(OpenBtn4))).Else(Sound("glass.sticks"), Replay(aniLack));
        Press(4, OpenBtn4, Sound("batter.drops", .7), Only(glows, 5), Play(anims[3], Show(OpenBtn5)));
        Press(5, OpenBtn5, Sound("batter.pours", 1.6), Only(glows, -1), Play(anims[4], Hide(jar), Enable(GetMc0)));
        Pick(6, GetMc0, mold, Mould);
    }
}

sealed class Birsk_44_5 : RoomPart          // the oven
{
    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0, mold, mold2; GetStarsButtonV2 star; Anim anim0, anim1, aniLack, aniFeast;

    protected override void Init()
    {
        var feast = Meanwhile(Sound("mouse.rubs", .6), Play(aniFeast, Hide(mold2)));      // the mouse fetches the cake once snowflake and star are out of it
        Use(0, OpenBtn0, Mould, Sound("stone.slide"), Show(mold), Play(anim0, Show(OpenBtn1))).Else(Sound("fire.spits"), Replay(aniLack));
        Press(1, OpenBtn1,
            Hide(mold), Show(mold2), Sound("cake.crumbs"), Sound("shine", 1.2), Play(anim1, Enable(GetMc0), If(() => !StarIsTaken(), Enable(star))));
        Pick(2, GetMc0, mc0, Snowflake, If(StarIsTaken, feast));
        On(star, If(() => Did(2), feast));
    }
}

sealed class Birsk_44_6 : RoomPart          // the frozen door
{
    ClickButton GetMc0; SceneObject mc0; Anim aniLetter;

    protected override void Init()
    {
        Grown(If(() => !Did(2), Replay(aniLetter)));
        Pick(2, GetMc0, mc0, Letter, Sound("pvr_shengdankuaile"), Do<Birsk_44>(LetterTaken));
    }
}

sealed class Birsk_44_6_0 : RoomPart        // the frost on the door's pane
{
    MoveSnowflakeToGroove game; ClickButton openBtn0, btns0; Anim aniPut, aniLack;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Snowflake, Sound("ice.rings"), Play(aniPut), Show(btns0), Ready(game)).Else(Sound("ice.rings"), Replay(aniLack));
        Host(1, game, Open<Birsk_44>(), Do<Birsk_44>(FrostMelted));
    }
}

sealed class Birsk_44_tool_0 : RoomPart     // the snowman's letter
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc1; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("pvr_dakaixinfeng"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc1, Card, AtSight(Clue("Birsk_44_GameInfo0")), UseUp(Letter), After(1, Close()));
    }
}
