using System.Numerics;

/// <summary>A tin pizza, with tomato on one side of each slice and a leaf on the other. One lever turns it by two slices, the other by three.</summary>
/// <param name="startColorIndex">The side of each slice at the start: 1 tomato, -1 leaf.</param>
sealed class GameItemRotate_26(RoomPart part, int[] startColorIndex) : PuzzleGame<Numbers, int>(part, new TurningPizza(startColorIndex))
{
    const int rotateNumLa = 2, rotateNumLv = 3;
    const float oneRota = -360f / TurningPizza.Slices;
    const double doOneTime = .35;       // for each slice that the pizza turns by
    const double doColorTime = .4;      // for a slice that flips

    ClickButton butGameLa, butGameLv; Anim aniLa, aniLv;    // the levers
    SceneObject tranRotateTarger, goLinghtLa, goLinghtLv; SceneObject[] gameItemS, goColorLa, goColorLv;

    protected override void Init()
    {
        Pace = .9;
        butGameLa.onDown += () => Act(rotateNumLa);
        butGameLv.onDown += () => Act(rotateNumLv);
    }

    protected override Gesture GestureOf(int turn) => turn == rotateNumLa ? butGameLa : butGameLv;

    protected override void Sound(int turn) => PlayNewSound("pizza.turn");

    protected override void Draw(Numbers state)
    {
        tranRotateTarger.StopTweens();
        tranRotateTarger.Rotation = oneRota * state[0];
        foreach (var (slice, picture) in gameItemS.Index())
        {
            picture.StopTweens();
            picture.Scale = Vector2.One;
            ShowSide(state, slice);
        }
        ShowLamps(state);
    }

    protected override void Show(Numbers before, int turn, Numbers after, Action end)
    {
        (turn == rotateNumLa ? aniLa : aniLv).Flash();
        int top = TurningPizza.Top(after);
        var slice = gameItemS[top];
        tranRotateTarger.TurnBy(oneRota * turn, turn * doOneTime).Then(() =>
        {
            PlayNewSound("pizza.flip");
            slice.ScaleTo(new(0, 1), doColorTime / 2).Then(() =>
            {
                ShowSide(after, top);
                slice.ScaleTo(Vector2.One, doColorTime / 2).Then(() =>
                {
                    if (after[TurningPizza.Lamps] != before[TurningPizza.Lamps]) PlayNewSound("lamp.on");
                    ShowLamps(after);
                    end();
                });
            });
        });
    }

    void ShowSide(Numbers state, int slice)
    {
        int side = TurningPizza.SideOf(state, slice);
        (goColorLv[slice].Visible, goColorLa[slice].Visible) = (side > 0, side < 0);
    }

    void ShowLamps(Numbers state) => (goLinghtLv.Visible, goLinghtLa.Visible) = ((state[TurningPizza.Lamps] & 1) != 0, (state[TurningPizza.Lamps] & 2) != 0);
}
