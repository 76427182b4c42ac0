using GELM.Quest;

namespace GELM.Achievement;

/// <summary>A category of deeds within a group.</summary>
public sealed record AchievementCategory(GroupKey key, List<AchievementInfo> achievements);

/// <summary>A group of deeds, which has a heading in the window.</summary>
public sealed record AchievementGroup(GroupKey key, List<AchievementCategory> categories)
{
    public IEnumerable<AchievementInfo> achievements => categories.SelectMany(category => category.achievements);
}
