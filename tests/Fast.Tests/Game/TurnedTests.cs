using System.Numerics;

namespace Latchlight.Tests;

public class TurnedTests : GameTests
{
    static int pressed;

    sealed class Test_01 : RoomPart
    {
        Turned box; ClickButton bolt; SceneObject lid;

        protected override void Init()
        {
            Press(0, bolt, Call(() => pressed++), Shift(bolt, new(y: 30)), Shift(lid, new(up: 90)));
            bolt.clickSnd = "none";
        }
    }

    const string Box = "<g id='box' x='640' y='360' turned='-20 15' hit='-300 -300 600 600'><g solid='200 200 200'/><g id='lid' solid='200 10 200' place='0 -106 0'/>"
        + "<g id='bolt' solid='40 40 20' place='0 0 -111' hit='-30 -30 60 60'/><g id='knob' solid='40 40 20' place='0 0 111'><g id='face' side='front'/></g></g>";

    Turned box = null!;
    ClickButton bolt = null!;

    [SetUp]
    public void Play()
    {
        pressed = 0;
        Open([("01", Box), ("items", "")]);
        (box, bolt) = ((Turned)Top.Panel.Find("box")!, Find<ClickButton>("bolt"));
    }

    [Test]
    public void A_piece_on_the_back_can_be_pressed_only_after_the_finger_has_turned_it_to_the_front()
    {
        Press(bolt.Middle);
        Assert.That(pressed, Is.Zero);

        Finger.Press(box.OnScreen);
        Wait(.1);
        foreach (var place in box.PullTo(bolt)) Finger.Move(place);
        Wait(.1);
        Finger.Release(Finger.Position);
        Wait(1);
        Assert.That(box.WayTo(bolt), Is.Null);
        Press(bolt.Middle);
        Wait(3);
        Assert.That((pressed, box[bolt].Place, box[Top.Panel.Find("lid")!].Turn), Is.EqualTo((1, new Vector3(0, 30, -111), new Vector3(0, 90, 0))));
    }

    [Test]
    public void Nearer_pieces_cover_the_others_from_every_side()
    {
        SceneObject knob = Top.Panel.Find("knob")!, lid = Top.Panel.Find("lid")!;
        var core = Top.Panel.Find("solid")!;
        for (int yaw = 5; yaw < 360; yaw += 20)
        {
            box.Stand(yaw, 15);
            bool isFront = MathF.Cos(yaw * MathF.PI / 180) > 0;
            Assert.That((knob.Order > core.Order, bolt.Order > core.Order, lid.Order > core.Order), Is.EqualTo((isFront, !isFront, true)), $"at {yaw}");
        }
    }

    [Test]
    public void Pieces_on_the_door_of_a_hollow_box_stay_in_front_of_it()
    {
        Open([("01", "<g id='box' x='640' y='360' turned='0 15' hit='-300 -300 600 600'><g id='lid' solid='456 12 216' place='0 -144 0'/>"
            + "<g id='bolt' solid='456 296 12' place='0 0 115'/><g id='knob' solid='84 122 10' place='138 0 126'/><g id='left' solid='84 122 10' place='-138 0 126'/></g>"), ("items", "")]);
        box = (Turned)Top.Panel.Find("box")!;
        for (int yaw = -75; yaw <= 75; yaw += 15)
        {
            box.Stand(yaw, 15);
            int door = Top.Panel.Find("bolt")!.Order;
            Assert.That((Top.Panel.Find("left")!.Order > door, Top.Panel.Find("knob")!.Order > door), Is.EqualTo((true, true)), $"at {yaw}");
        }
    }

    [Test]
    public void Hinges_and_axles_never_push_a_knob_behind_its_door()
    {
        Open([("01", "<g id='box' x='640' y='360' turned='0 15' hit='-300 -300 600 600'><g id='hinge' solid='0 0 0' place='0 78 78'/>"
            + "<g id='bolt' solid='396 156 10' on='hinge' place='0 -78 0'/><g id='axle' solid='0 0 0' on='hinge' place='-135 -78 14' turn='0 -90'/><g id='knob' solid='80 18 80' on='axle'/>"
            + "<g id='lid' solid='0 0 0' on='hinge' place='-45 -78 14' turn='0 -90'/></g>"), ("items", "")]);
        box = (Turned)Top.Panel.Find("box")!;
        for (int yaw = -75; yaw <= 75; yaw += 5)
        {
            box.Stand(yaw, 15);
            Assert.That(Top.Panel.Find("knob")!.Order, Is.GreaterThan(Top.Panel.Find("bolt")!.Order), $"at {yaw}");
        }
    }
}
