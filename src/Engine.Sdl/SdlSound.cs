using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Sdl;

/// <summary>Passes the mixer's samples to the sound card, if there is one.</summary>
public sealed unsafe class SdlSound : IDisposable
{
    static readonly float[] Block = new float[2048];

    SDL_AudioStream* _stream;
    bool _isUncertain;

    /// <summary>Opens the sound device that is chosen in the system's settings. Without a sound device, the game runs silently.</summary>
    public SdlSound()
    {
        if (!Start())
            Log.Info("sound", $"No sound card can be used ({SDL_GetError()}): the game is silent.");
    }

    /// <summary>Reacts to sound devices that are connected or disconnected.</summary>
    public void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !AudioMixer.HasCard:
                Open();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
                _isUncertain = true;
                break;
            // The system moves the sound to another device by itself, but fails to do so when its sound service restarts. The game
            // therefore opens the device again when its window gets the focus.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED when _isUncertain || !AudioMixer.HasCard:
                Dispose();
                Start();
                break;
        }
    }

    public void Dispose()
    {
        AudioMixer.HasCard = false;
        if (_stream is not null)
            SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    bool Start()
    {
        _isUncertain = false;
        return SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) && Open();
    }

    bool Open()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = AudioMixer.Rate };
        _stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0);
        return AudioMixer.HasCard = _stream is not null && SDL_ResumeAudioStreamDevice(_stream);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint user, SDL_AudioStream* stream, int more, int total)
    {
        fixed (float* first = Block)
        {
            for (var left = more / sizeof(float); left > 0; left -= Block.Length)
            {
                var count = Math.Min(left + 1 & ~1, Block.Length);
                AudioMixer.Mix(Block.AsSpan(0, count));
                SDL_PutAudioStreamData(stream, (nint)first, count * sizeof(float));
            }
        }
    }
}
