/// <summary>Table of the visual effects with which gestures can begin, with their probabilities.</summary>
public sealed class EmotionEffectData : DataParseAllListAbstract<int, EmotionEffectElement>
{
    const int Whole = 1_000_000, Percent = Whole / 100;

    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, effect => effect.id);

    /// <summary>Selects an effect by a random value. All clients receive the same value, so they show the same effect.</summary>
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

    /// <summary>
    /// Probability of the effect in percent. If a gesture's effects add up to less than 100, it may begin without an effect.
    /// </summary>
    public float probability;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref effect_id, "Effects");
        c.F32(ref play_time);
        c.F32(ref probability);
    }
}
