using System.Diagnostics;
using Latchlight;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Hands the player's hands and the time to the game, and its pictures to the window.</summary>
sealed class GameLoop(GameWindow window, Run run)
{
    const int LeftButton = 1;

    readonly Compositor compositor = new(run.Screen);
    bool isOver;

    public void Play()
    {
        var watch = Stopwatch.StartNew();
        double last = 0;
        while (!isOver)
        {
            Listen();
            double now = watch.Elapsed.TotalSeconds;
            run.Advance(now - last);
            last = now;
            window.Show(compositor.Draw(window.Frame));
        }
    }

    unsafe void Listen()
    {
        SDL_Event next;
        SDL_WaitEventTimeout(null, 15);
        while (SDL_PollEvent(&next)) Hear(next);
    }

    void Hear(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                isOver = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                run.Finger.Move(window.ToGame(next.motion.x, next.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when next.button.button == LeftButton:
                run.Finger.Press(window.ToGame(next.button.x, next.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when next.button.button == LeftButton:
                run.Finger.Release(window.ToGame(next.button.x, next.button.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when next.key.key == SDL_Keycode.SDLK_ESCAPE:
                LevelChanger.instance.Current?.Back();
                break;
        }
    }
}
