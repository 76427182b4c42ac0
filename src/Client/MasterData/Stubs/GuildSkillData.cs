/// <summary>
/// Loads no guild skills; Create returns false whatever it receives.
/// </summary>
public sealed class GuildSkillData : DataParseRecordDicAbstract<int, GuildSkillElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class GuildSkillElement;
