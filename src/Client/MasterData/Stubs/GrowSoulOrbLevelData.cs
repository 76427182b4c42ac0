/// <summary>
/// Parses no orb levels: Create returns false for any input.
/// </summary>
public sealed class GrowSoulOrbLevelData : DataParseAllDicAbstract<int, GrowSoulOrbLevelElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GrowSoulOrbLevelElement;
