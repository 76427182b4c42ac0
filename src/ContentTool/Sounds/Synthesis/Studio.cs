namespace ContentTool.Sounds;

/// <summary>Plays a score and records it.</summary>
public static class Studio
{
    public const int Rate = 32000;

    /// <summary>The samples of the left and the right side.</summary>
    public static (float[] Left, float[] Right) Record(Score score)
    {
        var end = score.Notes.Count == 0 ? 0 : score.Notes.Max(n => n.Start + n.Length);
        var length = (int)MathF.Round((score.Kind == ScoreKind.Effect ? end : score.Length) * Rate);
        var whole = length + (int)((score.RoomTime + 6) * Rate);
        float[] left = new float[whole], right = new float[whole], echoLeft = new float[whole], echoRight = new float[whole], chorus = new float[whole];

        var buffer = new float[1024];
        for (var i = 0; i < score.Notes.Count; i++)
        {
            var note = score.Notes[i];
            var instrument = score.Notes[i].Instrument;
            var from = (int)(note.Start * Rate);
            for (var part = 0; part < instrument.Layers.Count; part++)
            {
                var player = new NotePlayer(instrument.Layers[part], note, Rate, (uint)(i * 31 + part));
                var count = Math.Min(player.Length, whole - from);
                if (buffer.Length < count)
                    buffer = new float[count * 2];
                var sound = buffer.AsSpan(0, count);
                sound.Clear();
                player.AddTo(sound, instrument.Gain);
                Add(sound, left.AsSpan(from), MathF.Sqrt(1 - instrument.Pan));
                Add(sound, right.AsSpan(from), MathF.Sqrt(1 + instrument.Pan));
                Add(sound, echoLeft.AsSpan(from), instrument.Echo * MathF.Sqrt(1 - instrument.Pan));
                Add(sound, echoRight.AsSpan(from), instrument.Echo * MathF.Sqrt(1 + instrument.Pan));
                Add(sound, chorus.AsSpan(from), instrument.Chorus);
            }
        }
        Chorus.Add(chorus, left, right, Rate);
        Chorus.Add(chorus, echoLeft, echoRight, Rate);
        new Room(score.RoomTime, score.RoomSoftness, Rate).Add(echoLeft, echoRight, left, right);

        if (score.Kind == ScoreKind.Effect)
            length = Loudness.TrimEnd(left, right, Rate);
        else if (score.Kind == ScoreKind.Surround)
            length = Math.Min(Blend(left, length), Blend(right, length));
        else
        {
            Fold(left, length);
            Fold(right, length);
        }
        left = left[..length];
        right = right[..length];
        if (score.Kind == ScoreKind.Music)
        {
            Brighten(left);
            Brighten(right);
        }
        Loudness.Set(left, right, Rate, score.Kind, score.Level);
        return (left, right);
    }

    static void Add(ReadOnlySpan<float> sound, Span<float> output, float gain)
    {
        if (gain == 0)
            return;
        for (var i = 0; i < sound.Length; i++)
            output[i] += gain * sound[i];
    }

    // Many soft instruments together sound as if a cloth hung before them.
    static void Brighten(Span<float> sound)
    {
        var treble = new Filter(Pass.High, 0.6f);
        treble.Tune(2600, Rate);
        // Beginning at the end keeps a loop without a seam.
        foreach (var sample in sound[^Math.Min(sound.Length, 1000)..])
            treble.Next(sample);
        foreach (ref var sample in sound)
            sample += 0.5f * treble.Next(sample);
    }

    /// <summary>The sound that goes on after the end belongs to the next round: that is why nobody hears where it begins.</summary>
    static void Fold(Span<float> sound, int length)
    {
        for (var i = length; i < sound.Length; i++)
            sound[(i - length) % length] += sound[i];
    }

    /// <summary>What never pauses loses its last seconds: they fade away under the first ones.</summary>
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
