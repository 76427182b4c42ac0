/// <summary>
/// Loads no ring skills; Create returns false for any bytes.
/// </summary>
public sealed class FeatureRingSkillData : DataParseRecordListAbstract<int, FeatureRingSkillElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FeatureRingSkillElement;
