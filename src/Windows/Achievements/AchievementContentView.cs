using GELM.Quest;

namespace GELM.Achievement;

/// <summary>The page with all achievements: groups, the categories of one, the achievements of one of these, and all about one of them.</summary>
public sealed class AchievementContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _upperArea = null!, _contentArea = null!;
    [Bound] QuestListView _achieveGroupListView = null!, _achieveCategoryListView = null!, _achieveItemListView = null!;
    [Bound] AchievementDetailView _achievementDetailView = null!;
    [Bound] QuestQuotaView _achievementQuotaView = null!;
    [Bound] Text _achieveEmptyText = null!;
    [Bound] Button _allReceiptButton = null!;
    [Bound] Text _allReceiptButtonText = null!;
    [Bound] Text _achieveRateText = null!;
    [Bound] Text _noContentText = null!;

    public SceneObject upperArea => _upperArea;
    public SceneObject contentArea => _contentArea;
    public AchievementGroupListViewController achieveGroupListViewController => _achieveGroupListView.GetOrAddComponent<AchievementGroupListViewController>();
    public AchievementCategoryListViewController achieveCategoryListViewController => _achieveCategoryListView.GetOrAddComponent<AchievementCategoryListViewController>();
    public AchievementItemListViewController achieveItemListViewController => _achieveItemListView.GetOrAddComponent<AchievementItemListViewController>();
    public AchievementDetailView achievementDetailView => _achievementDetailView;
    public QuestQuotaView achievementQuotaView => _achievementQuotaView;
    public Text achieveEmptyText => _achieveEmptyText;
    public Button allReceiptButton => _allReceiptButton;
    public Text allReceiptButtonText => _allReceiptButtonText;
    public Text achieveRateText => _achieveRateText;
    public Text noContentText => _noContentText;
}
