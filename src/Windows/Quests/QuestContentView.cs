using GELM.GuideLine;

namespace GELM.Quest;

/// <summary>The page with all quests: groups, the categories of one, the quests of one of these, and all about one quest.</summary>
public sealed class QuestContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _upperArea = null!, _questContentArea = null!;
    [Bound] QuestListView _groupListView = null!, _categoryListView = null!, _itemListView = null!, _roomListView = null!;
    [Bound] QuestDetailView _detailView = null!;
    [Bound] GuideLineContentView _guideLineContentView = null!;
    [Bound] QuestQuotaView _quotaView = null!;
    [Bound] Text _emptyText = null!;
    [Bound] Button _categoryPayableReportButton = null!;
    [Bound] Text _categoryPayableReportButtonText = null!;
    [Bound] Text _totallyRateText = null!;
    [Bound] Text _noContentText = null!;

    public SceneObject upperArea => _upperArea;
    public SceneObject questContentArea => _questContentArea;
    public GuideLineContentView guideLineContentView => _guideLineContentView;
    public QuestListView groupListView => _groupListView;
    public QuestGroupListViewController groupListViewController => _groupListView.GetOrAddComponent<QuestGroupListViewController>();
    public QuestListView categoryListView => _categoryListView;
    public QuestCategoryListViewController categoryListViewController => _categoryListView.GetOrAddComponent<QuestCategoryListViewController>();
    public QuestListView itemListView => _itemListView;
    public QuestItemListViewController itemListViewController => _itemListView.GetOrAddComponent<QuestItemListViewController>();
    public QuestListView roomListView => _roomListView;
    public QuestRoomListViewController roomListViewController => _roomListView.GetOrAddComponent<QuestRoomListViewController>();
    public QuestDetailView detailView => _detailView;
    public QuestQuotaView quotaView => _quotaView;
    public Text emptyText => _emptyText;
    public Button categoryPayableReportButton => _categoryPayableReportButton;
    public Text categoryPayableReportButtonText => _categoryPayableReportButtonText;
    public Text totallyRateText => _totallyRateText;
    public Text noContentText => _noContentText;
}
