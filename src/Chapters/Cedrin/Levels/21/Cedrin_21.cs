// Level 21: it has been autumn for a year. When the player mends Winter's snow globe and winds it up, it snows.
// The snow makes worn signs visible, and these lead to the key of his gate.

using static Cedrin_21;
using static Cedrin_21_0;

sealed class Cedrin_21 : RoomPart           // a clearing in the mountains: Winter sleeps in front of his own gate
{
    public const int Card = 0, Fir = 1, SmallKey = 2, GateKey = 3, Stones = 4, WindingKey = 6, Globe = 7;
    public static readonly ItemPiece OtherStone = new(Stones, 2);

    static readonly ToolItem[] Items = Table(
        Row(Card, info: "item0Show"), Row(Fir), Row(SmallKey), Row(GateKey), Row(Stones, pieces: 2),
        Row(Stones, pieces: 2), Row(WindingKey), Row(Globe, window: "tool_0"));

    Anim animator; NextButton next;

    protected override void Init()
    {
        Loop("wind.loop", volume: .45);
        // The player needn't watch how Winter gets up, because the gate is open by then.
        Solved(6, Goto[6], Sound("pvr_jushiyidong", .3), Sound("winter.wakes", 2.4), Meanwhile(Play(animator, Show(next))));
    }
}

sealed class Cedrin_21_0 : RoomPart         // the stone table: worn signs under leaves, and a bough above them
{
    public const int SnowFell = 3;
    const int TapsToFall = 3;

    ClickButton OpenBtn0, OpenBtn1, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0, anim1, anim3, aniShake;
    int taps;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("leaves"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, Stones);
        Step(SnowFell, Enable(OpenBtn1));          // now there is snow on the bough
        On(OpenBtn1, Call(() => taps++), If(() => taps < TapsToFall, Sound("bough.sheds"), Replay(aniShake)).Else(Do(2)));
        Step(2, Hide(OpenBtn1), Sound("bough.sheds"), Play(anim1, If(() => !StarIsTaken(), Enable(star))));

        // The flakes settle in the worn signs of the table.
        Grown(If(() => CheckGameInfo("Cedrin_21_GameInfo0"), Do(4)));
        Step(4, Forget("Cedrin_21_GameInfo0"), Clue("Cedrin_21_GameInfo1"), Finish(2), Sound("snow.settles"), Meanwhile(Play(anim3)));
    }
}

sealed class Cedrin_21_1 : RoomPart         // Winter's coat on a birch, with an empty snow globe and a card
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Globe);
        Pick(1, GetMc1, Mc1, Card);
    }
}

sealed class Cedrin_21_2 : RoomPart         // the stone chest: five animals on its lid
{
    // The place of each animal, counted from the sledge: bear, stag, hare, fox, hedgehog.
    public static readonly int[] inTeam = [0, 1, 2, 3, 4];
    public static readonly int[] atFirst = [3, 0, 2, 1, 4];

    ClickButton[] bullet; ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Win(1, Swap(bullet, atFirst, inTeam, clue: "Cedrin_21_GameInfo2", sound: "tnf_shizhujiaohuan", seconds: .2).Quiet(),
            Sound("sarn_openBoxSnd"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, SmallKey);
    }
}

sealed class Cedrin_21_3 : RoomPart         // Winter's sledge: the team is painted on its side, and its box is locked
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0, mc2; Anim anim0, aniLeaves, aniLocked;

    protected override void Init()
    {
        Shown(Clue("Cedrin_21_GameInfo2"));
        Unveil(2, aniLeaves, "leaves");
        Use(0, OpenBtn0, SmallKey, Sound("key.turn", .3), Sound("box.open", 1), Play(anim0, Enable(GetMc0))).Else(Sound("wood.tap"), Replay(aniLocked));
        Pick(1, GetMc0, mc0, OtherStone, Take(Fir, mc2), Hide(mc2));
    }
}

sealed class Cedrin_21_4 : RoomPart         // the year wheel on its round stone
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(0, Goto[0], Sound("stone.slide"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, WindingKey);
    }
}

sealed class Cedrin_21_4_0 : RoomPart       // the wheel from above: one branch through the year, from bud to bare twig
{
    ClickButton OpenBtn0; SceneObject[] missing; Anim anim0, aniLack; RotationExchangeGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, OpenBtn0, Stones, Sound("stone.press", .5), Sound("stone.press", 1), Play(anim0, Hide(anim0), Show(missing), Ready(game)))
            .Else(Sound("stone.tap"), Replay(aniLack));
        Host(1, game, Sound("shine"));
    }
}

sealed class Cedrin_21_5 : RoomPart         // the slab: four signs like those on the table
{
    public static readonly int[] inSnow = [6, 3, 5, 8];

    ClickButton[] clickPassword; ClickButton GetMc0; SceneObject mc0; Anim games;

    protected override void Init()
    {
        Win(0, Wheels(clickPassword, inSnow, clue: "Cedrin_21_GameInfo1", sound: "stone.tap"),
            UseUp(Card), Sound("tnf_xiahuashiban"), Play(games, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, GateKey);
    }
}

sealed class Cedrin_21_6 : RoomPart         // the gate, with a snowflake for a keyhole
{
    ClickButton OpenBtn0; Anim anim0, aniLocked;

    protected override void Init() =>
        Use(0, OpenBtn0, GateKey, Sound("key.turn", .7), Sound("ice.crack", 1.3), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLocked));
}

sealed class Cedrin_21_tool_0 : RoomPart    // the snow globe: it needs a fir tree in its glass and a key for its clockwork
{
    ClickButton OpenBtn0, OpenBtn1; Anim anim0, anim1, aniLack, aniStill;

    protected override void Init()
    {
        Use(0, OpenBtn0, Fir, Sound("glass.clink", .3), Sound("glass.clink", 1.3), Play(anim0, Enable(OpenBtn1)))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniLack));
        Use(1, OpenBtn1, WindingKey,
            UseUp(Globe), Clue("Cedrin_21_GameInfo0"), Do<Cedrin_21_0>(SnowFell), Sound("globe.winds", .4), Sound("globe.snows", 2), Play(anim1, Close()))
            .Else(Refuse(), Sound("glass.tap"), Replay(aniStill));
    }
}
