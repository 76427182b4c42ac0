using GELM.Quest;

namespace GELM.Achievement;

/// <summary>Fills a row of the achievement window.</summary>
public abstract class AchievementCellViewControllerAbstract<TRow> : QuestCellViewControllerAbstract where TRow : class
{
    public TRow row { get; private set; } = null!;
    public Action<TRow>? onSelectCell { get; set; }

    public void UpdateContent(TRow row)
    {
        this.row = row;
        UpdateContent();
    }

    public override void OnSelectCell() => onSelectCell?.Invoke(row);

    /// <summary>
    /// Shows icons if achievements below this row are new, have rewards to take or can be completed for items, and if all are done.
    /// </summary>
    protected void ShowMarks(IReadOnlyCollection<AchievementInfo> achievements)
    {
        Show(contentView.newIcon, achievements.Any(info => info.isShowNew));
        Show(contentView.gainWaiNormalIcon, achievements.Any(info => info is { hasGainWaitReward: true, element.rewardNeedCost: false }));
        Show(contentView.gainWaiPaidIcon, achievements.Any(info => info is { hasGainWaitReward: true, element.rewardNeedCost: true }));
        Show(contentView.forceClearIcon, achievements.Any(info => info is { isClear: false, canForceClearWithOrder: true }));
        Show(contentView.clearIcon, achievements.Count > 0 && achievements.All(info => info.isComplete));
    }
}
