// Some achievements can be made by spending an item, others ask for one when their reward is taken.
public sealed partial class AchievementElement
{
    /// <summary>Whether an item makes it at once.</summary>
    public bool canFoceClear => !isGuildAchieve && !rewardNeedCost && forceClearItemNo > 0 && forceClearItemAmount > 0;

    /// <summary>Whether that takes less the further somebody is.</summary>
    public bool canOpenItemReduce => canFoceClear && isOpenItemReduce && kind != AchieveType.MultipleTypesAchieve;

    /// <summary>How many items make it at once for somebody who has come so far.</summary>
    public int ForceClearItemCount(long progress)
    {
        if (!canFoceClear)
            return 0;
        if (!canOpenItemReduce || denominatorValue <= 0 || progress <= 0)
            return forceClearItemAmount;
        var left = Math.Max(denominatorValue - progress, 0);
        return (int)((left * forceClearItemAmount + denominatorValue - 1) / denominatorValue);
    }
}
