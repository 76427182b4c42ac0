using GELM.Quest;

namespace GELM.Achievement;

/// <summary>Order of the achievements in the achievement window.</summary>
public static partial class META
{
    const int favoriteGroupId = -1;

    public static GroupKey favoriteGroupKey => new(favoriteGroupId, StringTable.GetStringTable(StringTable.TableData.AchievementFavoriteGroupName));

    /// <summary>
    /// Returns the progress of an achievement that the client counts itself, such as the number of completed achievements; null for all
    /// others.
    /// </summary>
    public static AchieveStatus? CreateSupplementAchieveStatus(AchievementElement element, IEnumerable<AchieveClearInfo> clears) => element.kind switch
    {
        // Hidden achievements do not count towards the total.
        AchieveType.OverallAchive => new()
        {
            achive_no = element.achive_no,
            value_a = clears.Count(clear => GlobalResources.instance.achievementData.Find(clear.achive_no) is { hide: not AchievementElement.NeverListed }),
        },
        AchieveType.ReachedCombatPower => new() { achive_no = element.achive_no, value_a = PlayerController.inst.playerStatus.Inspection },
        _ => null,
    };

    /// <summary>
    /// Sorts achievements into groups and categories. Groups with unfinished achievements or unclaimed rewards come first.
    /// </summary>
    public static List<AchievementGroup> Convert(IEnumerable<AchievementInfo> achievements, bool isGuildAchieve)
    {
        var tree = new List<AchievementGroup>();
        if (GlobalResources.instance.constData.enableAchieveFavorite && !isGuildAchieve)
            tree.Add(new(favoriteGroupKey, []));
        var hasFavorites = tree.Count > 0;
        foreach (var info in achievements.Where(info => info.element.isGuildAchieve == isGuildAchieve))
        {
            if (info.isFavorite && hasFavorites)
                Add(tree, favoriteGroupKey, info);
            Add(tree, new(info.element.achieveGroupNo, info.element.achieveGroupName), info);
        }
        return [.. tree.Select(Sorted).OrderByDescending(group => group.key == favoriteGroupKey).ThenByDescending(group => group.achievements.Any(IsOpen))
            .ThenByDescending(group => Priority(group.achievements))];
    }

    /// <summary>
    /// Determines which achievements of a category can be completed next: all that have no fixed order, and the first unfinished one of
    /// those that have.
    /// </summary>
    public static void ReCalcNextClearOrder(IReadOnlyCollection<AchievementInfo> category)
    {
        var next = category.Where(info => !info.isClear && info.element.clearOrder >= 1).Select(info => info.element.clearOrder).DefaultIfEmpty(int.MaxValue).Min();
        foreach (var info in category)
            info.isValidClearOrder = info.isClear || info.element.clearOrder < 1 || info.element.clearOrder == next;
    }

    static void Add(List<AchievementGroup> tree, GroupKey groupKey, AchievementInfo info)
    {
        var group = tree.Find(group => group.key == groupKey);
        if (group is null)
        {
            group = new(groupKey, []);
            tree.Add(group);
        }
        var key = new GroupKey(info.element.categoryNo, info.element.categoryName);
        var category = group.categories.Find(category => category.key == key);
        if (category is null)
        {
            category = new(key, []);
            group.categories.Add(category);
        }
        category.achievements.Add(info);
    }

    static AchievementGroup Sorted(AchievementGroup group) => group with
    {
        categories = [.. group.categories.Select(category => category with { achievements = Sorted(category.achievements, group.key == favoriteGroupKey) })
            .OrderByDescending(category => category.achievements.Exists(IsOpen)).ThenByDescending(category => Priority(category.achievements))],
    };

    static List<AchievementInfo> Sorted(List<AchievementInfo> category, bool isFavorite)
    {
        ReCalcNextClearOrder(category);
        var sorted = isFavorite ? category.OrderByDescending(info => info.element.sortPriority)
            : category.OrderByDescending(info => info.hasGainWaitReward).ThenBy(info => info.isClear).ThenByDescending(info => info.element.sortPriority);
        // Achievements with a fixed order only swap positions among themselves; all others keep their position in the list.
        var chain = new Queue<AchievementInfo>(category.Where(info => !isFavorite && info.element.clearOrder >= 1).OrderBy(info => info.element.clearOrder));
        return [.. sorted.Select(info => !isFavorite && info.element.clearOrder >= 1 ? chain.Dequeue() : info)];
    }

    static bool IsOpen(AchievementInfo info) => !info.isComplete;

    static int Priority(IEnumerable<AchievementInfo> achievements) => achievements.Select(info => info.element.sortPriority).FirstOrDefault();
}
