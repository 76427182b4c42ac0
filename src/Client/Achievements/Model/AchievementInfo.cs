using SystemExtension.GameNumber;

namespace GELM.Achievement;

/// <summary>A deed with the progress of the player's character.</summary>
public sealed class AchievementInfo(AchievementElement element)
{
    public AchievementElement element { get; } = element;

    /// <summary>Progress as counted by the server; null if the deed was not started.</summary>
    public AchieveStatus? status { get; init; }

    /// <summary>Set once the deed is done.</summary>
    public AchieveClearInfo? clearInfo { get; set; }

    /// <summary>Whether the deed was done but not looked at yet.</summary>
    public bool isNew { get; set; }
    public bool isFavorite { get; set; }

    /// <summary>Whether the deed can be done now. Those with an order have to be done one after the other.</summary>
    public bool isValidClearOrder { get; set; } = true;

    public bool isActive => element.releaseProgressDays < 1
        || element.isMissionDuringPeriod(SceneManager.serverTimeManager.EmulationTime, CommonUtilBase.GetTimeOnLocale(PlayerController.inst.missionStartDate));

    public bool isClear => clearInfo is not null && isActive;
    public bool hasGainWaitReward => isClear && clearInfo is { gained: false } && element.hasReward;
    public bool isComplete => isClear && !hasGainWaitReward;
    public bool isShowNew => isNew && hasGainWaitReward;

    /// <summary>Whether an item can complete the deed at once.</summary>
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

    /// <summary>Progress from 0 to 1. It is never 0 for a deed that was started, and never 1 for one that is not done.</summary>
    public double progressRatio => isClear ? 1
        : element.denominatorValue < 1 || progressValueA < 1 ? 0
        : progressValueA >= element.denominatorValue ? 1
        : Math.Clamp((double)progressValueA / element.denominatorValue, 0.01, 0.99);

    /// <summary>Percentage that follows the name of a deed in progress.</summary>
    public string progressPercentText => isClear || progressRatio == 0 ? "" : $"\u00A0({progressRatio * 100:0}%)";

    /// <summary>Marks the deed as done. Immediate rewards count as fetched.</summary>
    public void ForceClear() => clearInfo ??= new() { achive_no = element.achive_no, gained = element.isImmediate };

    public void ReceiptReward()
    {
        if (clearInfo is not null)
            clearInfo = new() { achive_no = element.achive_no, gained = true };
    }
}
