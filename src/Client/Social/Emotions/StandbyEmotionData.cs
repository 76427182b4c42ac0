/// <summary>What characters do by themselves when they stand idle, by sex.</summary>
public sealed class StandbyEmotionData : DataParseAllListAbstract<byte, StandbyEmotionElement>
{
    const float SeedRange = 1u << 31;

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadByte(), ReadElement, emotion => emotion.sexNo);

    /// <summary>Picks one by its weight. The seed counts up to 2^31.</summary>
    public StandbyEmotionElement? GetElement(byte sexNo, int seedVal)
    {
        var rows = FindInternal(sexNo);
        var left = (int)(MathF.Abs(seedVal) / SeedRange * rows.Sum(row => row.probability));
        return rows.Find(row => (left -= row.probability) < 0);
    }
}

public sealed class StandbyEmotionElement : ITableRecord
{
    /// <summary>0 male, 1 female.</summary>
    public byte sexNo;
    public int emotionNo;

    /// <summary>Its weight among all of its sex.</summary>
    public int probability;

    public void Fields(RecordCodec c)
    {
        c.U8(ref sexNo);
        c.I32(ref emotionNo, "Emotion");
        c.I32(ref probability);
    }
}
