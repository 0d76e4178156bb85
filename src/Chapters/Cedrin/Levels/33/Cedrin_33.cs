// Level 33: a pea can't sleep under twenty mattresses and a princess. Two golden owls lift them.
// The pea gets a bed of its own and thanks the player with the key.

using static Cedrin_33;

sealed class Cedrin_33 : RoomPart           // a castle bedroom, with a bay full of mattresses
{
    public const int Scissors = 0, Knob = 1, Buttons = 2, Card = 3, Owl = 4, Pea = 5, Key = 6;
    public static readonly ItemPiece OtherButton = new(Buttons, 2);

    static readonly ToolItem[] Items = Table(
        Row(Scissors), Row(Knob), Row(Buttons, pieces: 2), Row(Card, info: "item3Show"), Row(Owl), Row(Pea), Row(Key), Row(Buttons, pieces: 2));

    public static readonly int[] asleep = [0, 1, 1, 1, 0, 0, 1, 0, 1];     // the nine cushions, row by row: 1 asleep, a moon on the card; 0 awake, a sun
    public static readonly int[] noseless = [2, 3];                        // the cushions that have lost their buttons

    // The cords of the pea's bed: the column and the row of each crossing, and the crossings where the pea and the other beads start.
    public static readonly int[] cellX = [2, 3, 4, 1, 2, 3, 4, 5, 1, 2, 3, 4, 0, 1, 2, 1, 2, 3];
    public static readonly int[] cellY = [0, 0, 0, 1, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 4, 4, 4];
    public static readonly int[] beadsAtFirst = [7, 2, 6, 5, 10, 9, 13];

    Anim aniDoor; NextButton Next0;

    protected override void Init() => Solved(10, Goto[6], Sound("owlsfly"), Meanwhile(Play(aniDoor, Show(Next0))));
}

sealed class Cedrin_33_0() : _Template_PickupItem(Scissors);     // the sewing basket

sealed class Cedrin_33_1 : RoomPart         // the wardrobe: an owl sleeps behind nine cushions
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("pvr_shugui"), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Owl);
    }
}

sealed class Cedrin_33_1_0 : RoomPart       // the nine cushions, with a face on either side
{
    ClickButton OpenBtn0; ClickButton[] btns; Anim aniNoses, aniLack;

    protected override void Init()
    {
        Use(0, OpenBtn0, Buttons, Sound("piece.put"), Sound("piece.put", .3), Play(aniNoses)).Else(Sound("cloth"), Replay(aniLack));
        Win(1, Wheels(btns, asleep, clue: "Cedrin_33_GameInfo0", sound: "pvr_fanpai").Quiet(), UseUp(Card));
    }
}

sealed class Cedrin_33_2 : RoomPart         // a parcel with a ribbon that is tied too tight
{
    ClickButton OpenBtn0, GetMc0; SceneObject mc0; Anim anim0, aniTug;

    protected override void Init()
    {
        Use(0, OpenBtn0, Scissors, Sound("morlo_jiandaojianbu"), Sound("box.open", 1.2), Play(anim0, Enable(GetMc0))).Else(Sound("cloth"), Replay(aniTug));
        Pick(1, GetMc0, mc0, Knob);
    }
}

sealed class Cedrin_33_3 : RoomPart         // the bedside table: a card, a drawer without a knob, and a drawer with a star
{
    ClickButton OpenBtn0, OpenBtn2, GetMc0, GetMc1; SceneObject mc0, mc1_TipCard; GetStarsButtonV2 star; Anim anim0, anim2, aniRattle;

    protected override void Init()
    {
        Use(0, OpenBtn0, Knob, Sound("piece.put", .3), Sound("moveChouTi", .9), Play(anim0, Enable(GetMc0))).Else(Sound("door.stuck"), Replay(aniRattle));
        Pick(1, GetMc0, mc0, Buttons);
        Pick(2, GetMc1, mc1_TipCard, Card, Clue("Cedrin_33_GameInfo0"));
        Press(3, OpenBtn2, Sound("moveChouTi"), Play(anim2, If(() => !StarIsTaken(), Enable(star))));
    }
}

sealed class Cedrin_33_4 : RoomPart         // the foot of the bed: two posts for two owls, two bars below the mattresses
{
    const float Dots = -352, Zigzag = -554;     // the middle of the mattress with each owl's pattern

    ClickButton OpenBtn0, GetMc0, GetMc1; ClickButton[] owls; SceneObject mc0, mc1, hook; Anim anim0, anim1, aniPut, aniMissed;

    protected override void Init()
    {
        Win(0, new OwlOnPost(this, owls[0], Dots), Finish(0), Sound("owllifts"), Play(anim0, Enable(GetMc0)));
        Pick(1, GetMc0, mc0, OtherButton);
        Use(2, OpenBtn0, Owl, Sound("metal.drop"), Hide(hook), Show(owls[1]), Play(aniPut)).Else(Sound("rope"), Replay(aniMissed));
        Win(3, new OwlOnPost(this, owls[1], Zigzag), Finish(3), Sound("owllifts"), Play(anim1, Enable(GetMc1)));
        Pick(4, GetMc1, mc1, Pea);
    }
}

sealed class Cedrin_33_5 : RoomPart         // the pea's own bed
{
    ClickButton GetMc0; SceneObject mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("box.open"), Sound("peasighs", 1.4), Play(anim0, Enable(GetMc0)));
        Pick(2, GetMc0, mc0, Key);
    }
}

sealed class Cedrin_33_5_0 : RoomPart       // the lid of the pea's bed: crossing cords, and a pillow
{
    ClickButton OpenBtn0; SceneObject missingObj, hollow; Anim aniLack; MoveButtonOnChainGame game;

    protected override void Init()
    {
        game = new(this, cellX, cellY, beadsAtFirst);
        Use(0, OpenBtn0, Pea, Sound("piece.put"), Hide(hollow), Show(missingObj), Ready(game)).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Cedrin_33_6 : RoomPart         // the lock of the door: a pod without its middle
{
    ClickButton OpenBtn0; Anim anim0, aniLack;

    protected override void Init() => Use(0, OpenBtn0, Key, Sound("lock.open", .6), Play(anim0)).Else(Sound("door.stuck"), Replay(aniLack));
}
