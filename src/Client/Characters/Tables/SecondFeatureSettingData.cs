/// <summary>What each later job asks of a character.</summary>
public sealed class SecondFeatureSettingData : DataParseAllDicAbstract<int, SecondFeatureSettingElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, setting => setting.jobId);

    public SecondFeatureSettingElement? Find(int jobId) => FindInternal(jobId);
}
