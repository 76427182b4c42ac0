namespace GELM.Quest;

/// <summary>Names a group of quests, or a category of one.</summary>
public readonly record struct GroupKey(int id, string? name);

/// <summary>The quests of a group that belong together.</summary>
public sealed record QuestCategory(GroupKey key, List<QuestInfo> quests);

/// <summary>What the quest window lists under one heading.</summary>
public sealed record QuestGroup(GroupKey key, List<QuestCategory> categories)
{
    public IEnumerable<QuestInfo> quests => categories.SelectMany(category => category.quests);
}
