/*
 * Shows the outcome of a finished skill battle in a window with one page. Register hooks the
 * window into TechBattleRoomController, and Create stores the battle and its rewards. StartWindow
 * then loads the result, and the ranking if the battle has one, before it shows the page, and
 * OnStartContent draws the page from these fields. Fill and ShowRanking are static and take their
 * data as arguments, so they can draw a page without a window.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Dungeon;
using static StringTable;
using static StringTable.TableData;
using static TechBattleUtil;

/// <summary>Shows the result of a skill battle.</summary>
public sealed class TechBattleResultController : FrameWindowController
{
    const int MostRowViews = 15;

    /// <summary>
    /// Set by Create right after the window is made; Load and OnStartContent read it without a null
    /// check.
    /// </summary>
    TechnicalBattleElement battleElement = null!;
    IReadOnlyList<TechBattleRoomController.RewardInfo> rewardItems = [];
    TechnicalBattleResult battleResult;
    /// <summary>
    /// Keeps the empty value if Load skips the ranking, so OnStartContent can pass it on without a
    /// null check.
    /// </summary>
    DungeonRankingInfo ranking = DungeonRankingInfo.empty;

    public override string frameTitle => GetStringTable(TechBattleResultUI1);

    /// <summary>
    /// Runs when the assembly is loaded, so the room code can open the window through the delegate.
    /// BattleWay rooms get another controller; a room of another type without a battle element gets
    /// null and no window.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => TechBattleRoomController.openResult = room =>
        room.ruleType == TechnicalBattleElement.RuleType.BattleWay ? BattleWayResultContentViewController.Open(room)
        : room.m_TechBattleElement is { } battle ? Create(battle, room.RewardItemList).Object : null;

    public static TechBattleResultController Create(TechnicalBattleElement battle, IReadOnlyList<TechBattleRoomController.RewardInfo> rewardItems)
    {
        var window = Create<TechBattleResultController>(navi: null);
        window.battleElement = battle;
        window.rewardItems = rewardItems;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        // The page must wait for the replies, because OnStartContent reads battleResult and
        // ranking just once.
        yield return CommonUtilBase.WhileConnecting(Load());
        ShowPage(TechBattleResultContentView.Path);
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var view = (TechBattleResultContentView)info.contentView!;
        Fill(view, battleElement, battleResult, GetRewerdText(battleResult, rewardItems));
        view.prizes.Show(rewardItems.Select(item => item.id));
        ShowRanking(view, battleElement, battleResult, ranking);
    }

    internal static void Fill(TechBattleResultContentView view, TechnicalBattleElement battle, TechnicalBattleResult result, string rewards)
    {
        view.scoreHeaderText.Value = GetStringTable(TechBattleResultUI2);
        view.targetScoreHeaderText.Value = GetStringTable(TechBattleResultUI3);
        view.bestScoreHeaderText.Value = GetStringTable(TechBattleResultUI4);
        view.rewardHeaderText.Value = GetStringTable(TechBattleResultUI5);
        view.rankingHeaderText.Value = GetStringTable(TechBattleResultUI8);
        var threshold = GlobalResources.instance.technicalBattleRewardData.MinimumRankScoreThreshold(battle.id);
        // Converts times from seconds, as in the table, to milliseconds, as in scores.
        view.targetScoreText.Value = GetScoreString(battle, battle.isTimed ? 1000 * threshold : threshold);
        // ScoreCount writes the text itself, so it gets the formatter that the target and best
        // scores use too.
        ScoreCount.Start(view.scoreText, ScoreOf(battle, result), score => GetScoreString(battle, score));
        view.bestScoreText.Value = GetScoreString(battle, result.best_score);
        view.rewardText.Value = rewards.Length > 0 ? rewards : PaidOnceADay;
        // Null means that the score reached no rank. It then also hides the icon and makes the
        // stage show a defeat. A rank named "S" would load the sprite "pvp_s".
        var rank = GlobalResources.instance.technicalBattleRewardData.Reached(battle, ScoreOf(battle, result));
        view.rankText.Value = RankText(battle, rank);
        view.rankIcon.Object.Active = rank is not null;
        view.stage.Show(hasWon: rank is not null);
        if (rank is not null)
            SpritePackManager.instance.GetSprite(view.rankIcon, SpritePackManager.AtlasType.PvP, $"pvp_{rank.rankName.ToLowerInvariant()}");
    }

    /// <summary>
    /// Call this once for a page, because it adds a load handler to the list and creates a cell for
    /// the player's own row.
    /// </summary>
    internal static void ShowRanking(TechBattleResultContentView view, TechnicalBattleElement battle, TechnicalBattleResult result, DungeonRankingInfo ranking)
    {
        var rows = ranking.scoreInfos ?? [];
        var myRank = ranking.myRank;
        view.rankingArea.Active = battle.isShowRanking;
        // Added before Show, so that the first cells to load are filled too.
        view.rankingScroll.onLoadCellEvent.Add((cell, at) =>
        {
            // Indexes count from 0 and places from 1: the cell at index 0 shows place 1 and is
            // marked as the player's own if myRank is 1.
            if (at >= 0 && at < rows.Length)
                cell.Get<TechBattleRankingCell>()!.Show(at + 1, NamesIn(rows[at]), GetScoreString(battle, rows[at].score), myRank == at + 1);
        });
        view.rankingScroll.Show(rows.Length, MostRowViews);
        // With a myRank of 3 the score comes from rows[2]. With 0 the player has no row, so the
        // score of this battle is shown instead.
        UIUtil.CreateUI<TechBattleRankingCell>(TechBattleRankingCell.Path, view.selfRankingRoot)
            .Show(myRank, GetStringTable(DefenseUI71), GetScoreString(battle, myRank > 0 ? rows[myRank - 1].score : ScoreOf(battle, result)), isOwn: false);
    }

    /// <summary>
    /// The pattern also fails for null, so a missing or single-member party shows the leader's
    /// name. Two members give "A, B".
    /// </summary>
    static string? NamesIn(DungeonRankingScoreInfo row) =>
        row.memberInfos is { Length: > 1 } party ? string.Join(", ", party.Select(member => member.name)) : row.leaderInfo.name;

    /// <summary>
    /// The unit depends on the battle: kills, damage or milliseconds. The kill count is tested
    /// first and wins if both tests hold. Format the number with GetScoreString for the same
    /// battle.
    /// </summary>
    static long ScoreOf(TechnicalBattleElement battle, TechnicalBattleResult result) => ScoreAsKillCount(battle) ? result.kill_count
        : ScoreAsDamage(battle) ? result.damageBattleScore : result.past_time_ms;

    /// <summary>
    /// The requests run one after the other, because the best score from the first reply goes into
    /// the ranking as topScore before it is sorted.
    /// </summary>
    IEnumerator Load()
    {
        yield return CommonApi.TechnicalBattleGetResultStart(reply => battleResult = reply);
        if (battleElement.isShowRanking)
            yield return Morvik.ServerAPI.TechnicalRanking(reply => ranking = META.SortRanking(battleElement, reply with { topScore = battleResult.best_score }),
                battleElement.id, isLastWeek: false);
    }
}
