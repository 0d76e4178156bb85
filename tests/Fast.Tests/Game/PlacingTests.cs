using System.Numerics;

namespace Latchlight.Tests;

public class PlacingTests : GameTests
{
    /// <summary>Two pieces in a tray, two places above it.</summary>
    sealed class Board(RoomPart part, ClickButton[] pieces, ClickButton ground) : PlacingGame(part, new Free())
    {
        protected override void Init() => Carry(pieces, "Click", ground);

        protected override Vector2 PositionOf(int place) => new(200 + place * 200, 200);
        protected override int PlaceUnder(int piece) =>
            Enumerable.Range(0, 2).FirstOrDefault(place => Vector2.Distance(PositionOf(place), pieces[piece].Position) < 50, Tray);
    }

    sealed class Free : Rules<Numbers, (int Piece, int Place)>
    {
        public override Numbers Start { get; } = new(PlacingGame.Tray, PlacingGame.Tray);
        public override IEnumerable<(int Piece, int Place)> Moves(Numbers state) =>
            from piece in Enumerable.Range(0, 2) from place in Enumerable.Range(-1, 3) select (piece, place);
        public override Numbers Apply(Numbers state, (int Piece, int Place) move) => state.With((move.Piece, move.Place));
        public override bool Solved(Numbers state) => false;
    }

    sealed class Test_01 : RoomPart
    {
        ClickButton[] pieces; ClickButton board;

        public Board Placing { get; private set; } = null!;

        protected override void Init()
        {
            Placing = new(this, pieces, board);
            Host(Placing);
            Placing.Ready(0);
        }
    }

    [SetUp]
    public void Play() => Open([("01", "<g id='board' hit='0 0 800 700'/><g id='pieces0' x='200' y='600' hit='-40 -40 80 80'/><g id='pieces1' x='400' y='600' hit='-40 -40 80 80'/>"),
        ("items", "")]);

    static Numbers Now => ((Test_01)Top).Placing.Now;

    [Test]
    public void A_tap_on_a_piece_and_one_on_its_place_bring_it_there()
    {
        Tap(200, 210);
        Assert.That(Now, Is.EqualTo(new Numbers(-1, -1)), "none is chosen yet");
        Tap(200, 600);
        Tap(410, 600);                                          // the player takes the other one after all
        Tap(200, 210);
        Assert.That((Now, Find<BaseButton>("pieces1").Position), Is.EqualTo((new Numbers(-1, 0), new Vector2(200, 200))));
        Tap(200, 200);
        Tap(200, 200);
        Tap(400, 200);
        Assert.That(Now, Is.EqualTo(new Numbers(-1, 0)), "a second tap on it lets go of it");
        Tap(200, 200);
        Tap(600, 400);
        Assert.That((Now, Find<BaseButton>("pieces1").Position),
            Is.EqualTo((new Numbers(-1, -1), new Vector2(400, 600))), "beside all places: back to the tray");
    }

    [Test]
    public void A_press_on_the_board_makes_the_pieces_hop_and_one_that_fits_nowhere_trembles()
    {
        var piece = Find<BaseButton>("pieces0");
        Press(Top.Panel.ToScreen(new(200, 210)));
        Wait(.15);
        Assert.That(piece.Scale.X, Is.GreaterThan(1.1f));
        Settle();
        Tap(200, 600);
        Press(Top.Panel.ToScreen(new(600, 400)));
        var seen = new HashSet<float>();
        for (int i = 0; i < 60; i++, Wait(Clock.Frame)) seen.Add(piece.OnScreen.X);
        Assert.That((seen.Count > 3, piece.Position, piece.Scale), Is.EqualTo((true, new Vector2(200, 600), Vector2.One)));
    }

    void Tap(float x, float y)
    {
        Finger.Press(Top.Panel.ToScreen(new(x, y)));
        Wait(Clock.Frame);
        Finger.Release(Finger.Position);
        Settle();
    }
}
