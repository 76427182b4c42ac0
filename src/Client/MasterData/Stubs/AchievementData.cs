public sealed class AchievementData : DataParseRecordDicAbstract<int, AchievementElement>
{
    public override bool Create(byte[]? bytes) => false;

    public AchievementElement? Find(int id) => FindInternal(id);
}

public sealed class AchievementElement
{
    public string name = "", categoryName = "";
    public AchieveType kind;
    public long denominatorValue;

    /// <summary>Players do not hear of it before they have made it.</summary>
    public bool hide;
}
