/// <summary>
/// Create returns false without parsing, and its elements hold no data.
/// </summary>
public sealed class GuildStyleData : DataParseAllDicAbstract<int, GuildStyleElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildStyleElement;
