using System.Diagnostics;
using System.Runtime;
using Latchlight;
using SDL;
using SkiaSharp;
using static SDL.SDL3;
using Frame = Art.Frame;
using Stage = Art.Stage;

namespace Desktop;

/// <summary>The game in its window. Passes it the player's input and the time, and shows its pictures. Sleeps while nothing changes.</summary>
sealed class Play : IDisposable
{
    // In seconds. A window that changes its size is painted again once the size has stayed the same for Rest.
    // If a picture takes longer than LongestStep, the game skips the extra time, so that nothing jumps.
    const double Rest = .15, LongestStep = .05, LoadingStep = .002;

    const long StartMemory = 240_000_000; // bytes that the start needs until the first room appears

    readonly Stopwatch watch = Stopwatch.StartNew();
    readonly Preferences preferences;
    readonly GameWindow window;
    readonly GameRun run;
    readonly Hands hands;
    readonly Compositor compositor;
    readonly Ahead ahead;
    readonly SavedDrawings savedDrawings;
    readonly Beginning beginning;
    readonly TaskCompletionSource firstPicture = new();
    Frame frame;
    float fitting; // pixels for each unit in this window
    float painted; // pixels for each unit in the finished pictures
    double resized, last;
    bool isComplete;
    Task<Frame>? icon; // null once the window has it

    public Play(Options options)
    {
        preferences = new Preferences(Preferences.UserFolder);
        Beginning.FindAhead(options);
        window = new GameWindow("Latchlight", options.Size, preferences);
        frame = window.Frame;
        LastPicture.Show(frame);
        Task.Run(() => // not earlier, because it would delay the window
        {
            GC.TryStartNoGCRegion(StartMemory); // a collection in between takes a tenth of the time until the first room
            Beginning.ReadAhead(options, new Letterbox(frame.Width, frame.Height).Scale);
        });
        window.Show([frame.Area]);
        Log.Info("The last picture is shown.");

        run = new GameRun(preferences) { Language = Languages.Preferred };
        run.Sounds.MadeAfter = firstPicture.Task;
        hands = new Hands(window, run);
        (Outside.instance.OpenLink, Outside.instance.SwitchFullScreen, Outside.instance.Leave) = (OpenLink, window.SwitchFullScreen, hands.Leave);
        Outside.instance.FillsScreen = preferences.GetInt(GameWindow.FullScreen) == 1;
        compositor = new Compositor(run.Screen);
        ahead = new Ahead(run.Screen, Wake) { Tidied = Memory.GiveBackRest };
        savedDrawings = new SavedDrawings(run.Screen, Wake, firstPicture.Task);
        beginning = new Beginning(options);
    }

    double Now => watch.Elapsed.TotalSeconds;

    /// <summary>Runs the game until the player leaves. Once it has begun, a fault doesn't end it: the scene opens again as it was last saved.</summary>
    public void Run()
    {
        Action next = RunStrictly;
        while (!hands.WantToLeave)
        {
            try
            {
                next();
                next = RunStrictly;
            }
            catch (Exception e) when (isComplete && LevelChanger.instance.CanOpenAgain)
            {
                Log.Error(e);
                next = LevelChanger.instance.OpenAgain; // this may fail, too, because it first closes the broken scene
            }
        }
    }

    /// <summary>Runs the game until the player leaves or anything fails. Tests use this, so that they notice every fault.</summary>
    public void RunStrictly()
    {
        while (!hands.WantToLeave)
        {
            bool isNews = Wait();
            LetTimePass();
            if (isNews)
            {
                hands.Hear();
                run.Advance(0); // so that the very next picture answers a press
                hands.Hover();
            }
            savedDrawings.GoOn();
            Draw();
            Complete();
        }
        if (Beginning.IsLoading) return;
        LevelChanger.instance.ShowSceneAlone();
        compositor.Draw(frame, painted);
        LastPicture.Keep(frame);
    }

    static void OpenLink(string address)
    {
        if (!SDL_OpenURL(address)) Log.Info($"This desktop can't open {address}: {SDL_GetError()}");
    }

    static Frame PaintIcon()
    {
        var stage = new Stage(new Drawings(Content.File(Path.Combine("content", "interface")))["icon"]);
        stage.Refresh();
        return stage.Picture;
    }

    /// <returns>False if nothing happened meanwhile.</returns>
    bool Wait()
    {
        bool isLoading = Beginning.IsLoading;
        double interval = isLoading ? LoadingStep : window.Interval;
        double change = isLoading ? 0 : run.IsAway ? double.PositiveInfinity : run.Clock.NextChange;
        double until = last + Math.Max(interval, change);
        if (painted != fitting) until = Math.Min(until, resized + Rest);
        // The player's input is shown at once, but never faster than the display can.
        if (!Sleep(until - Now)) return false;
        Thread.Sleep(TimeSpan.FromSeconds(Math.Max(0, last + interval - Now)));
        return true;
    }

    /// <returns>False if the time was over before anything happened.</returns>
    static unsafe bool Sleep(double seconds) => SDL_WaitEventTimeout(null, seconds * 1000 < int.MaxValue ? Math.Max(0, (int)(seconds * 1000)) : -1);

    static unsafe void Wake()
    {
        var wake = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_USER };
        SDL_PushEvent(&wake);
    }

    void LetTimePass()
    {
        double now = Now;
        run.IsHeard = Speaker.IsHeard;
        run.Advance(Beginning.IsLoading ? Math.Max(now - last, Clock.Frame) : now - last);
        last = now;
        run.IsAway = window.IsAway && !Beginning.IsLoading;
    }

    /// <summary>Does what can wait until the player sees something.</summary>
    void Complete()
    {
        if (icon is { IsCompleted: true })
        {
            window.SetIcon(icon.Result);
            icon = null;
        }
        if (isComplete || !beginning.GoOn()) return;
        isComplete = true;
        Memory.GiveBack(); // until now the game reused it, which is faster
        try
        {
            if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion) GC.EndNoGCRegion();
        }
        catch (InvalidOperationException)
        {
            // The start needed more memory than that, so the region ended by itself, just after the question.
        }
        firstPicture.SetResult();
        Speaker.Open(run.Sounds);
        icon = Task.Run(PaintIcon);
        icon.ContinueWith(_ => Wake());
    }

    void Draw()
    {
        var before = frame;
        frame = window.Frame;
        bool isEmpty = frame != before || hands.NeedPicture;
        hands.NeedPicture = false;
        Fit();
        ahead.GoOn(painted, run.IsCalm);

        IReadOnlyList<SKRectI> changed = [];
        if (!Beginning.IsLoading) changed = compositor.Draw(frame, painted);
        else if (frame != before) LastPicture.Show(frame);
        window.Show(isEmpty ? [frame.Area] : changed);
        last = Math.Max(last, Now - LongestStep);
    }

    void Fit()
    {
        float scale = new Letterbox(frame.Width, frame.Height).Scale;
        if (scale != fitting) (fitting, resized) = (scale, Now);
        if (painted == 0 || Now - resized >= Rest) painted = fitting;
    }

    /// <summary>Saves everything and closes the window.</summary>
    public void Dispose()
    {
        run.Dispose();
        window.Dispose();
        Speaker.Close();
        preferences.Dispose();
    }
}
