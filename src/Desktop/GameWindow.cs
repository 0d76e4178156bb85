using System.Numerics;
using Art;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window and its memory, on which the game draws directly.</summary>
sealed unsafe class GameWindow : IDisposable
{
    /// <summary>The names under which the preferences remember how the player left the window.</summary>
    public const string FullScreen = "isFullScreen";
    const string Maximized = "isMaximized", Width = "windowWidth", Height = "windowHeight";

    const double UsualRate = 60;
    const float FirstPart = 2 / 3f; // of the screen, when the game starts for the first time

    readonly Preferences preferences;
    readonly SDL_Window* window;
    SDL_Surface* between; // what the game draws on if the window's own memory has other colours
    nint pixels;
    Frame? frame;

    /// <param name="size">Null to open the window as the player left it.</param>
    public GameWindow(string title, SKSizeI? size, Preferences? preferences = null)
    {
        this.preferences = preferences ??= new Preferences();
        SDL_SetHint(SDL_HINT_APP_NAME, title);
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8); // X11 reports each click twice, for the mouse and for the pointer. SDL takes a short one for two.
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new Refusal($"There is no desktop to open a window on: {SDL_GetError()}.");
        // The game paints on the processor. X11 shows such memory by itself, and a graphics driver in between costs ten times as much.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        var flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (preferences.GetInt(FullScreen) == 1) flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        if (size == null && preferences.GetInt(Maximized) == 1) flags |= SDL_WindowFlags.SDL_WINDOW_MAXIMIZED;
        var own = size ?? OwnSize();
        window = SDL_CreateWindow(title, own.Width, own.Height, flags);
        if (window == null) throw new Refusal($"No window can be opened: {SDL_GetError()}.");
        SDL_FlushEvent(SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED); // the first size isn't a change: nothing is drawn yet
        SDL_SetWindowMinimumSize(window, Screen.Width / 2, Screen.Height / 2);
    }

    /// <summary>The size as the player left it. The first time, a good part of the screen, if that is enough for the game.
    /// Never more than the screen holds.</summary>
    SKSizeI OwnSize()
    {
        SDL_Rect area;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &area)) return new(Screen.Width, Screen.Height);
        float full = new Letterbox(area.w, area.h).Scale, first = Math.Min(full, Math.Max(1, full * FirstPart));
        int width = preferences.GetInt(Width, (int)(Screen.Width * first)), height = preferences.GetInt(Height, (int)(Screen.Height * first));
        return new(Math.Min(area.w, width), Math.Min(area.h, height));
    }

    /// <summary>Saves the window's size. While the window fills the screen, the size from before stays.</summary>
    void KeepSize()
    {
        var flags = SDL_GetWindowFlags(window);
        if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) return;
        bool isMaximized = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
        preferences.SetInt(Maximized, isMaximized ? 1 : 0);
        if (isMaximized) return;
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        preferences.SetInt(Width, width);
        preferences.SetInt(Height, height);
    }

    /// <summary>The player has minimised the window.</summary>
    public bool IsAway => SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    /// <summary>The picture that the window shows. After a change of size it is another, empty one.</summary>
    public Frame Frame
    {
        get
        {
            var surface = SDL_GetWindowSurface(window);
            if (surface == null) throw new Refusal($"Nothing can be drawn in the window: {SDL_GetError()}.");
            if (surface->format is not (SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888)) surface = Between(surface);
            if (frame == null || surface->pixels != pixels || surface->w != frame.Width || surface->h != frame.Height)
                frame = new Frame(pixels = surface->pixels, surface->w, surface->h, surface->pitch);
            return frame;
        }
    }

    SDL_Surface* Between(SDL_Surface* surface)
    {
        SDL_SetSurfaceColorspace(surface, SDL_Colorspace.SDL_COLORSPACE_SRGB); // for HDR, SDL uses ten bits for each colour
        if (between != null && between->w == surface->w && between->h == surface->h) return between;
        SDL_DestroySurface(between);
        return between = SDL_CreateSurface(surface->w, surface->h, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888);
    }

    /// <summary>Call this when the window has new memory. Its address and size may be the same as before.</summary>
    public void Renew() => frame = null;

    /// <summary>Seconds from one picture of the display to the next.</summary>
    public double Interval
    {
        get
        {
            var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return 1 / (mode == null || mode->refresh_rate < 1 ? UsualRate : mode->refresh_rate);
        }
    }

    /// <summary>Shows the player what was drawn.</summary>
    public void Show(IReadOnlyList<SKRectI> changed)
    {
        if (changed.Count == 0) return;
        var areas = stackalloc SDL_Rect[changed.Count];
        for (int i = 0; i < changed.Count; i++) areas[i] = new() { x = changed[i].Left, y = changed[i].Top, w = changed[i].Width, h = changed[i].Height };
        for (int i = 0; between != null && i < changed.Count; i++) SDL_BlitSurface(between, &areas[i], SDL_GetWindowSurface(window), &areas[i]);
        SDL_UpdateWindowSurfaceRects(window, areas, changed.Count);
    }

    /// <summary>Converts a position of the mouse to the units of the game.</summary>
    public Vector2 ToGame(float x, float y)
    {
        var frame = Frame;
        return new Letterbox(frame.Width, frame.Height).FromPixels(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));
    }

    public void SwitchFullScreen()
    {
        KeepSize();
        SDL_SetWindowFullscreen(window, !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));
    }

    /// <param name="icon">Square.</param>
    public void SetIcon(Frame icon)
    {
        fixed (byte* start = icon.Row(0, 0, icon.Width))
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, (nint)start, icon.Width * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Shows a small message box of the system, for when the game's own window can't open.</summary>
    public static void Tell(string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Latchlight", text, null);

    public void Dispose()
    {
        KeepSize();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO); // only the video, because sound ends on its own thread
    }
}
