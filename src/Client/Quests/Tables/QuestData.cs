/// <summary>Table of all quests. The progress of the player's own character is stored in <see cref="GELM.Quest.QuestData"/>.</summary>
public sealed class QuestData : DataParseRecordDicAbstract<int, QuestElement>
{
    Dictionary<string, int>? categories;

    /// <summary>
    /// IDs of the items that quests require. Contains only quests that were already read; <see cref="FindAll"/> reads all of them.
    /// </summary>
    public HashSet<int> useTargetItemNoList { get; } = [];

    public override bool Create(byte[]? bytes) => Create("Quests", bytes, reader => reader.ReadInt(), ReadElement, quest => quest.questId);

    public QuestElement? Find(int questId) => FindInternal(questId);
    public List<QuestElement> FindAll(Predicate<QuestElement> match) => FindAllInternal(match);

    /// <summary>
    /// Returns the ID of a category. The table has no such IDs, so the ID of the category's first quest is used; 0 for an empty name.
    /// </summary>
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
