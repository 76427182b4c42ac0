namespace Engine;

/// <summary>One sound that is playing. Only used while the mixer's lock is held.</summary>
sealed class AudioVoice(AudioClip clip, AudioSource source, float volume, double position, double delay, bool isLooping)
{
    /// <summary>Seconds of a sound that can be decoded while the sound card waits.</summary>
    const double LongestWay = 0.5;

    public readonly AudioClip Clip = clip;
    public readonly float Volume = volume;

    /// <summary>The source that plays the sound; null once the source has stopped it or the clip has ended.</summary>
    public AudioSource? Source = source;

    public double Position = position, Delay = delay, Pitch = source.Pitch;
    public float Left, Right, WantedLeft, WantedRight;
    public bool IsLooping = isLooping, IsFresh = true;

    AudioStream? _stream;
    BackgroundWork<AudioStream>? _search;

    public bool IsOver => !IsLooping && Position >= Clip.Frames;

    /// <summary>Error in the sound's file; null if none was found so far.</summary>
    public string? Damage => _stream?.Damage;

    /// <summary>Advances the sound by some seconds: first the delay passes, then the play position moves.</summary>
    public void Advance(double seconds)
    {
        var late = seconds - Delay;
        Delay = Math.Max(0, -late);
        if (late > 0)
            MoveTo(Position + late * Clip.Rate * Pitch);
    }

    public void MoveTo(double position) =>
        Position = IsLooping && Clip.Frames > 0 ? position % Clip.Frames : Math.Min(position, Clip.Frames);

    /// <summary>Adds the samples of this sound to a buffer of left and right samples.</summary>
    public void Mix(Span<float> output, int rate)
    {
        var frames = output.Length / 2;
        var first = (int)Math.Min(frames, Math.Ceiling(Delay * rate));
        Delay = Math.Max(0, Delay - (double)frames / rate);
        if (first == frames)
            return;

        var samples = Clip.Samples;
        int channels = Clip.Channels, second = channels - 1, begin = 0, end = samples.Length / channels;
        var step = Pitch * Clip.Rate / rate;
        // Changes the volume gradually, because a sudden change would cause a click.
        float left = Left, right = Right;
        float leftStep = (WantedLeft - left) / (frames - first), rightStep = (WantedRight - right) / (frames - first);
        for (var i = first; i < frames; i++, left += leftStep, right += rightStep)
        {
            if (Position >= Clip.Frames)
            {
                if (!IsLooping || Clip.Frames == 0)
                    break;
                Position -= Clip.Frames;
            }
            var at = (int)Position;
            if (at < begin || at >= end)
            {
                if (Decode(at) is not { } stream)
                {
                    // The sound is silent now, so it has nothing to fade out if it is stopped, and later begins without a click.
                    Left = Right = 0;
                    return;
                }
                samples = stream.Samples;
                begin = stream.First;
                end = stream.End;
            }
            at = (at - begin) * channels;
            var next = at + channels < samples.Length ? at + channels : IsLooping ? 0 : at;
            var between = (float)(Position - (int)Position);
            output[2 * i] += float.Lerp(samples[at], samples[next], between) * left / short.MaxValue;
            output[2 * i + 1] += float.Lerp(samples[at + second], samples[next + second], between) * right / short.MaxValue;
            Position += step;
        }
        Left = WantedLeft;
        Right = WantedRight;
    }

    /// <summary>
    /// Decodes the piece with this sample. Returns null while a long way up to there is decoded in the background. In the sound card's thread,
    /// this would interrupt all sounds: it takes a quarter of a second for three minutes of music.
    /// </summary>
    AudioStream? Decode(int frame)
    {
        if (_search is { IsDone: true, Result: var found })
            (_stream, _search) = (found, null);
        if (_search is null && (_stream?.WayTo(frame) ?? frame) > Clip.Rate * LongestWay)
            _search = Search(frame);
        if (_search is not null)
            return null;
        _stream ??= Clip.Open();
        if (frame < _stream.First || frame >= _stream.End)
            _stream.MoveTo(frame);
        return _stream;
    }

    BackgroundWork<AudioStream> Search(int frame) => BackgroundWork.Start(() =>
    {
        var stream = Clip.Open();
        stream.MoveTo(frame);
        return stream;
    });
}
