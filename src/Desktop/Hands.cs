using System.Numerics;
using Latchlight;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Passes the player's input to the game: one finger or mouse, and a few keys.</summary>
sealed unsafe class Hands(GameWindow window, GameRun run)
{
    static readonly Vector2 outside = new(-1, -1);

    readonly SDL_Cursor*
        arrow = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT),
        hand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER),
        pull = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_MOVE);
    BaseButton? over;
    SDL_MouseID? pressed; // the mouse whose button is down; all others are ignored until it is released

    /// <summary>True once the player wants to leave: the window must close.</summary>
    public bool WantToLeave { get; private set; }

    public void Leave() => WantToLeave = true;

    /// <summary>True if the system has lost the window's picture.</summary>
    public bool NeedPicture { get; set; }

    public void Hear()
    {
        SDL_Event next;
        while (SDL_PollEvent(&next)) Hear(next);
    }

    void Hear(in SDL_Event next)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Leave();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                NeedPicture = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                window.Renew();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN or SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                Outside.instance.FillsScreen = next.Type == SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN;
                run.Preferences.SetInt(GameWindow.FullScreen, Outside.instance.FillsScreen ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when pressed == null || pressed == next.motion.which:
                run.Finger.Move(window.ToGame(next.motion.x, next.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MOUSE_LEAVE when pressed == null:
                run.Finger.Move(outside);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when pressed == null && next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                pressed = next.button.which;
                run.Finger.Press(window.ToGame(next.button.x, next.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when pressed == null && next.button.Button == SDLButton.SDL_BUTTON_RIGHT
                && LevelChanger.instance.Current is { HasWindow: false }:
                run.Finger.TurnBack();
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when pressed == next.button.which && next.button.Button == SDLButton.SDL_BUTTON_LEFT:
                run.Finger.Release(window.ToGame(next.button.x, next.button.y));
                if (pressed == SDL_TOUCH_MOUSEID) run.Finger.Move(outside);
                pressed = null;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL when LevelChanger.instance.Current is { HasWindow: false }:
                run.Finger.Turn(next.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !next.key.repeat:
                Hear(next.key.key, next.key.mod);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when ArrowOf(next.key.key) is not 0 and var arrow && arrow == run.Finger.Arrow:
                run.Finger.Arrow = 0;
                break;
        }
    }

    void Hear(SDL_Keycode key, SDL_Keymod with)
    {
        if (key == SDL_Keycode.SDLK_ESCAPE) LevelChanger.instance.Current?.Back();
        if (ArrowOf(key) is not 0 and var arrow) run.Finger.Arrow = arrow;
        if (key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z) run.Finger.Typed?.Invoke((char)key);
        if (key == SDL_Keycode.SDLK_F11 || key == SDL_Keycode.SDLK_RETURN && (with & SDL_Keymod.SDL_KMOD_ALT) != 0) window.SwitchFullScreen();
    }

    static int ArrowOf(SDL_Keycode key) => key switch { SDL_Keycode.SDLK_LEFT => -1, SDL_Keycode.SDLK_RIGHT => 1, _ => 0 };

    /// <summary>Shows what the pointer is over. Players find out for themselves what can be pressed in a room.
    /// Things that can be pulled do show it, or players would only press them.</summary>
    public void Hover()
    {
        var now = run.Finger.Over;
        if (over == now) return;
        (over as InterfaceButton)?.Hover(false);
        over = now;
        (over as InterfaceButton)?.Hover(true);
        SDL_SetCursor(over is { TakesPull: true } ? pull : over is null or ClickButton ? arrow : hand);
    }
}
