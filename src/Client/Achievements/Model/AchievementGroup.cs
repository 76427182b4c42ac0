using GELM.Quest;

namespace GELM.Achievement;

/// <summary>A category of achievements; part of a group.</summary>
public sealed record AchievementCategory(GroupKey key, List<AchievementInfo> achievements);

/// <summary>A group of achievement categories, which has its own heading in the window.</summary>
public sealed record AchievementGroup(GroupKey key, List<AchievementCategory> categories)
{
    public IEnumerable<AchievementInfo> achievements => categories.SelectMany(category => category.achievements);
}
