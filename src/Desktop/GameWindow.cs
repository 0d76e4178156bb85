using System.Numerics;
using Art;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop;

/// <summary>The window and the memory behind it, which the game draws on directly.</summary>
sealed unsafe class GameWindow : IDisposable
{
    readonly SDL_Window* window;
    SDL_Surface* surface;
    nint pixels;
    Frame? frame;

    public GameWindow(string title, int width, int height)
    {
        // The game paints on the processor: where the system shows such memory itself, a graphics driver in between costs ten times as much.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window == null) throw new IOException($"No window can be opened: {SDL_GetError()}");
        SDL_SetWindowMinimumSize(window, 640, 360);
    }

    /// <summary>What the window shows. After a change of size it is another, empty one.</summary>
    public Frame Frame
    {
        get
        {
            surface = SDL_GetWindowSurface(window);
            if (surface == null) throw new IOException($"Nothing can be drawn in the window: {SDL_GetError()}");
            if (frame == null || surface->pixels != pixels || surface->w != frame.Width || surface->h != frame.Height)
                frame = new Frame(pixels = surface->pixels, surface->w, surface->h, surface->pitch);
            return frame;
        }
    }

    public void Show(IReadOnlyList<SKRectI> changed)
    {
        if (changed.Count == 0) return;
        var areas = stackalloc SDL_Rect[changed.Count];
        for (int i = 0; i < changed.Count; i++) areas[i] = new() { x = changed[i].Left, y = changed[i].Top, w = changed[i].Width, h = changed[i].Height };
        SDL_UpdateWindowSurfaceRects(window, areas, changed.Count);
    }

    /// <summary>From where the mouse is to the units of the game.</summary>
    public Vector2 ToGame(float x, float y)
    {
        var frame = Frame;
        return new Letterbox(frame.Width, frame.Height).FromPixels(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));
    }

    public void SwitchFullScreen() => SDL_SetWindowFullscreen(window, !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN));

    public void Dispose() => SDL_DestroyWindow(window);
}
