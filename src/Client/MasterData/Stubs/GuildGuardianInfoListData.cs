/// <summary>
/// Loads no guardian infos: Create only returns false.
/// </summary>
public sealed class GuildGuardianInfoListData : DataParseAllDicAbstract<int, GuildGuardianInfoListElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildGuardianInfoListElement;
