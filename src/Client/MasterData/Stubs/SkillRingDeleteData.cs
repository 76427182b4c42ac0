/// <summary>
/// Declares an int-keyed record table whose Create reads nothing and returns false.
/// </summary>
public sealed class SkillRingDeleteData : DataParseRecordDicAbstract<int, SkillRingDeleteElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SkillRingDeleteElement;
