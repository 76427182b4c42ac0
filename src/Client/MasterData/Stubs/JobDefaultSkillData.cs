/// <summary>
/// Loads no default skills, as Create returns false for any input.
/// </summary>
public sealed class JobDefaultSkillData : DataParseRecordListAbstract<int, JobDefaultSkillElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class JobDefaultSkillElement;
