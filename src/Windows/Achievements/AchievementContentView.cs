/*
 * Declares the parts of the achievement page and gives its controller access to them. Texts,
 * buttons and areas are bound members, while the column controllers are looked up on their list
 * views at each access. AchievementContentViewController fills these parts and attaches the
 * handlers, and it keeps the selection too.
 */
using GELM.Quest;

namespace GELM.Achievement;

/// <summary>The page with all achievements: columns for groups, categories and achievements, and the details of the chosen one.</summary>
public sealed class AchievementContentView : FrameContentViewAbstract
{
    [Bound] QuestListView _achieveGroupListView = null!, _achieveCategoryListView = null!, _achieveItemListView = null!;

    [field: Bound] public SceneObject upperArea { get; } = null!;
    [field: Bound] public SceneObject contentArea { get; } = null!;
    /// <summary>
    /// Adds the controller if the list view has none yet; later accesses find the same one, so
    /// handlers added in OnCreate stay attached.
    /// </summary>
    public AchievementGroupListViewController achieveGroupListViewController => _achieveGroupListView.GetOrAddComponent<AchievementGroupListViewController>();
    public AchievementCategoryListViewController achieveCategoryListViewController => _achieveCategoryListView.GetOrAddComponent<AchievementCategoryListViewController>();
    public AchievementItemListViewController achieveItemListViewController => _achieveItemListView.GetOrAddComponent<AchievementItemListViewController>();
    [field: Bound] public AchievementDetailView achievementDetailView { get; } = null!;
    [field: Bound] public QuestQuotaView achievementQuotaView { get; } = null!;
    [field: Bound] public Text achieveEmptyText { get; } = null!;
    [field: Bound] public Button allReceiptButton { get; } = null!;
    [field: Bound] public Text allReceiptButtonText { get; } = null!;
    [field: Bound] public Button categoryForceClearButton { get; } = null!;
    [field: Bound] public Text categoryForceClearButtonText { get; } = null!;

    /// <summary>Button behind the point totals. It opens the list of achievements that gave these points.</summary>
    [field: Bound] public Button effectButton { get; } = null!;
    [field: Bound] public Text achieveRateText { get; } = null!;
    [field: Bound] public Text noContentText { get; } = null!;

    /// <summary>
    /// Falls back from the reward button to an active achievement cell, then to the chosen group.
    /// UpdateContentInternal leads the focus here after a forced update.
    /// </summary>
    public override Selectable? firstControl =>
        achievementDetailView.receiptButton ?? _achieveItemListView.Object.GetBelow<QuestCellView>(withInactive: false)?.cellButton
        ?? achieveGroupListViewController.chosenButton;
}
