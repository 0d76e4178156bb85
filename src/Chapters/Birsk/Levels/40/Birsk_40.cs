// Level 40: every evening the herders ask what the wolf on the path wants. He wants a pancake. Wood, fire, pan, oil and batter make one, and he howls for joy.

using static Birsk_40;

sealed class Birsk_40 : RoomPart            // the steppe by night
{
    public const int Owl = 0, Batter = 2, Oil = 3, Pancake = 4, Pan = 5, Wood = 6, Flint = 7, SpiceBox = 8;
    public static readonly ItemPiece OtherOwl = new(Owl, 2);

    static readonly ToolItem[] Items = Table(
        Row(Owl, pieces: 2), Row(Owl, pieces: 2), Row(Batter), Row(Oil), Row(Pancake), Row(Pan), Row(Wood), Row(Flint), Row(SpiceBox, window: "tool_0"));

    public static readonly int[] owlsAtFirst = [3, 4, 0, 2, 1];                 // the place of each owl on the hearth; the first and the last are missing

    public const int WolfFed = 0;

    ClickButton OpenBtn0; Anim anim_end, aniLick;

    protected override void Init()
    {
        Loop("crickets.loop", volume: .5);
        Use(WolfFed, OpenBtn0, Pancake, Sound("wolf.eats", 1.2), Sound("wolf", 3), Sound("wolves.answer", 4.4), Play(anim_end, EndLevel()))
            .Else(Sound("wolf.licks"), Replay(aniLick));
    }
}

sealed class Birsk_40_0() : _Template_PickupItem(Batter) { GetStarsButtonV2 star; }      // the shelf in the tent

sealed class Birsk_40_1 : RoomPart          // the cart
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, Owl);
        Pick(1, GetMc1, Mc1, Wood);
    }
}

sealed class Birsk_40_2 : RoomPart          // the saddle bags
{
    ClickButton GetMc0, GetMc1; SceneObject Mc0, Mc1;

    protected override void Init()
    {
        Pick(0, GetMc0, Mc0, OtherOwl);
        Pick(1, GetMc1, Mc1, Flint);
    }
}

sealed class Birsk_40_3() : _Template_PickupItem(Pan);     // the rack

sealed class Birsk_40_4 : RoomPart          // the old hearth
{
    ClickButton GetMc0; SceneObject Mc0; Anim anim0;

    protected override void Init()
    {
        Solved(1, Goto[0], Sound("stone.slide.long"), Play(anim0, Enable(GetMc0)));
        Pick(3, GetMc0, Mc0, SpiceBox);
    }
}

/// <summary>Five stone owls with a footprint on each. An owl belongs above the animal that leaves this footprint.</summary>
sealed class FireplaceChangeGame(RoomPart part) : SwappingGame(part, new Slots(owlsAtFirst, goal: [0, 1, 2, 3, 4]))
{
    ClickButton[] cubeObjs; SceneObject[] eyesLight;

    protected override void Init() => Swap(cubeObjs, "piece.put");

    protected override void Look(Numbers now)
    {
        for (int i = 0; i < eyesLight.Length; i++) eyesLight[i].Visible = now[i] == i;
    }
}

sealed class Birsk_40_4_0 : RoomPart        // the owls on the hearth's edge
{
    ClickButton openBtn0; ClickButton[] cubeObjs; Anim aniLack; FireplaceChangeGame game;

    protected override void Init()
    {
        game = new(this);
        Use(0, openBtn0, Owl, Sound("piece.put", 0, .2), Show(cubeObjs[0], cubeObjs[4]), Ready(game)).Else(Sound("glass.tap"), Replay(aniLack));
        Host(1, game);
    }
}

sealed class Birsk_40_5 : RoomPart          // the new fire, which takes the ingredients one after another
{
    ClickButton[] places; ClickButton wolf, GetMc0; SceneObject Mc0; Anim[] anim; Anim aniNose;

    protected override void Init()
    {
        var fire = Loop("fire.loop", 0);
        Next(0, Wood, Sound("wood.tap", .3, .5, .7));
        Next(1, Flint, Sound("match", .3, .8, 1.3), Sound("fire.light", 1.5), Volume(fire, .6, seconds: 2));
        Next(2, Pan, Sound("metal.drop", .6));
        Next(3, Oil, Sound("sizzle", .8));
        Next(4, Batter, Sound("sizzle", .7), Sound("bubbles", 1.5), Sound("pancake.flies", 2.3), Enable(GetMc0));
        Pick(5, GetMc0, Mc0, Pancake);
        On(wolf, Needs(Pancake, Sound("wolf.sniffs"), Replay(aniNose)), Close(), Do<Birsk_40>(WolfFed)); // the wolf eats on the path
    }

    /// <summary>The wolf's nose pushes back anything that comes too early.</summary>
    void Next(int k, int thing, params Effect[] effects) =>
        Use(k, places[k], thing, [.. effects, Play(anim[k]), .. places.Skip(k + 1).Take(1).Select(next => Show(next))])
            .Else(Sound("wolf.sniffs"), Replay(aniNose));
}

sealed class Birsk_40_tool_0 : RoomPart     // a 3D spice box
{
    Turned box; ClickButton head, GetMc0; ClickButton[] flaps, arrows; SceneObject hinge, knob, glint; SceneObject[] doors; BoxFlaps game;

    protected override void Init()
    {
        game = new(this) { Asks = Asks.Never };
        Host(0, game, Sound("lock.open"), Show(head, knob));
        Pull(1, head, hinge, new(lean: 74), Hide(glint), Disable(box), Disable(flaps), Disable(arrows), Sound("gears.long"),
            Face(box, yaw: 0, pitch: 8, Sound("box.open"), Shift(doors[0], new(x: -350)), Shift(doors[1], new(x: 350), Show(GetMc0)))).Springs = true;
        Pick(2, GetMc0, Oil, UseUp(SpiceBox),
            Sound("gears.long"), Shift(hinge, new(lean: 0)), Shift(doors[0], new(x: -115)), Shift(doors[1], new(x: 115), BackAway(box)));
    }
}
