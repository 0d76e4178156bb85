// Level 22: the walrus ferryman lets nobody through the water gate without his compass, his trident and three coins for the fare.

using System.Numerics;
using static Elmaq_22;

sealed class Elmaq_22 : RoomPart
{
    public const int Coin = 0, Compass = 3, Cannonball = 4, Trident = 5, Boat = 6, Slider = 8, Shark = 11, Eyes = 12;
    public static readonly ItemPiece SecondCoin = new(Coin, 2), ThirdCoin = new(Coin, 3), YellowBoat = new(Boat, 2);
    public static readonly ItemPiece SecondSlider = new(Slider, 2), ThirdSlider = new(Slider, 3);

    static readonly ToolItem[] Items = Table(
        Row(Coin, pieces: 3), Row(Coin, pieces: 3), Row(Coin, pieces: 3), Row(Compass), Row(Cannonball), Row(Trident),
        Row(Boat, pieces: 2), Row(Boat, pieces: 2), Row(Slider, pieces: 3), Row(Slider, pieces: 3), Row(Slider, pieces: 3), Row(Shark), Row(Eyes));

    ClickButton openBtn0; NextButton next; SceneObject[] daojuRender, worn; Anim duihuakuangAnim, renwuyizouAnim, menkaiAnim;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        // A bubble shows everything that is still missing.
        Effect[] wants = [Set(Gather), Sound("walrus"), Sound("kdb_22_duihuakuang", .3), Replay(duihuakuangAnim)];
        Effect[] goes =
        [
            Sound("walrus.glad"), Sound("kdb_22_renwuyizou", .5, 1.3),
            Play(renwuyizouAnim, Sound("chain"), Sound("gate.open", .4), Meanwhile(Play(menkaiAnim, Show(next)))),
        ];
        foreach (var (i, thing) in new[] { Compass, Trident, Coin }.Index())
            Use(12 + i, openBtn0, thing, Hide(daojuRender[i]), Show(worn[i]), If(() => Did(12, 13, 14), goes).Else(wants)).Else([Refuse(), .. wants]);
    }

    // Closes the gaps in the bubble where the player has already handed something over.
    void Gather()
    {
        var missing = daojuRender.Where((_, i) => !Did(12 + i)).ToArray();
        foreach (var (k, thing) in missing.Index()) thing.Position = new((k - (missing.Length - 1) / 2f) * 112, 0);
    }
}

sealed class Elmaq_22_0 : RoomPart      // four lanterns in front of banded posts; the sail is hauled up when the player first comes near
{
    Anim aniSail;
    GetStarsButtonV2 star;              // in the furled sail

    protected override void Init()
    {
        Shown(Clue("Elmaq_22_GameInfo0"));
        Unveil(1, aniSail, "curtain");
    }
}

sealed class Elmaq_22_1 : RoomPart      // the rope-maker's table, with a bowl, and a rail with rope around four of its pins
{
    ClickButton openBrn0, getMc0; SceneObject huakuai; Anim fanwanAnim;

    protected override void Init()
    {
        Shown(Clue("Elmaq_22_GameInfo1"));
        Press(0, openBrn0, Sound("kdb_22_fankaimuwan"), Sound("wood.drop", .9), Play(fanwanAnim, Show(getMc0)));
        Pick(1, getMc0, huakuai, Slider);
    }
}

sealed class Elmaq_22_2 : RoomPart      // the sailor's cabinet
{
    ClickButton openBtn0, getMc0; SceneObject huakuai_1; Anim choutikaiAnim, aniStuck;

    protected override void Init()
    {
        Use(2, openBtn0, Shark, Sound("piece.put", .7), Sound("drawer.open", 1.2), Play(choutikaiAnim, Show(getMc0)))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(3, getMc0, huakuai_1, ThirdSlider);
    }
}

sealed class Elmaq_22_2_0 : RoomPart    // the cabinet's round lid: press the pins that the rope on the table runs around, in order
{
    static readonly int[] winPassword = [3, 0, 5, 2];

    ClickButton[] clickBtns; ClickButton getMc0; SceneObject jinbi, huakuai; Anim yuankaiAnim;

    protected override void Init()
    {
        Win(0, Keys(clickBtns, [], winPassword, clue: "Elmaq_22_GameInfo1", sound: "kdb_22_shoubingsuo").EitherWay().Sink(34).Wrong("kdb_22_shoubingsheng"),
            Sound("kdb_22_dakai"), Play(yuankaiAnim, Show(getMc0)));
        Pick(1, getMc0, jinbi, Coin, Take(SecondSlider, huakuai), Hide(huakuai));
    }
}

