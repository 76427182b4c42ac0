/// <summary>
/// Parses no style levels, as Create returns false for any bytes.
/// </summary>
public sealed class GuildStyleLevelData : DataParseAllListAbstract<int, GuildStyleLevelElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildStyleLevelElement;
