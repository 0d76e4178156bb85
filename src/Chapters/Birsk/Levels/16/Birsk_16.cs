// Level 16: the last guest of the bathhouse comes only at his own hour, and only if the bath is just right.
// His red face rises out of the steam, and he has the tag for the door in his hand.

using static Birsk_16;

sealed class Birsk_16 : RoomPart            // the bathhouse
{
    public const int ShortHand = 0, LongHand = 1, Towel = 2, LockerKey = 3, Plug = 4, Tag = 5;

    static readonly ToolItem[] Items = Table(Row(ShortHand), Row(LongHand), Row(Towel), Row(LockerKey), Row(Plug), Row(Tag));

    public const int PerHour = 120;                                     // positions of the long hand in an hour, so many that it stays where the player lets go
    public static readonly int[] guestTime = [680];                      // twenty to six, in these positions

    Anim menkai; NextButton next;

    protected override void Init()
    {
        Loop("water.loop", volume: .35);
        Solved(4, Goto[6], Sound("door.slides"), Play(menkai, Show(next)));
    }
}

sealed class Birsk_16_0 : RoomPart          // a misted mirror, the long hand on a nail
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniSqueak;

    protected override void Init()
    {
        Use(0, OpenBtn0, Towel, Clue("Birsk_16_GameInfo0"), Sound("mirror.wiped"), Play(anim0)).Else(Sound("glass.squeaks"), Replay(aniSqueak));
        Pick(1, GetMc0, mc0, LongHand);
    }
}

sealed class Birsk_16_1 : RoomPart          // a straw hat, with the clock's short hand under it
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Press(0, OpenBtn0, Sound("tnf_maozi"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, ShortHand);
    }
}

sealed class Birsk_16_2() : _Template_PickupItem(Towel);     // a folded towel on the bench

sealed class Birsk_16_3 : RoomPart          // the clock, whose long hand moves the short one
{
    static readonly int[] firstTime = [220];

    ClickButton OpenBtn0, GetMc0, minuteHand; SceneObject hourHand, mc0; Anim anim0, aniPin;

    protected override void Init()
    {
        var hands = ClockDial(minuteHand, hourHand, positions: 12 * PerHour, guestTime, firstTime, clue: "Birsk_16_GameInfo0", sound: "sarn_chilun0")
            .Near(5).Quiet();
        Use(0, OpenBtn0, ShortHand, Sound("lock.click"), Show(hourHand)).Else(Sound("gear.tick"), Replay(aniPin));
        Use(2, OpenBtn0, LongHand, Sound("lock.click"), Show(minuteHand));
        Win(3, hands, Sound("clock.strike"), Sound("sarn_openBoxSnd", .8), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, LockerKey);
    }
}

sealed class Birsk_16_4 : RoomPart          // the locker of a regular guest
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; GetStarsButtonV2 star; Anim anim0, aniStuck;

    protected override void Init()
    {
        Use(0, OpenBtn0, LockerKey, Sound("lock.open"), Sound("cupboard.open", .6), Play(anim0, Enable(GetMc0, star)))
            .Else(Sound("door.stuck"), Replay(aniStuck));
        Pick(1, GetMc0, mc0, Plug);
    }
}

sealed class Birsk_16_5 : RoomPart          // the tub: the guest likes cold and hot water together
{
    ClickButton OpenBtn0, cold, heat, getWin, guest; SceneObject mc0; Anim anim0, animator, coldWater, heatWater, gameWin;

    protected override void Init()
    {
        Use(0, OpenBtn0, Plug, Sound("plug.sits", .5), Play(anim0, Enable(cold, heat))).Else(Refuse(), Sound("bath.gurgles"), Replay(animator));
        Press(3, cold, Sound("bath.fills"), Meanwhile(Play(coldWater)), If(() => Did(4), After(1.5, Do(2))));
        Press(4, heat, Sound("bath.fills"), Meanwhile(Play(heatWater)), If(() => Did(3), After(1.5, Do(2))));
        Step(2, Sound("bather.surfaces"), Play(gameWin, Enable(getWin), Show(guest)));
        Pick(1, getWin, mc0, Tag);
    }
}

sealed class Birsk_16_6 : RoomPart          // the sliding door; the player keeps the tag that opens it
{
    ClickButton OpenBtn0; Anim anim0, aniStuck;

    protected override void Init()
    {
        Step(0, Sound("tag.clacks", .5), Play(anim0));
        On(OpenBtn0, Keeps(Tag, Sound("door.stuck"), Replay(aniStuck)), Lend(Tag), Do(0));
    }
}
