using GELM.Quest;

namespace GELM.Achievement;

/// <summary>The achievements of a group that belong together.</summary>
public sealed record AchievementCategory(GroupKey key, List<AchievementInfo> achievements);

/// <summary>What the achievement window lists under one heading.</summary>
public sealed record AchievementGroup(GroupKey key, List<AchievementCategory> categories)
{
    public IEnumerable<AchievementInfo> achievements => categories.SelectMany(category => category.achievements);
}
