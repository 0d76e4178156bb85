using System.Numerics;
using SkiaSharp;

namespace Latchlight.Tests;

public class CarryingTests : GameTests
{
    static bool may;
    static int drops;

    sealed class Test_01 : RoomPart
    {
        ClickButton piece;

        protected override void Init() => piece.Carry(() => may, SKRect.Create(100, 100, 800, 400), drop: () => drops++);
    }

    [SetUp]
    public void Play()
    {
        (may, drops) = (true, 0);
        Open([("01", "<g id='board' transform='scale(.5)'><g id='piece' transform='translate(400,400)' hit='-50 -50 100 100'/></g>"), ("items", "")]);
    }

    Vector2 At(float x, float y) => Top.Panel.ToScreen(new(x, y));

    void Pull(params Vector2[] way)
    {
        Finger.Press(way[0]);
        Wait(Clock.Frame);
        foreach (var place in way[1..])
        {
            Finger.Move(place);
            Wait(Clock.Frame);
        }
    }

    [Test]
    public void A_piece_hangs_where_it_was_taken_and_stays_on_its_board()
    {
        var piece = Find<ClickButton>("piece");
        Pull(At(210, 205), At(260, 225));                       // the board is drawn at half its size
        Assert.That(Vector2.Distance(piece.Position, new(500, 440)), Is.LessThan(.01f));
        Pull(At(260, 225), At(1200, 0));
        Assert.That(piece.Position, Is.EqualTo(new Vector2(900, 100)));
        Finger.Release(At(1200, 0));
        Settle();
        Assert.That(drops, Is.EqualTo(1));
    }

    [Test]
    public void A_piece_is_dropped_when_something_else_takes_the_finger_and_stays_put_when_the_game_is_over()
    {
        var piece = Find<ClickButton>("piece");
        Pull(At(200, 200), At(250, 200));
        Finger.Drop();
        Settle();
        Assert.That(drops, Is.EqualTo(1));

        Finger.Release(At(250, 200));
        Pull(At(250, 200), At(300, 200));
        may = false;
        Pull(At(300, 200), At(350, 200));
        Finger.Release(At(350, 200));
        Settle();
        Assert.That((drops, piece.Position.X), Is.EqualTo((1, 600f)));
    }
}
