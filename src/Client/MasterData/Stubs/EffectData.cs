/// <summary>
/// Has string as first type argument; Create returns false without reading.
/// </summary>
public sealed class EffectData : DataParseImmediateDicAbstract<string, EffectElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class EffectElement;
