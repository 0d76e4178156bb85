using System.Numerics;

namespace Latchlight.Tests;

public class RailsTests : GameTests
{
    /// <summary>Site 0 is on the left, 1 at the bend, 2 below it, 3 further down. Site 4 is at the end of its own line from 0.
    /// There is a piece at 0 and another at 3.</summary>
    sealed class Test_01 : RoomPart
    {
        static readonly Vector2[] places = [new(200, 200), new(400, 200), new(400, 400), new(400, 600), new(320, 330)];

        ClickButton[] pieces; ClickButton board;

        public Numbers Now { get; private set; } = new(0, 3);
        public Rails Rails { get; private set; }

        protected override void Init()
        {
            var sites = new Sites([[0, 1], [1, 2, 3], [0, 4]], [0, 3]);
            Rails = new Rails(pieces, places, [50, 50], sites, () => Now, () => true, (piece, site) =>
            {
                var before = Now;
                if (!sites.Can(before, (piece, site))) return;
                Rails.Roll(before, piece, site, () => { });
                Now = sites.Apply(before, (piece, site));
            }, board);
        }
    }

    [SetUp]
    public void Play() => Open([("01", "<g id='board' hit='0 0 800 700'/><g id='pieces0' x='200' y='200' hit='-50 -50 100 100'/><g id='pieces1' x='400' y='600' hit='-50 -50 100 100'/>"),
        ("items", "")]);

    static Numbers Now => ((Test_01)Top).Now;

    /// <summary>Where a piece is after the finger has stayed at a place for a while.</summary>
    Vector2 Pull(string piece, float x, float y)
    {
        if (!Finger.IsDown) Finger.Press(Find<BaseButton>(piece).Middle);
        Wait(Clock.Frame);
        Finger.Move(Top.Panel.ToScreen(new(x, y)));
        for (int i = 0; i < 15; i++) Wait(Clock.Frame);
        var place = Find<BaseButton>(piece).Position;
        return new(MathF.Round(place.X), MathF.Round(place.Y));
    }

    void LetGo()
    {
        Finger.Release(Finger.Position);
        Settle();
    }

    [Test]
    public void A_piece_follows_the_finger_round_the_bend_up_to_the_next_piece()
    {
        Assert.That(Pull("pieces0", 300, 150), Is.EqualTo(new Vector2(300, 200)), "it keeps to its line");
        Assert.That(Pull("pieces0", 450, 380), Is.EqualTo(new Vector2(400, 380)));
        Assert.That(Pull("pieces0", 400, 700), Is.EqualTo(new Vector2(400, 500)));
        LetGo();
        Assert.That((Now, Find<BaseButton>("pieces0").Position), Is.EqualTo((new Numbers(2, 3), new Vector2(400, 400))));
        Pull("pieces1", 200, 200);
        LetGo();
        Assert.That((Now, Find<BaseButton>("pieces1").Position), Is.EqualTo((new Numbers(2, 3), new Vector2(400, 600))), "none passes another");
    }

    [Test]
    public void A_piece_on_the_wrong_line_comes_back_to_the_finger()
    {
        Pull("pieces0", 400, 400);
        Assert.That(Pull("pieces0", 320, 330), Is.EqualTo(new Vector2(320, 330)));
        LetGo();
        Assert.That(Now, Is.EqualTo(new Numbers(4, 3)));
    }

    [Test]
    public void A_quick_pull_goes_where_the_finger_let_go()
    {
        Finger.Press(Find<BaseButton>("pieces0").Middle);
        Wait(Clock.Frame);
        Finger.Move(Top.Panel.ToScreen(new(400, 390)));
        Wait(Clock.Frame);
        Finger.Release(Finger.Position);
        Finger.Press(Find<BaseButton>("pieces1").Middle);       // within the same picture
        LetGo();
        Assert.That((Now, Find<BaseButton>("pieces0").Position), Is.EqualTo((new Numbers(2, 3), new Vector2(400, 400))));
    }

    [Test]
    public void A_tap_on_a_piece_and_one_on_its_site_bring_it_there()
    {
        Tap(new(400, 210));
        Assert.That(Now, Is.EqualTo(new Numbers(0, 3)), "none is chosen yet");
        Tap(new(200, 200));
        Tap(new(400, 210));
        Assert.That((Now, Find<BaseButton>("pieces0").Position), Is.EqualTo((new Numbers(1, 3), new Vector2(400, 200))));
        Tap(new(400, 200));
        Wait(.5);
        Tap(new(400, 200));
        Tap(new(400, 400));
        Assert.That(Now, Is.EqualTo(new Numbers(1, 3)), "a second tap on it lets go of it");
        Tap(new(400, 600));
        Assert.That(Now, Is.EqualTo(new Numbers(1, 2)), "it had only one way");
        Wait(1.5);
        Tap(new(400, 400));
        Assert.That(Now, Is.EqualTo(new Numbers(1, 2)), "the second of two taps does not send it back, not even a slow one");
        Tap(new(400, 400));
        Assert.That(Now, Is.EqualTo(new Numbers(1, 3)), "the third does");
    }

    [Test]
    public void A_double_click_on_a_piece_leaves_it_chosen()
    {
        Tap(new(200, 200));
        Tap(new(200, 200));
        Tap(new(400, 210));
        Assert.That(Now, Is.EqualTo(new Numbers(1, 3)));
    }

    [Test]
    public void A_piece_can_stay_chosen_after_a_move_until_a_tap_means_a_site_where_it_cant_go()
    {
        var rails = ((Test_01)Top).Rails;
        (rails.StaysChosen, rails.Choice.Misfit) = (true, Misfit.EndsChoice);
        foreach (var place in (Vector2[])[new(200, 200), new(320, 330), new(400, 210), new(400, 525), new(400, 400)]) Tap(place);
        Assert.That(Now, Is.EqualTo(new Numbers(1, 3)));
    }

    [Test]
    public void A_tapped_piece_that_reaches_no_site_trembles()
    {
        Tap(new(200, 200));
        Tap(new(400, 400));
        var blocked = Find<BaseButton>("pieces1");
        var seen = blocked.OnScreen;
        Finger.Press(blocked.Middle);
        Wait(Clock.Frame);
        Finger.Release(Finger.Position);
        Wait(.03);
        Assert.That((Now, blocked.OnScreen == seen), Is.EqualTo((new Numbers(2, 3), false)));
    }

    void Tap(Vector2 place)
    {
        Finger.Press(Top.Panel.ToScreen(place));
        Wait(Clock.Frame);
        LetGo();
    }
}
