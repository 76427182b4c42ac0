/// <summary>All quests there are. How far the own character is with them tells <see cref="GELM.Quest.QuestData"/>.</summary>
public sealed class QuestData : DataParseRecordDicAbstract<int, QuestElement>
{
    Dictionary<string, int>? categories;

    /// <summary>What the quests parsed so far want collected, or shown before they are given; <see cref="FindAll"/> parses them all.</summary>
    public HashSet<int> useTargetItemNoList { get; } = [];

    public override bool Create(byte[]? bytes) => Create("Quests", bytes, reader => reader.ReadInt(), ReadElement, quest => quest.questId);

    public QuestElement? Find(int questId) => FindInternal(questId);
    public List<QuestElement> FindAll(Predicate<QuestElement> match) => FindAllInternal(match);

    /// <summary>A category has no number in the table: that of its first quest stands for it. 0 for none.</summary>
    public int NumberOf(string category) => category.Length == 0 ? 0 : (categories ??= FindAll(_ => true).GroupBy(quest => quest.categoryName)
        .ToDictionary(quests => quests.Key, quests => quests.Min(quest => quest.questId))).GetValueOrDefault(category);

    public bool ExistsTargetItemNo(int itemNo) => useTargetItemNoList.Contains(itemNo);

    public override void Clear()
    {
        base.Clear();
        useTargetItemNoList.Clear();
        categories = null;
    }

    protected override QuestElement ReadElement(RecordCodec codec)
    {
        var quest = base.ReadElement(codec);
        quest.Complete();
        useTargetItemNoList.UnionWith((quest.isTargetCollect ? quest.targetItems : []).Append(quest.keyItemInfo).Select(item => item.itemNo).Where(no => no > 0));
        return quest;
    }
}
