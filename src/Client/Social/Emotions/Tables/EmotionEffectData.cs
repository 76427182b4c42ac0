/// <summary>The effects with which gestures begin, and how likely each is.</summary>
public sealed class EmotionEffectData : DataParseAllListAbstract<int, EmotionEffectElement>
{
    const int Whole = 1_000_000, Percent = Whole / 100;

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, effect => effect.id);

    /// <summary>The same value picks the same effect wherever the gesture is seen.</summary>
    public EmotionEffectElement? GetRandomEffect(int id, int random_value)
    {
        var rest = random_value % Whole + 1;
        foreach (var effect in FindInternal(id))
        {
            rest -= (int)(effect.probability * Percent);
            if (rest <= 0)
                return effect;
        }
        return null;
    }
}

public sealed class EmotionEffectElement : ITableRecord
{
    public int id;
    public string effect_id = "";
    public float play_time;

    /// <summary>In percent. Groups of less than 100 may begin without any.</summary>
    public float probability;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref effect_id, "Effects");
        c.F32(ref play_time);
        c.F32(ref probability);
    }
}
