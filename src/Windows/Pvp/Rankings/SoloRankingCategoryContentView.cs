using System.Collections;
using static StringTable;
using static StringTable.TableData;
using static TotalRankingElement;

namespace GELM;

/// <summary>The page with all rankings of a category.</summary>
public sealed class SoloRankingCategoryContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/SoloRanking/SoloRankingCategoryContentView";

    [field: Bound] public SmartScrollController scrollController { get; } = null!;
}

/// <summary>A row with a ranking and the player's place in it.</summary>
public sealed class SoloRankingCategoryCell : Component
{
    [Bound] Text _rankingNameText = null!, _playerRankText = null!, _playerScoreText = null!;
    TaskHandle? _loading;

    [field: Bound] public Button cellButton { get; } = null!;
    [field: Bound] public Button detailButton { get; } = null!;
    [field: Bound] public Button functionButton { get; } = null!;

    public void Show(TotalRankingElement ranking, TotalRankingData data)
    {
        _rankingNameText.Value = ranking.name;
        _playerRankText.Value = "";
        _playerScoreText.Value = "";
        RestartTask(ref _loading, SetPlayerRank(ranking, data));
    }

    IEnumerator SetPlayerRank(TotalRankingElement ranking, TotalRankingData data)
    {
        TotalRankingInfo own = default;
        yield return data.GetTotalRankingInfoResponse(board => own = board?.myRank ?? default, ranking.id, currentPeriod: true);
        _playerRankText.Value = Morvik.DataUtil.RankText(own.rank);
        _playerScoreText.Value = TotalRankingData.GetAdjustScoreNotation(ranking, own.score);
    }
}

public sealed class SoloRankingCategoryContentViewController : FrameContentViewControllerAbstract
{
    const int MostCells = 10;

    List<TotalRankingElement> rankingElementList = [];
    TotalRankingCategoryController window = null!;
    TotalRankingData data = null!;

    SoloRankingCategoryContentView view => Object.Get<SoloRankingCategoryContentView>()!;

    protected override void OnCreate() => view.scrollController.onLoadCellEvent.Add((row, index) =>
    {
        if (index < rankingElementList.Count)
            Show(row.Get<SoloRankingCategoryCell>()!, rankingElementList[index]);
    });

    public void SetData(TotalRankingCategoryController owner, TotalRankingData model, string category)
    {
        window = owner;
        data = model;
        rankingElementList = model.GetRankingElementList(category);
        view.scrollController.Show(rankingElementList.Count, MostCells);
    }

    void Show(SoloRankingCategoryCell cell, TotalRankingElement ranking)
    {
        cell.Show(ranking, data);
        Wire(cell.cellButton, isShown: true, () => SoloRankingBoardController.Create(data, ranking, window.frameWindowNavigation));
        Wire(cell.detailButton, ranking.rankingType is RankingType.AvatarRanking or RankingType.OfficialTournamentRanking, () => ShowMore(ranking.rankingType));
        Wire(cell.functionButton, ranking.functionType == FunctionType.URL || SceneManager.inst.mayTravel && IsSomebodyThere(ranking), () => StartTask(Lead(ranking)));
    }

    static void Wire(Button button, bool isShown, Action open)
    {
        button.Object.Active = isShown;
        button.OnClick.Clear();
        button.OnClick.Add(open);
    }

    void ShowMore(RankingType kind)
    {
        var tables = GlobalResources.instance;
        if (kind == RankingType.AvatarRanking)
            AvatarRankingWindowController.Create(window.frameWindowNavigation);
        else if (tables.npcData.Find(tables.constData.rankingTournamentNpcNo) is { } herald)
            StartTask(ShowCups(herald));
    }

    // Hides the rankings while the player looks at the list of tournaments, which is not a page of this window.
    IEnumerator ShowCups(NPCElement herald)
    {
        UIUtil.Visible(window.frameWindow, false);
        yield return Until.Gone(OfficialTournament.MainWindow.Create(herald));
        UIUtil.Visible(window.frameWindow, true);
    }

    static bool IsSomebodyThere(TotalRankingElement ranking) =>
        TotalRankingData.GetTransferNpcElement(ranking)?.IsForLevel(PlayerController.inst.playerStatus.level) is true;

    IEnumerator Lead(TotalRankingElement ranking)
    {
        if (ranking.functionType == FunctionType.URL)
        {
            CommonUtil.LoginWebShop(ranking.functionValue);
            yield break;
        }
        if (TotalRankingData.GetTransferNpcElement(ranking) is not { } npc)
            yield break;
        var isAgreed = false;
        yield return YesNoDialog.Create(answer => isAgreed = answer, GetStringTable(SystemMenuUI4), MenuIconExec.WithLoss(GetStringTable(SystemMenuUI3, npc.name)));
        if (!isAgreed)
            yield break;
        CommonUtil.VisitNpc(npc);
        window.ShutDown_Public();
    }
}