sealed class Elmaq_22_3 : RoomPart      // the captain's box, with a cannonball on its lid
{
    ClickButton getMc0, getMc1; SceneObject tieqiu, luopan; Anim xiangzikaiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, tieqiu, Cannonball);
        Solved(1, Goto[0], Sound("kdb_22_xiangzikai"), Play(xiangzikaiAnim, Show(getMc1)));
        Pick(2, getMc1, luopan, Compass);
    }
}

sealed class Elmaq_22_3_0 : RoomPart    // the front of the box: four little lanterns on banded posts. Each must hang at the same band as behind the sail
{
    // The bands behind the sail, from the foot up, are in a different order, so height alone isn't the answer.
    static readonly int[] sailBands = [2, 3, 0, 1];
    static readonly int[] inputIndex = [3, 2, 1, 0], winIndex = [0, 2, 3, 1];       // counted from the foot of each post
    const float offset = 58;           // the distance between two bands

    ClickButton openBtn0; ClickButton[] clickBtn, posts; SceneObject[] huakuai; Anim huakuaiAnim; Anim[] aniEmpty;

    protected override void Init()
    {
        Use(0, openBtn0, Slider, Hide(aniEmpty), Sound("piece.put", .5, .8, 1.1), Play(huakuaiAnim, Hide(huakuaiAnim), Show(huakuai)))
            .Else(Sound("iron.knock"), Replay(aniEmpty[0]), Replay(aniEmpty[1]), Replay(aniEmpty[2]));      // no lantern moves while three are missing
        var lamps = Sliders(clickBtn, positions: 4, winIndex, inputIndex, clue: "Elmaq_22_GameInfo0", sound: "piece.slide")
            .Rise(offset).Along(posts)
            .Look((lamp, height) => clickBtn[lamp].Position = clickBtn[lamp].Home + new Vector2(0, inputIndex[lamp] * offset - height)).Quiet();
        Win(lamps);
    }
}

sealed class Elmaq_22_4 : RoomPart      // a boat in a bottle, which only the cannonball breaks
{
    ClickButton openBtn0, getMc0; SceneObject fanchuan; Anim zakaiAnim, aniClink;

    protected override void Init()
    {
        Use(0, openBtn0, Cannonball, Sound("whoosh"), Sound("glass.break", .55), Sound("iron.knock", .7), Play(zakaiAnim, Show(getMc0)))
            .Else(Sound("glass.clink"), Replay(aniClink));
        Pick(1, getMc0, fanchuan, Boat);
    }
}

sealed class Elmaq_22_5 : RoomPart      // the carved pike, which is blind
{
    ClickButton openBtn0, getMc0; SceneObject jinbi, sanchaji; Anim fangyanjingAnim, aniSleep;

    protected override void Init()
    {
        Use(0, openBtn0, Eyes, Sound("glass.clink", .5, .8), Sound("wood.creak", 1.4), Play(fangyanjingAnim, Show(getMc0)))
            .Else(Sound("snore"), Replay(aniSleep));
        Pick(1, getMc0, jinbi, ThirdCoin, Take(Trident, sanchaji), Hide(sanchaji));
    }
}

sealed class Elmaq_22_6 : RoomPart      // a sea boot full of coins, with a yellow boat on top
{
    static readonly Vector2 fallen = new(-500, 500);       // where the boat lands if the player hasn't taken it yet

    ClickButton openBtn0, getMc0, getMc1; SceneObject xiaochuan, jinbi; Anim daojinbiAnim;

    protected override void Init()
    {
        Pick(0, getMc0, xiaochuan, YellowBoat);
        Press(1, openBtn0,
            Set(() => getMc0.Position = getMc0.Home + fallen), Sound("cloth"), Sound("coins", .6), Sound("coin", 1.5), Play(daojinbiAnim, Show(getMc1)));
        Pick(2, getMc1, jinbi, SecondCoin);
    }
}

sealed class Elmaq_22_7 : RoomPart      // the washtub: each of four toy boats must go to its own flag
{
    DragBoatGame_22 game; ClickButton openBtn0, getMc0; SceneObject yanjing, fudiao, hongchuan, huangchuan; Anim xiachengAnim; Anim[] aniMooring;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Once };
        Use(0, openBtn0, Boat, Sound("water.drop"), Show(hongchuan, huangchuan), Hide(aniMooring), Ready(game))
            .Else(Sound("water.drop"), Replay(aniMooring[0]), Replay(aniMooring[1]));    // shows the two empty moorings
        Host(1, game, Sound("water.pour"), Play(xiachengAnim, Show(getMc0)));
        Pick(2, getMc0, yanjing, Eyes, Take(Shark, fudiao), Hide(fudiao));
    }
}
