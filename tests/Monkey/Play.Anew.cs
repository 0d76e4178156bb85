namespace Monkey;

// A mini-game that is restarted must return to its start.
sealed partial class Play
{
    /// <summary>The button that restarts the game of the view.</summary>
    static BaseButton? ResetIn(RoomPart? view)
    {
        return view?.Panel.Objects.OfType<BaseButton>().FirstOrDefault(button => IsReady(button) && IsCalledReset(button));

        static bool IsReady(BaseButton button) => button is { CanClick: true, IsThere: true, HasArea: true };
        static bool IsCalledReset(BaseButton button) => button.Name.Contains("reset", StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>Goes to a game that can be played and restarted. By chance alone, the monkey seldom gets that far.</summary>
    void GoToGame(int which)
    {
        Rest();
        if (player == null || !IsThere || Level is not { IsLeaving: false } level) return;
        var games = level.Views.Parts.Where(part => part.IsPlayable && ResetIn(part) != null && LevelLook.CanOpen(part)).ToList();
        if (games.Count > 0) player.TryToGo(games[which % games.Count].id);
    }

    /// <summary>Restarts the game of the view, perhaps in the middle of a move. Afterwards it must look as if nothing had moved.</summary>
    void StartOver()
    {
        const int Often = 4;
        if (Start() is not { } quick || Start() is not { } calm) return;
        // Chance deals another board, or the other side makes the first move.
        for (int i = 0; i < Often; i++) if (Start() is not { } again || Change(calm, again) != null) return;
        if (Change(quick, calm) is { } wrong)
            throw new Fault($"{Level!.Views.CurrentRoomPart!.id}: a game that restarts during a move doesn't return to its start: {wrong}");

        Dictionary<SceneObject, string>? Start()
        {
            if (Level is not { HasWindow: false } || Game.Finger.IsWaiting) return null;
            if (ResetIn(Level.Views.CurrentRoomPart) is not { } button || Game.Screen.ButtonAt(button.Middle) != button) return null;
            Press([button.Middle]);
            Rest();
            if (Level?.Views.CurrentRoomPart is not { } top) return null;
            var now = top.Panel.Objects.ToDictionary(thing => thing, Look);
            for (int i = 0; i < 6; i++)
            {
                Wait(.5);
                now = now.Where(thing => thing.Value == Look(thing.Key)).ToDictionary(); // the rest moves by itself, perhaps with pauses
            }
            return now;
        }

        static string? Change(Dictionary<SceneObject, string> before, Dictionary<SceneObject, string> after) =>
            before.Where(thing => after.TryGetValue(thing.Key, out string? now) && now != thing.Value)
                .Select(thing => $"{thing.Key.Name} is {thing.Value}, not {after[thing.Key]}")
                .FirstOrDefault();

        static string Look(SceneObject thing) =>
            $"{(thing.Visible ? "shown" : "hidden")} at {thing.Position.X:0} {thing.Position.Y:0}, turned by {MathF.Round(thing.Rotation % 360 + 360) % 360}";
    }
}
