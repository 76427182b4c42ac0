using SystemExtension.GameNumber;

namespace GELM.Achievement;

/// <summary>An achievement, and how far the own character is with it.</summary>
public sealed class AchievementInfo(AchievementElement element)
{
    public AchievementElement element { get; } = element;

    /// <summary>What the server has counted; none when it has not begun.</summary>
    public AchieveStatus? status { get; init; }

    /// <summary>There once it is made.</summary>
    public AchieveClearInfo? clearInfo { get; set; }

    /// <summary>The player has not looked at it since it was made.</summary>
    public bool isNew { get; set; }
    public bool isFavorite { get; set; }

    /// <summary>Those with an order are done one after the other.</summary>
    public bool isValidClearOrder { get; set; } = true;

    public bool isActive => element.releaseProgressDays < 1
        || element.isMissionDuringPeriod(SceneManager.serverTimeManager.EmulationTime, CommonUtilBase.GetTimeOnLocale(PlayerController.inst.missionStartDate));

    public bool isClear => clearInfo is not null && isActive;
    public bool hasGainWaitReward => isClear && clearInfo is { gained: false } && element.hasReward;
    public bool isComplete => isClear && !hasGainWaitReward;
    public bool isShowNew => isNew && hasGainWaitReward;

    /// <summary>Whether an item makes it at once.</summary>
    public bool canForceClear => clearInfo is null && element.canFoceClear;
    public bool canForceClearWithOrder => canForceClear && isValidClearOrder;
    public int forceClearItemCount => canForceClear ? element.ForceClearItemCount(progressValueA) : 0;

    public long progressValueA => status?.value_a ?? 0;

    public string progressText
    {
        get
        {
            if (element.kind == AchieveType.DirectClearOnly)
                return StringTable.GetStringTable(StringTable.TableData.AchievementCategoryUI36);
            var most = Math.Max(element.denominatorValue, 1);
            var done = isClear ? most : Math.Min(progressValueA, element.denominatorValue);
            return $"{done.DigitText()}/{most.DigitText()}";
        }
    }

    /// <summary>From 0 to 1. A started one is never at 0, and an unfinished one never at 1.</summary>
    public double progressRatio => isClear ? 1
        : element.denominatorValue < 1 || progressValueA < 1 ? 0
        : progressValueA >= element.denominatorValue ? 1
        : Math.Clamp((double)progressValueA / element.denominatorValue, 0.01, 0.99);

    /// <summary>Stands behind the name of what was begun.</summary>
    public string progressPercentText => isClear || progressRatio == 0 ? "" : $"\u00A0({progressRatio * 100:0}%)";

    /// <summary>Takes it as made. Nobody has to fetch an immediate reward.</summary>
    public void ForceClear() => clearInfo ??= new() { achive_no = element.achive_no, gained = element.isImmediate };

    public void ReceiptReward()
    {
        if (clearInfo is not null)
            clearInfo = new() { achive_no = element.achive_no, gained = true };
    }
}
