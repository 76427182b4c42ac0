/*
 * Opens the result window of a defence battle, loads its data and fills the page. Register hands
 * Create to DefenseController when the module is initialised. StartWindow waits for the data
 * before it shows the page, and OnStartContent then calls Fill. Fill and ShowRanking are static
 * and get view and data as arguments, so the preview sample can fill a page without a window.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Dungeon;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows the result of a defence battle, in which players protect a target against monsters.</summary>
public sealed class DefenseResultWindowController : FrameWindowController
{
    const int MostRowViews = 15;

    readonly DefenseResultDataController dataController = new();
    DefenseElement defence = null!;
    DefenseResultContentView? page;

    /// <summary>
    /// Until OnStartContent has set the page, the pattern fails and the title is that of the result
    /// side.
    /// </summary>
    public override string frameTitle => GetStringTable(page is { rankingContentRoot.Active: true } ? DefenseUI42 : DefenseUI72);

    [ModuleInitializer]
    internal static void Register() => DefenseController.openResult = defence => Create(defence).Object;

    public static DefenseResultWindowController Create(DefenseElement defence, FrameWindowNavigation? navigation = null)
    {
        var window = Create<DefenseResultWindowController>(navigation);
        // StartWindow reads this field, so it must be set before that coroutine runs.
        window.defence = defence;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(dataController.Load(defence));
        ShowPage(DefenseResultContentView.Path);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        page = (DefenseResultContentView)info.contentView!;
        Fill(page, dataController);
        // Added after Fill, which has already given the button its handler for swapping the roots;
        // the title is read from the root's state after the swap.
        page.switchButton.OnClick.Add(() => frameWindowNavigation.UpdateTitle(this));
    }

    internal static void Fill(DefenseResultContentView view, DefenseResultDataController data)
    {
        var defence = data.defenseElement;
        view.rankHeaderText.Value = GetStringTable(DefenseUI78);
        view.rewardHeaderText.Value = GetStringTable(DefenseUI80);
        view.switchButtonText.Value = GetStringTable(DefenseUI42);
        view.scoreText.Value = GetStringTable(DefenseUI79);
        view.rankingHeader.Value = GetStringTable(DefenseUI74);
        view.battleNameText.Value = META.FlatName(defence);
        view.rewardValueText.Value = data.GetRewardResultText();
        view.prizes.Show(data.GetRewardItemNos());
        ScoreCount.Start(view.scoreValueText, data.GetScore(), score => score.DigitText());
        var rank = data.GetRankSpriteName();
        // Grades outside SSS to E have an empty sprite name. That hides the icon and also makes
        // the stage show a battle not won; grade S gives "pvp_s" and counts as won.
        view.rankIconAtlas.Enabled = rank.Length > 0;
        view.stage.Show(hasWon: rank.Length > 0);
        if (rank.Length > 0)
            SpritePackManager.instance.GetSprite(view.rankIconAtlas, SpritePackManager.AtlasType.PvP, rank);

        view.AddMission(GetStringTable(DefenseUI77), data.GetBaseScore().DigitText());
        foreach (var mission in data.GetMissionWithAchieved())
        {
            // The name comes from the mission table. A mission that is missing there or marked
            // Hide gets no row.
            if (GlobalResources.instance.defenseMissionData.Find(defence.id, mission.id) is { showType: not DefenseMissionElement.ShowType.Hide } row)
                view.AddMission(row.name, mission.score.DigitText());
        }
        ShowRanking(view, data);
    }

    static void ShowRanking(DefenseResultContentView view, DefenseResultDataController data)
    {
        view.switchButton.Object.Active = data.defenseElement.isShowRanking;
        view.switchButton.OnClick.Add(() =>
        {
            // Read before either root changes. The button names the side it leads to, so a press
            // on the result side shows the ranking and changes the label to the result's title.
            var showsResult = view.detailContentRoot.Active;
            view.detailContentRoot.Active = !showsResult;
            view.rankingContentRoot.Active = showsResult;
            view.switchButtonText.Value = GetStringTable(showsResult ? DefenseUI72 : DefenseUI42);
        });
        // Rows are fetched when a cell loads, so the handler has to be in place before Show.
        view.rankingScroll.onLoadCellEvent.Add((cell, at) =>
        {
            var row = data.GetRankingData(at);
            cell.Get<TechBattleRankingCell>()!.Show(row.rankingRank, row.firstCharaInfo.name, row.score.DigitText(), data.IsOwn(at));
        });
        view.rankingScroll.Show(data.GetRankingCount(), MostRowViews);
        UIUtil.CreateUI<TechBattleRankingCell>(TechBattleRankingCell.Path, view.selfRankingCellRoot)
            .Show(data.GetMyRanking(), GetStringTable(DefenseUI71), data.GetMyScore() is >= 1 and var own ? own.DigitText() : "---", isOwn: false);
    }
}
