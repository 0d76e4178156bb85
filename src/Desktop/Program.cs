using Desktop;
using Latchlight;
using SDL;
using static SDL.SDL3;

Log.Written += (level, line) => Console.Error.WriteLine(line);
SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
using var window = new GameWindow("Latchlight", 1280, 720);
using var run = new Run(new Preferences());
Opening.Level("Elmaq_01");
new GameLoop(window, run).Play();
