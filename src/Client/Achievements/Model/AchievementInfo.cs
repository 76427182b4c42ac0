using SystemExtension.GameNumber;

namespace GELM.Achievement;

/// <summary>An achievement and the progress of the player's own character in it.</summary>
public sealed class AchievementInfo(AchievementElement element)
{
    public AchievementElement element { get; } = element;

    /// <summary>Progress as counted by the server; null if the character has made no progress yet.</summary>
    public AchieveStatus? status { get; init; }

    /// <summary>Data of the completion; null until the achievement is completed.</summary>
    public AchieveClearInfo? clearInfo { get; set; }

    /// <summary>Whether the achievement was completed but the player has not looked at it yet.</summary>
    public bool isNew { get; set; }
    public bool isFavorite { get; set; }

    /// <summary>Whether the achievement can be completed now. Some achievements of a category must be completed in a fixed order.</summary>
    public bool isValidClearOrder { get; set; } = true;

    public bool isActive => element.releaseProgressDays < 1
        || element.isMissionDuringPeriod(SceneManager.serverTimeManager.EmulationTime, CommonUtilBase.GetTimeOnLocale(PlayerController.inst.missionStartDate));

    public bool isClear => clearInfo is not null && isActive;
    public bool hasGainWaitReward => isClear && clearInfo is { gained: false } && element.hasReward;
    public bool isComplete => isClear && !hasGainWaitReward;
    public bool isShowNew => isNew && hasGainWaitReward;

    /// <summary>Whether the player can use an item to complete the achievement immediately.</summary>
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

    /// <summary>
    /// Progress from 0 to 1. It is above 0 as soon as there is any progress, and below 1 until the achievement is completed.
    /// </summary>
    public double progressRatio => isClear ? 1
        : element.denominatorValue < 1 || progressValueA < 1 ? 0
        : progressValueA >= element.denominatorValue ? 1
        : Math.Clamp((double)progressValueA / element.denominatorValue, 0.01, 0.99);

    /// <summary>Percentage that is shown after the name of an achievement in progress.</summary>
    public string progressPercentText => isClear || progressRatio == 0 ? "" : $"\u00A0({progressRatio * 100:0}%)";

    /// <summary>Marks the achievement as completed. Rewards that are given without being claimed count as claimed.</summary>
    public void ForceClear() => clearInfo ??= new() { achive_no = element.achive_no, gained = element.isImmediate };

    public void ReceiptReward()
    {
        if (clearInfo is not null)
            clearInfo = new() { achive_no = element.achive_no, gained = true };
    }
}
