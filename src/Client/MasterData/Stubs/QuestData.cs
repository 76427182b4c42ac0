public sealed class QuestData : DataParseRecordDicAbstract<int, QuestElement>
{
    public override bool Create(byte[]? bytes) => false;

    public QuestElement? Find(int id) => FindInternal(id);
}

/// <summary>What a quest asks for.</summary>
public sealed class QuestElement
{
    public string name = "";
    public MonsterCountPair[] targetMobs = [];
    public ItemCountPair[] targetItems = [];
    public AchieveElementHandler[] targetAchieves = [];

    /// <summary>Something else is to be defeated, which the quest's text names.</summary>
    public bool isTargetSpDefeat;
}
