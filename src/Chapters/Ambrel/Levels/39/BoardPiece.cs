using System.Numerics;

/// <summary>A piece on the road of buttons. It may wear a thimble, which protects it.</summary>
/// <param name="aside">How far from the middle of a button it stands, so that two fit.</param>
/// <param name="hop">The seconds it takes from one button to the next.</param>
sealed class BoardPiece(SceneObject picture, SceneObject thimble, float aside, double hop)
{
    public SceneObject Picture => picture;
    public float Aside => aside;
    public double HopSeconds => hop;
    public int Field { get; set; }
    public bool HasThimble { get; private set; }

    public Tween PutOn(Vector2 from)
    {
        (HasThimble, thimble.Visible) = (true, true);
        thimble.StopTweens();
        thimble.Position = from - picture.Position;
        return thimble.LeapTo(thimble.Home, .3, 60);
    }

    /// <summary>The thimble flies off the piece's head.</summary>
    public void TakeOff()
    {
        HasThimble = false;
        thimble.MoveTo(thimble.Home - new Vector2(0, 70), .5).Then(() => thimble.Visible = false);
    }
}
