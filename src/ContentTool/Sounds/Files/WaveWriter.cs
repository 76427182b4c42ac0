namespace ContentTool.Sounds;

/// <summary>Writes one channel as it is: short sounds keep their edges.</summary>
public static class WaveWriter
{
    const int LoopInfo = 60;

    public static byte[] Write(ReadOnlySpan<float> samples, int rate, bool isLoop)
    {
        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write("RIFF"u8);
        writer.Write(36 + samples.Length * 2 + (isLoop ? 8 + LoopInfo : 0));
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write((short)1);
        writer.Write((short)1);
        writer.Write(rate);
        writer.Write(rate * 2);
        writer.Write((short)2);
        writer.Write((short)16);
        if (isLoop)
        {
            // One loop from the first to the last sample; all else is for samplers.
            writer.Write("smpl"u8);
            writer.Write(LoopInfo);
            writer.Write(new byte[28]);
            writer.Write(1);
            writer.Write(new byte[16]);
            writer.Write(samples.Length - 1);
            writer.Write(new byte[8]);
        }
        writer.Write("data"u8);
        writer.Write(samples.Length * 2);
        foreach (var sample in samples)
            writer.Write((short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue));
        return file.ToArray();
    }
}
