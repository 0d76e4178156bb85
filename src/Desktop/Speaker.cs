using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Plays the game's sounds. Without a sound device the game goes on in silence, until there is one.</summary>
/// <remarks>Opening or closing the sound can block if the sound server hangs. That's why it happens on a thread of its own.</remarks>
static unsafe class Speaker
{
    const int Rate = 44100, Channels = 2;

    // In milliseconds. A device that asks for no samples for a Gap isn't heard.
    // After a LongGap it is gone, or its server hangs: some take two seconds to start.
    const int Gap = 500, LongGap = 5_000, Retry = 20_000, Farewell = 500, Patience = 250;

    static readonly ManualResetEventSlim isOver = new();
    static readonly AutoResetEvent windowRests = new(false);
    static volatile ManualResetEventSlim changed = new();

    static Thread? thread;
    static SoundMixer mixer = null!;
    static float[] block = [];
    static long asked = -Gap;

    /// <summary>True if a device plays the sounds now.</summary>
    public static bool IsHeard => Environment.TickCount64 - Volatile.Read(ref asked) < Gap;

    public static void Open(SoundMixer sounds)
    {
        mixer = sounds;
        isOver.Reset();
        thread = new Thread(Work) { IsBackground = true, Name = "Speaker" };
        thread.Start();
    }

    public static void Close()
    {
        isOver.Set();
        thread?.Join(Farewell); // a thread that hangs ends with the game
    }

    static void Work()
    {
        SilenceAlsa();
        bool wasHeard;
        do wasHeard = PlayAsLongAsHeard();
        while (!isOver.Wait(wasHeard ? LongGap : Retry));
    }

    /// <summary>Keeps Linux from printing at length that there is no sound device.</summary>
    static void SilenceAlsa()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint alsa)) return;
        if (NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&SayNothing);
    }

    /// <returns>False if there is no device to play on.</returns>
    static bool PlayAsLongAsHeard()
    {
        bool isReady = false;
        WhileWindowRests(() => isReady = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO));
        if (!isReady) return false;
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Rate };
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        bool isOpen = stream != null && SDL_ResumeAudioStreamDevice(stream);
        // So that SDL doesn't take the device itself while the sound server restarts.
        if (isOpen) SDL_SetHint(SDL_HINT_AUDIO_DRIVER, SDL_GetCurrentAudioDriver());
        long opened = Environment.TickCount64;
        while (isOpen && !isOver.Wait(Gap) && IsThere(stream) && Environment.TickCount64 - Math.Max(opened, Volatile.Read(ref asked)) < LongGap) { }
        SDL_DestroyAudioStream(stream);
        WhileWindowRests(() => SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO));
        return isOpen;
    }

    /// <summary>False once the sound server has ended. SDL keeps asking the old one and never finds the next.
    /// Other systems have no such server, and SDL moves to another device by itself.</summary>
    static bool IsThere(SDL_AudioStream* stream)
    {
        if (!OperatingSystem.IsLinux()) return true;
        string? name = SDL_GetAudioDeviceName(SDL_GetAudioStreamDevice(stream));
        using var devices = SDL_GetAudioPlaybackDevices();
        for (int i = 0; i < devices?.Count; i++) if (SDL_GetAudioDeviceName(devices[i]) == name) return true;
        return false;
    }

    /// <summary>Runs an action while the window's thread stands still.
    /// Whenever the window asks for events, SDL also looks after its sound, in memory that it allocates and frees here without a lock.</summary>
    static void WhileWindowRests(Action act)
    {
        var done = changed = new ManualResetEventSlim(); // a new one each time, because the next call may begin before the window's thread is awake
        SDL_RunOnMainThread(&Rest, 0, false);
        WaitHandle.WaitAny([windowRests, isOver.WaitHandle]); // when the game ends, the window's thread waits in Close
        act();
        done.Set();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Rest(nint nothing)
    {
        var done = changed;
        windowRests.Set();
        done.Wait(Patience); // no longer, because the sound server may hang
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void SayNothing() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint data, SDL_AudioStream* stream, int wanted, int total)
    {
        Volatile.Write(ref asked, Environment.TickCount64);
        int samples = wanted / sizeof(float) / Channels * Channels;
        if (samples <= 0) return;
        if (block.Length < samples) block = new float[samples];
        mixer.Mix(block.AsSpan(0, samples));
        fixed (float* start = block) SDL_PutAudioStreamData(stream, (nint)start, samples * sizeof(float));
    }
}
