namespace GELM.Quest;

/// <summary>Number and name of a group of quests, or of a category in one.</summary>
public readonly record struct GroupKey(int id, string? name);

/// <summary>Quests of a group that belong to the same category.</summary>
public sealed record QuestCategory(GroupKey key, List<QuestInfo> quests);

/// <summary>Quests that the quest window lists under one heading.</summary>
public sealed record QuestGroup(GroupKey key, List<QuestCategory> categories)
{
    public IEnumerable<QuestInfo> quests => categories.SelectMany(category => category.quests);
}
