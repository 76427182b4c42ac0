using System.Runtime.InteropServices;

namespace ContentTool.Sounds;

/// <summary>Renders a score to samples.</summary>
public static class Studio
{
    public const int Rate = 32000;

    /// <summary>Number of samples that are rendered and mixed at a time. They fit into the processor's fastest cache.</summary>
    public const int Stretch = 4096;

    /// <summary>Returns the samples of the left and the right channel.</summary>
    public static (float[] Left, float[] Right) Record(Score score)
    {
        var end = score.Notes.Count == 0 ? 0 : score.Notes.Max(n => n.Start + n.Length);
        var length = (int)MathF.Round((score.Kind == ScoreKind.Effect ? end : score.Length) * Rate);
        var tail = (int)((score.RoomTime + 6) * Rate);
        // Mixes the reverberation that remains after the end of the music into its beginning, so that nobody can hear where the loop
        // starts.
        float[] left = new float[score.Kind == ScoreKind.Music ? length : length + tail], right = new float[left.Length];
        Play(score, length + tail, left, right);
        if (score.Kind == ScoreKind.Effect)
            length = Loudness.TrimEnd(left, right, Rate);
        else if (score.Kind == ScoreKind.Surround)
            length = Math.Min(Blend(left, length), Blend(right, length));
        Array.Resize(ref left, length);
        Array.Resize(ref right, length);
        if (score.Kind == ScoreKind.Music)
        {
            Brighten(left);
            Brighten(right);
        }
        Loudness.Set(left, right, Rate, score.Kind, score.Level);
        return (left, right);
    }

    static void Play(Score score, int length, float[] left, float[] right)
    {
        var tracks = score.Notes.Index().GroupBy(entry => entry.Item.Instrument).Select(notes => new Track(notes.Key, notes)).ToArray();
        var chorus = tracks.Any(track => track.Instrument.Chorus > 0) ? new Chorus(Rate) : null;
        var room = new Room(score.RoomTime, score.RoomSoftness, Rate);
        float[] soundLeft = new float[Stretch], soundRight = new float[Stretch], echoLeft = new float[Stretch], echoRight = new float[Stretch];
        float[] voice = new float[Stretch], wideLeft = new float[Stretch], wideRight = new float[Stretch];
        var silence = (int)(score.RoomTime * Rate);
        for (var start = 0; start < Math.Min(length, silence); start += Stretch)
        {
            if (!Array.TrueForAll(tracks, track => track.HasEnded))
                silence = start + Stretch + (int)(score.RoomTime * Rate);
            foreach (var sound in (ReadOnlySpan<float[]>)[soundLeft, soundRight, echoLeft, echoRight, voice])
                Array.Clear(sound);
            foreach (var track in tracks)
            {
                var sound = track.Play(start);
                var instrument = track.Instrument;
                var (ofLeft, ofRight) = (MathF.Sqrt(1 - instrument.Pan), MathF.Sqrt(1 + instrument.Pan));
                Add(sound, soundLeft, ofLeft);
                Add(sound, soundRight, ofRight);
                Add(sound, echoLeft, ofLeft * instrument.Echo);
                Add(sound, echoRight, ofRight * instrument.Echo);
                Add(sound, voice, instrument.Chorus);
            }
            if (chorus is not null)
            {
                chorus.Play(voice, wideLeft, wideRight);
                Add(wideLeft, soundLeft, 1);
                Add(wideRight, soundRight, 1);
                Add(wideLeft, echoLeft, 1);
                Add(wideRight, echoRight, 1);
            }
            room.Add(echoLeft, echoRight, soundLeft, soundRight);
            for (var i = 0; i < Math.Min(Stretch, length - start); i++)
            {
                left[(start + i) % left.Length] += soundLeft[i];
                right[(start + i) % left.Length] += soundRight[i];
            }
        }
    }

    static void Add(ReadOnlySpan<float> sound, Span<float> output, float gain)
    {
        if (gain == 0)
            return;
        var from = MemoryMarshal.Cast<float, Vector<float>>(sound);
        var to = MemoryMarshal.Cast<float, Vector<float>>(output);
        for (var i = 0; i < from.Length; i++)
            to[i] += gain * from[i];
    }

    // Adds some treble, because many soft instruments together sound dull.
    static void Brighten(Span<float> sound)
    {
        var treble = new Filter(Pass.High, 0.6f);
        treble.Tune(2600, Rate);
        // Runs the filter over the end of the sound first. It then begins in the right state, and no seam can be heard in the loop.
        treble.Apply(sound[^Math.Min(sound.Length, 1000)..].ToArray());
        var heard = new float[Stretch];
        for (; sound.Length > 0; sound = sound[Math.Min(sound.Length, Stretch)..])
        {
            var part = sound[..Math.Min(sound.Length, Stretch)];
            part.CopyTo(heard);
            treble.Apply(heard.AsSpan(0, part.Length));
            for (var i = 0; i < part.Length; i++)
                part[i] += 0.5f * heard[i];
        }
    }

    /// <summary>Cross-fades the last seconds of a looped sound into its first ones, and returns its new length.</summary>
    static int Blend(Span<float> sound, int length)
    {
        var fade = Math.Min(2 * Rate, length / 3);
        length -= fade;
        for (var i = 0; i < fade; i++)
        {
            var (fresh, old) = MathF.SinCos(MathF.PI / 2 * i / fade);
            sound[i] = fresh * sound[i] + old * sound[length + i];
        }
        return length;
    }
}
