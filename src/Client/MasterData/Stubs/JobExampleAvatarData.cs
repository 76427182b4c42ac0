/// <summary>
/// Create returns false without reading avatars; the element type is empty.
/// </summary>
public sealed class JobExampleAvatarData : DataParseRecordDicAbstract<int, JobExampleAvatarElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class JobExampleAvatarElement;
