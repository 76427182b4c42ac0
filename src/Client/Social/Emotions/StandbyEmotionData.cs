/// <summary>Table of the gestures that characters make automatically while they stand idle, by sex.</summary>
public sealed class StandbyEmotionData : DataParseAllListAbstract<byte, StandbyEmotionElement>
{
    const float SeedRange = 1u << 31;

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadByte(), ReadElement, emotion => emotion.sexNo);

    /// <summary>Selects a gesture at random, according to the weights. The seed must lie between 0 and 2^31.</summary>
    public StandbyEmotionElement? GetElement(byte sexNo, int seedVal)
    {
        var rows = FindInternal(sexNo);
        var left = (int)(MathF.Abs(seedVal) / SeedRange * rows.Sum(row => row.probability));
        return rows.Find(row => (left -= row.probability) < 0);
    }
}

public sealed class StandbyEmotionElement : ITableRecord
{
    /// <summary>Sex of the character: 0 male, 1 female.</summary>
    public byte sexNo;
    public int emotionNo;

    /// <summary>Weight of the gesture when one of the same sex is selected at random.</summary>
    public int probability;

    public void Fields(RecordCodec c)
    {
        c.U8(ref sexNo);
        c.I32(ref emotionNo, "Emotion");
        c.I32(ref probability);
    }
}
