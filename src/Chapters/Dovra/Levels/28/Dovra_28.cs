// Level 28: the decorators forgot the door. A lamp, a brush and a paint machine draw it line by line, and then it opens.

using System.Numerics;
using static Dovra_28;
using static Dovra_28_0;

sealed class Dovra_28 : RoomPart            // the new flat: half plaster, half lemon yellow
{
    public const int Crank = 0, Bulb = 1, Plug = 2, MoonTin = 3, Brush = 4, SunTin = 5;

    static readonly ToolItem[] Items = Table(Row(Crank), Row(Bulb), Row(Plug), Row(MoonTin), Row(Brush), Row(SunTin));

    public const int LampLit = 0, DoorPainted = 3;

    Anim aniLine0, aniLine1, aniLine2, aniLine22, aniLine3; NextButton nextButton;

    protected override void Init()
    {
        Step(LampLit, Sound("pen", .5, 1), Play(aniLine0, Show(Goto[3])));
        Solved(1, Goto[3], Sound("brush", .2, 1, 1.5), Play(aniLine1, Show(Goto[4])));
        Solved(2, Goto[4], Sound("brush", .2, 1, 1.5), Play(aniLine2, Do<Dovra_28_0>(LidOpened), Sound("spring"), Play(aniLine22)));
        Step(DoorPainted,
            Sound("water.pour", .2), Sound("brush", 1), Sound("shine", 2.2), Sound("door.short", 3.2), Meanwhile(Play(aniLine3, Show(nextButton))));
    }

    /// <summary>True if the player has the brush. Then the tape over a figure comes off by itself.</summary>
    public static bool HasBrush => Has(Brush);
}

sealed class Dovra_28_0 : RoomPart          // the paint machine, whose lid serves as a table until it opens
{
    public const int LidOpened = 10;

    ClickButton getMc0, getMc1; SceneObject goBulb, goCrank, goOpen, goClose;

    protected override void Init()
    {
        Pick(0, getMc0, goBulb, Bulb);
        Pick(1, getMc1, goCrank, Crank);
        Step(LidOpened, Hide(goClose), Show(goOpen, Goto[0]));
    }
}

sealed class Dovra_28_0_0 : RoomPart        // under the lid: the sunflower needs the sun tin, the owl needs the moon tin
{
    ClickButton butUseItem, butUseItem1; Anim ani0, ani01, aniPump, aniHollow;

    protected override void Init()
    {
        Use(0, butUseItem, SunTin, Sound("can.put", .6), Play(ani0, Both)).Else(Sound("ui.no"), Replay(aniHollow));
        Use(1, butUseItem1, MoonTin, Sound("can.put", .6), Play(ani01, Both)).Else(Sound("ui.no"), Replay(aniHollow));
    }

    Effect Both => If(() => Did(0, 1), Sound("paint.pump"), Play(aniPump, Open<Dovra_28>(), Do<Dovra_28>(DoorPainted)));
}

sealed class Dovra_28_1 : RoomPart          // the sofa under its dust sheet, with something running around below
{
    SceneObject[] refuges;      // the star's hiding places; it runs to both before it comes out

    ClickButton getMc0, getMc1; SceneObject goPlug, goTin; Anim aniStars; GetStarsButtonV2 star;
    int clickNum;

    protected override void Init()
    {
        Pick(0, getMc0, goPlug, Plug);
        Pick(1, getMc1, goTin, MoonTin);
        Unsaved(star);
        star.delayCall = collect => Run(clickNum < refuges.Length
            ? [Sound("cloth"), Sound("mouse", .2), RunTo(refuges[clickNum++].Position)]
            : [Sound("cloth"), Sound("appear", .4), Play(aniStars, Call(collect))]);
    }

    Effect RunTo(Vector2 place) => Move(() => star.MoveTo(place, .9), () => star.Position = place);
}

sealed class Dovra_28_2 : RoomPart          // the lamp on the ladder, which needs its plug and its bulb
{
    ClickButton butUseItem, butUseItem1; Anim ani0, anim0, aniOn, aniSwing, aniCable;

    protected override void Init()
    {
        Use(2, butUseItem, Plug, Sound("switch", .9), Play(ani0, Both)).Else(Sound("ui.no"), Replay(aniCable));
        Use(0, butUseItem1, Bulb, Sound("lock.wheel", .4), Play(anim0, Both)).Else(Sound("wood.creak"), Replay(aniSwing));
    }

    Effect Both => If(() => Did(0, 2), Sound("lamp.on"), Play(aniOn, Close(), Do<Dovra_28>(LampLit)));
}

/// <summary>Dots on the wall under a tape. The tape comes off once the player has the brush.</summary>
abstract class Dots28(int[] stroke) : RoomPart
{
    SceneObject goWinShow; Anim aniTape, aniStuck; ClickButton clickButton; OneLineGame17_28 game;

    protected override void Init()
    {
        game = new(this, stroke) { Asks = Asks.Never };
        On(clickButton, CantDo(), Sound("tape.rip"), Replay(aniStuck));
        Shown(If(() => HasBrush && !Did(1), Do(1)));
        Step(1, Finish(0), Hide(clickButton), Sound("tape.rip", .1, .5, .9), Meanwhile(Play(aniTape)), Ready(game));
        Host(0, game, [Finish(1), Show(goWinShow), .. Painted]);
    }

    /// <summary>Further effects of the finished figure.</summary>
    protected virtual Effect[] Painted => [];
}

sealed class Dovra_28_3() : Dots28(houseStroke)     // a house
{
    static readonly int[] houseStroke = [0, 1, 2, 3, 0, 2, 4, 3, 1];
}

sealed class Dovra_28_4() : Dots28(treeStroke)     // a tree; afterwards the brush is dry
{
    static readonly int[] treeStroke = [4, 2, 0, 1, 3, 2, 7, 3, 5, 7, 4, 6, 5];

    protected override Effect[] Painted => [UseUp(Brush)];
}

sealed class Dovra_28_5 : RoomPart          // the blind: its slats show pictures in pieces, and the brush is behind it
{
    static readonly int[] balloonAside = [0, -2, -1, 0];

    ClickButton getMc0, butUseItem, butGetItem; SceneObject goTin, goItem, goBoard; Anim ani0, aniShow, aniWin, aniCord; GameLiang17_28 gameLiang17_28;

    protected override void Init()
    {
        gameLiang17_28 = new(this, balloonAside);
        Pick(0, getMc0, goTin, SunTin);
        Use(1, butUseItem, Crank, Sound("lock.wheel", .4, .8, 1.2), Play(ani0, Sound("wood.slide"), Play(aniShow, Show(goBoard), Ready(gameLiang17_28))))
            .Else(Sound("wood.tap"), Replay(aniCord));
        Host(2, gameLiang17_28, Hide(goBoard), Sound("wood.slide.long", .1), Play(aniWin, Show(butGetItem)));
        Pick(3, butGetItem, goItem, Brush);
    }
}
