using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Desktop;

/// <summary>Lets the sounds of the game be heard. Without a sound device it plays on in silence.</summary>
static unsafe class Speaker
{
    const int Rate = 44100, Channels = 2;

    static SoundMixer mixer = null!;
    static float[] block = [];

    public static void Open(Run run)
    {
        mixer = run.Sounds;
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libasound.so.2", out nint alsa) && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)setHandler)(&SayNothing); // else it tells the player at length that there is no device
        var format = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = Channels, freq = Rate };
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) return;
        var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        run.IsHeard = stream != null && SDL_ResumeAudioStreamDevice(stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void SayNothing() { }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint data, SDL_AudioStream* stream, int wanted, int total)
    {
        int samples = wanted / sizeof(float) / Channels * Channels;
        if (samples <= 0) return;
        if (block.Length < samples) block = new float[samples];
        mixer.Mix(block.AsSpan(0, samples));
        fixed (float* start = block) SDL_PutAudioStreamData(stream, (nint)start, samples * sizeof(float));
    }
}
