/// <summary>
/// Declares an int-keyed record table whose Create ignores its input and returns false.
/// </summary>
public sealed class SkillData : DataParseRecordDicAbstract<int, SkillElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class SkillElement;
