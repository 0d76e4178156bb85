using System.Numerics;

namespace Latchlight.Tests;

public class GripTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        ClickButton drawer, knob, dial, lid, flap, tile; SceneObject hinge, gem, disc;

        public int Side { get; private set; }
        public string? Moved { get; private set; }

        protected override void Init()
        {
            Pull(0, drawer, new(z: 200), Show(gem));
            Pull(1, lid, hinge, new(up: 80), Face(lid.Whole!, yaw: 0, pitch: 10)).Springs = true;
            Win(2, SpaceDials([knob, dial], [7, 4], [4, 2]));
            // The flap moves aside on its way. After a whole turn it is back, apart from a rounding error.
            var turns = flap.Whole!.Let(flap, 2, half => new(up: half * 180, x: 20 * MathF.Abs(MathF.Sin(half * MathF.PI))));
            turns.Chosen += side => turns.Settle(Side = side);
            var disk = disc.Whole!.Let(disc, 2, half => new(lean: half * 180), tile);
            disk.Sideways = 200;
            disk.Chosen += _ => Moved = "disc";
            tile.Whole!.Let(tile, 2, half => new(up: half * 180)).Chosen += _ => Moved = "tile";
        }
    }

    const string Box = "<g id='box' x='640' y='360' turned='-30 20' hit='-500 -300 1000 600'><g solid='200 200 200'/>"
        + "<g id='drawer' solid='80 40 10' place='0 0 106' hit='-40 -20 80 40'/><g id='gem' solid='10 10 10' place='0 0 140'/><g id='flap' solid='60 50 10' place='0 60 106' hit='-30 -25 60 50'/>"
        + "<g id='disc' solid='0 0 0' place='0 -62 102'/><g id='tile' on='disc' solid='30 40 8' place='-22 0 4' hit='-15 -20 30 40'/>"
        + "<g id='axle' solid='0 0 0' place='112 0 0' turn='0 0 90'/><g id='knob' on='axle' solid='80 20 80' hit='-50 -50 100 100'/>"
        + "<g id='dial' solid='80 20 80' place='-70 -160 70' hit='-50 -50 100 100'/>"
        + "<g id='hinge' solid='0 0 0' place='0 -106 -100'/><g id='lid' solid='200 10 200' on='hinge' place='0 0 100' hit='-50 -20 100 60'/></g>";

    Turned box = null!;

    SceneObject this[string name] => Top.Panel.Find(name)!;

    [SetUp]
    public void Play()
    {
        Open([("01", Box), ("items", "")]);
        box = (Turned)this["box"];
    }

    [Test]
    public void A_short_pull_opens_a_drawer_and_a_push_does_not()
    {
        var drawer = (BaseButton)this["drawer"];
        void Pull(float far) => Make(new(drawer, [drawer.Middle + new Vector2(far / 2, 0), drawer.Middle + new Vector2(far, 0)]));
        float yaw = box.Yaw;

        Pull(30);
        Assert.That((box[drawer].Place.Z, this["gem"].Visible, box.Yaw), Is.EqualTo((106, false, yaw)));
        Pull(-30);
        Assert.That((box[drawer].Place.Z, this["gem"].Visible, box.Yaw), Is.EqualTo((200, true, yaw)));
        Enter();
        box = (Turned)this["box"];
        Assert.That((box[this["drawer"]].Place.Z, this["gem"].Visible), Is.EqualTo((200, true)));
    }

    [Test]
    public void A_tap_moves_the_piece_that_carries_the_handle()
    {
        Tap("lid");
        Assert.That(box[this["hinge"]].Turn, Is.EqualTo(new Vector3(0, 80, 0)));
    }

    [TestCase(-20, 0)]
    [TestCase(-140, 80)]
    public void A_lid_on_a_spring_falls_back_unless_it_was_lifted_far(float far, float up)
    {
        var lid = (BaseButton)this["lid"];
        Make(new(lid, [lid.Middle + new Vector2(0, far)])); // a flick that is over within one picture
        Assert.That(box[this["hinge"]].Turn.Y, Is.EqualTo(up));
    }

    [TestCase(-30, 20)]
    [TestCase(-80, 5)]
    [TestCase(-10, 50)]
    public void The_hand_brings_each_dial_to_its_stop_from_any_angle(float yaw, float pitch)
    {
        box.Stand(yaw, pitch);
        var dials = Top.Locks.Single();
        foreach (var gesture in dials.SolvingGestures) Make(gesture);
        Assert.That((dials.IsSolved, box.Yaw), Is.EqualTo((true, yaw)), string.Join(' ', dials.Now));
    }

    [TestCase(-60)]
    [TestCase(60)]
    public void A_flap_turns_over_whichever_way_it_is_pulled(float far)
    {
        var flap = (BaseButton)this["flap"];
        Make(new(flap, [flap.Middle + new Vector2(0, far / 2), flap.Middle + new Vector2(0, far)]));
        Assert.That(((Test_01)Top).Side, Is.EqualTo(1));
    }

    [Test]
    public void A_pulled_piece_goes_to_its_stop_even_if_the_next_press_follows_within_a_picture()
    {
        PullQuickly((BaseButton)this["flap"], new(0, 60));
        Press("dial");
        Settle();
        Assert.That(((Test_01)Top).Side, Is.EqualTo(1));
    }

    [Test]
    public void A_press_right_after_a_pull_does_not_stop_what_the_pull_has_started()
    {
        PullQuickly((BaseButton)this["lid"], new(0, -140));
        Press(box.Middle + new Vector2(400, 0)); // beside the solid
        Settle();
        Assert.That(box.Yaw, Is.Zero);
        Tap("drawer");
        Assert.That(this["gem"].Visible, "The level takes no more presses.");
    }

    [TestCase(60, 0, "disc")]
    [TestCase(-60, 0, "disc")]
    [TestCase(0, -60, "tile")]
    public void The_direction_of_a_pull_decides_between_a_disc_and_the_tile_on_it(float right, float down, string moved)
    {
        var tile = (BaseButton)this["tile"];
        var pull = new Vector2(right, down);
        Make(new(tile, [tile.Middle + pull / 2, tile.Middle + pull]));
        Assert.That(((Test_01)Top).Moved, Is.EqualTo(moved));
    }
}
