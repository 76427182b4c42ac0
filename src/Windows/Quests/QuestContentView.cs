using GELM.GuideLine;

namespace GELM.Quest;

/// <summary>Page with all quests: groups, categories, quests, and the description of the chosen quest.</summary>
public sealed class QuestContentView : FrameContentViewAbstract
{
    [field: Bound] public SceneObject upperArea { get; } = null!;
    [field: Bound] public SceneObject questContentArea { get; } = null!;
    [field: Bound] public GuideLineContentView guideLineContentView { get; } = null!;
    [field: Bound] public QuestListView groupListView { get; } = null!;
    public QuestGroupListViewController groupListViewController => groupListView.GetOrAddComponent<QuestGroupListViewController>();
    [field: Bound] public QuestListView categoryListView { get; } = null!;
    public QuestCategoryListViewController categoryListViewController => categoryListView.GetOrAddComponent<QuestCategoryListViewController>();
    [field: Bound] public QuestListView itemListView { get; } = null!;
    public QuestItemListViewController itemListViewController => itemListView.GetOrAddComponent<QuestItemListViewController>();
    [field: Bound] public QuestListView roomListView { get; } = null!;
    public QuestRoomListViewController roomListViewController => roomListView.GetOrAddComponent<QuestRoomListViewController>();
    [field: Bound] public QuestDetailView detailView { get; } = null!;
    [field: Bound] public QuestQuotaView quotaView { get; } = null!;
    [field: Bound] public Text emptyText { get; } = null!;
    [field: Bound] public Button categoryPayableReportButton { get; } = null!;
    [field: Bound] public Text categoryPayableReportButtonText { get; } = null!;
    [field: Bound] public Text totallyRateText { get; } = null!;
    [field: Bound] public Text noContentText { get; } = null!;

    public override Selectable? firstControl =>
        detailView.questButton ?? itemListView.Object.GetBelow<QuestCellView>(withInactive: false)?.cellButton
        ?? Object.GetBelow<GuideLine.GuideLineContentView>(withInactive: false)?.Object.GetBelow<Button>(withInactive: false)
        ?? groupListViewController.chosenButton;
}
