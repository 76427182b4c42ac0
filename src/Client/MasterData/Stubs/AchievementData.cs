public sealed class AchievementData : DataParseRecordDicAbstract<int, AchievementElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AchievementElement;
