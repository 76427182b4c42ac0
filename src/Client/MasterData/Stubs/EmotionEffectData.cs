/// <summary>
/// Create returns false without parsing, so it fills no effect ids or times.
/// </summary>
public sealed class EmotionEffectData : DataParseAllListAbstract<int, EmotionEffectElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class EmotionEffectElement
{
    public string effect_id = "";
    public float play_time;
}
