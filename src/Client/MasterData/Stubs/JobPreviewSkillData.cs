/// <summary>
/// Parses no preview skills; Create returns false even for null bytes.
/// </summary>
public sealed class JobPreviewSkillData : DataParseRecordListAbstract<int, JobPreviewSkillElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class JobPreviewSkillElement;
