using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Sdl;

/// <summary>Gives the mixer's samples to the sound card, if there is one.</summary>
public sealed unsafe class SdlSound : IDisposable
{
    static readonly float[] Block = new float[2048];

    readonly SDL_AudioStream* _stream;

    /// <summary>Opens the card that the player chose in the system. Without one the game goes on silently.</summary>
    public SdlSound()
    {
        var form = new SDL_AudioSpec { format = SDL_AudioFormat.SDL_AUDIO_F32LE, channels = 2, freq = AudioMixer.Rate };
        _stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, &Fill, 0)
            : null;
        AudioMixer.HasCard = _stream is not null && SDL_ResumeAudioStreamDevice(_stream);
        if (!AudioMixer.HasCard)
            Log.Info("sound", $"No sound card can be used ({SDL_GetError()}): the game is silent.");
    }

    public void Dispose()
    {
        AudioMixer.HasCard = false;
        if (_stream is not null)
            SDL_DestroyAudioStream(_stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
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
