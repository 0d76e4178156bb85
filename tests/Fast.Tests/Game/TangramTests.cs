using System.Numerics;

namespace Latchlight.Tests;

/// <summary>The table for fun: one piece, and no board.</summary>
public class TangramTests : GameTests
{
    static int wins;

    sealed class Test_01 : RoomPart
    {
        Elmaq_48_TangramGame2 game;

        protected override void Init()
        {
            game = new(this);
            Host(game, Call(() => wins++));
        }
    }

    [Test]
    public void A_piece_without_a_board_stays_where_it_is_let_go_and_only_a_skip_wins()
    {
        Open([("01", "<g id='btns0' x='200' y='300' hit='-40 -40 80 80'/>"), ("items", "")]);
        wins = 0;
        var piece = Find<BaseButton>("btns0");
        Finger.Press(piece.OnScreen);
        Wait(Clock.Frame);
        Finger.Move(Top.Panel.ToScreen(new(500, 400)));
        Wait(Clock.Frame);
        Finger.Release(Finger.Position);
        Settle();
        Assert.That((piece.Position, piece.Scale, wins), Is.EqualTo((new Vector2(500, 400), Vector2.One, 0)));

        Top.Game!.PassGame();
        Settle();
        Assert.That((piece.Position, wins), Is.EqualTo((new Vector2(500, 400), 1)));
    }
}
