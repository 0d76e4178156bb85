using System.Numerics;

/// <summary>A map that looks empty. Under the lens it shows three pairs of pictures.
/// A pair stays visible if the lens finds its two pictures one right after the other, with no other picture on its way.
/// The ships set their sails only as the last pair.</summary>
sealed class TreasureHunterGame(RoomPart part) : PuzzleGame(part)
{
    const float Magnified = 1.5f;       // the same as in the drawing
    const float Reach = 56;             // how close the middle of the lens must come to a picture
    const double AnswerSeconds = 1;
    const int Ships = 0, Pairs = 3;     // a pair's pictures are numbered 2p and 2p + 1

    ClickButton btn;                    // the lens
    SceneObject clear;      // the view through the lens
    SceneObject bigImg;     // the enlarged map in the lens
    SceneObject[] pictureObjects;       // the found pictures on the map
    SceneObject[] triangle;             // a ring round each picture that the lens has found
    SceneObject[] filled, lines, furled, sails;

    readonly bool[] isFound = new bool[Pairs];
    int met = -1;                       // the last picture that the lens has found
    bool isMoving;

    protected override bool IsMoving => isMoving;
    protected override double SolveSeconds => Pairs * AnswerSeconds;

    bool AreShipsLast => isFound.Count(found => found) >= Pairs - 1;

    public override IEnumerable<Gesture> SolvingGestures
    {
        get
        {
            while (!IsSolved) yield return Gesture.To(btn, pictureObjects[Wanted()].Home);
        }
    }

    /// <summary>The twin of the picture found last, or a picture from a missing pair.</summary>
    int Wanted() => met >= 0 && (met / 2 != Ships || AreShipsLast) ? met ^ 1 : 2 * Array.FindLastIndex(isFound, found => !found);

    protected override void Init()
    {
        btn.onDrag += _ => Look();
        (btn.Visible, clear.Visible) = (false, false);
        Draw();
    }

    protected override void Begin()
    {
        (btn.Visible, clear.Visible) = (true, true);
        Look();
    }

    void Look()
    {
        bigImg.Position = btn.Position * (1 - Magnified);
        if (!IsOpen) return;
        int picture = Array.FindIndex(pictureObjects, place => Vector2.Distance(place.Home, btn.Position) < Reach);
        if (picture < 0 || picture == met || isFound[picture / 2]) return;
        triangle[picture].Visible = true;
        PlayNewSound("ui.tick");
        if (met < 0) met = picture;
        else Judge(picture);
    }

    void Judge(int picture)
    {
        int pair = picture / 2, other = met;
        met = -1;
        isMoving = true;
        bool isRight = pair == other / 2 && (pair != Ships || AreShipsLast);
        if (isRight) Find(pair);
        else
        {
            PlayNewSound("ui.no");
            triangle[picture].Shake();
            triangle[other].Shake();
        }
        After(AnswerSeconds, () =>
        {
            (triangle[picture].Visible, triangle[other].Visible, isMoving) = (false, false, false);
            if (isFound.All(found => found)) Finish();
        });
    }

    void Find(int pair)
    {
        isFound[pair] = true;
        PlayNewSound("shine");
        Draw();
    }

    void Draw()
    {
        for (int i = 0; i < pictureObjects.Length; i++) pictureObjects[i].Visible = filled[i].Visible = isFound[i / 2];
        for (int i = 0; i < Pairs; i++) lines[i].Visible = isFound[i];
        for (int i = 0; i < furled.Length; i++) (furled[i].Visible, sails[i].Visible) = (!AreShipsLast, AreShipsLast);
    }

    public override void ResetAll(bool isInstant)
    {
        met = -1;
        Array.Clear(isFound);
        foreach (var ring in triangle) ring.Visible = false;
        Draw();
    }

    protected override async Task Solve(Routine routine)
    {
        for (int pair = Pairs - 1; pair >= 0; pair--)
        {
            if (isFound[pair]) continue;
            Find(pair);
            await routine.Seconds(AnswerSeconds);
        }
    }

    protected override void DrawSolved()
    {
        Array.Fill(isFound, true);
        foreach (var ring in triangle) ring.Visible = false;
        (btn.Visible, clear.Visible) = (false, false);
        Draw();
    }
}
