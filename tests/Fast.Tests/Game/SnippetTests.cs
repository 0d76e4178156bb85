using System.Numerics;

namespace Latchlight.Tests;

public class SnippetTests : GameTests
{
    sealed class Test_01 : RoomPart
    {
        Torn game;

        protected override void Init() => Host(game = new(this));
    }

    /// <summary>One piece beside its hollow. A tap turns it.</summary>
    sealed class Torn(RoomPart part) : SnippetGame(part, [3])
    {
        ClickButton[] btns;

        protected override void Init() => Scatter(btns, "Click");

        protected override (int Piece, int Place)? Tap(int piece) => Turned(piece);
        protected override IEnumerable<Gesture> Turning(int piece, int quarters) => Enumerable.Repeat<Gesture>(btns[piece], quarters);
    }

    [SetUp]
    public void Play() => Open([("01", "<g id='places0' x='600' y='300'/><g id='btns0' x='200' y='300' hit='-40 -40 80 80'/>"), ("items", "")]);

    [Test]
    public void A_piece_stays_where_the_player_lets_go_of_it_and_the_wheel_turns_it_back()
    {
        var piece = Find<BaseButton>("btns0");
        Make(new(piece, [Top.Panel.ToScreen(new(400, 500))]));
        Finger.Turn(-1);
        Settle();
        Assert.That((piece.Position, piece.Rotation), Is.EqualTo((new Vector2(400, 500), 180f)));
    }

    [Test]
    public void A_piece_that_is_pulled_while_it_still_turns_lies_upright_in_the_end()
    {
        var piece = Find<BaseButton>("btns0");
        Press("btns0");
        Wait(.1);
        Make(new(piece, [Top.Panel.ToScreen(new(600, 300))]));
        Assert.That((piece.Position, piece.Rotation % 360), Is.EqualTo((new Vector2(600, 300), 0f)));
    }
}
