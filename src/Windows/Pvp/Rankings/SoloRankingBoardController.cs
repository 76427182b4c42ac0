using System.Collections;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of a single ranking, with its entries in the current and the former period, and its rewards.</summary>
public sealed class SoloRankingBoardController : FrameWindowController
{
    public enum Category
    {
        Ranking,
        RankReward,
        ScoreReward,
    }

    TotalRankingData data = null!;
    TotalRankingElement element = null!;

    public override string frameTitle => element.name;

    public static SoloRankingBoardController Create(TotalRankingData data, TotalRankingElement element, FrameWindowNavigation? navi = null)
    {
        var window = Create<SoloRankingBoardController>(navi);
        window.data = data;
        window.element = element;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        var tables = GlobalResources.instance;
        Add(Category.Ranking, SoloRankingUI10, "menu-ranking");
        if (tables.GetTotalRankingRankRewardData(element.isGuild).Find(element.id).Count > 0)
            Add(Category.RankReward, SoloRankingUI11, "medal-1");
        if (tables.GetTotalRankingScoreRewardData(element.isGuild).Find(element.id).Count > 0)
            Add(Category.ScoreReward, SoloRankingUI12, "rosette");
        SelectCategoryByIndex(0);
        yield break;

        void Add(Category category, TableData label, string icon) =>
            AddCategory((int)category, GetStringTable(label), "", UiWindowNameEnum.RankingMenuWindow).categoryView.SetIcon(icon);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (Category)info.id == Category.Ranking
        ? SoloRankingBoardContentViewController.Create().contentView
        : SoloRankingRewardContentController.Create().contentView;

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.contentViewController is SoloRankingBoardContentViewController board)
            board.UpdateContent(data, element);
        else if (info.contentViewController is SoloRankingRewardContentController rewards)
            rewards.UpdateContent(element, isByScore: (Category)info.id == Category.ScoreReward);
    }
}
