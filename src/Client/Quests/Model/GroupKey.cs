namespace GELM.Quest;

/// <summary>ID and name of a quest group, or of a category within a group.</summary>
public readonly record struct GroupKey(int id, string? name);

/// <summary>A category of quests; part of a quest group.</summary>
public sealed record QuestCategory(GroupKey key, List<QuestInfo> quests);

/// <summary>A group of quest categories, which has its own heading in the quest window.</summary>
public sealed record QuestGroup(GroupKey key, List<QuestCategory> categories)
{
    public IEnumerable<QuestInfo> quests => categories.SelectMany(category => category.quests);
}
