/*
 * Builds the shared pages of a score event window from values and requests that derived classes
 * supply. AddPages decides which pages exist, and OnStartContent then fills each one according to
 * the type of its view. Status and reward pages are written straight from the properties, while
 * the ranking is loaded through LoadTop or LoadNear and drawn by Fill. Both ranking lists share
 * one task handle and one set of reusable rows, so starting one load replaces the other. Period
 * and the other properties must be ready before AddPages is called, since it reads Period just
 * once.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

/// <summary>
/// Base class of the windows of all score events, with the pages that they share: the player's score, the ranking and the rewards.
/// </summary>
public abstract class ScoreWindowController : FrameWindowController
{
    /// <summary>The pages in their order. The second one, with the event's rooms or monsters, differs between events.</summary>
    public enum Category { Status, Play, Ranking, RankReward, PointReward }

    /// <summary>
    /// Lets StartOnce refuse a task while an earlier one is running.
    /// </summary>
    readonly TaskBlockGroup _tasks = new();
    /// <summary>
    /// The ranking request in progress. Both ranking buttons restart through this handle, so a late
    /// reply for one list cannot overwrite the other.
    /// </summary>
    TaskHandle? loading;

    protected abstract int Point { get; }
    protected abstract int Rank { get; }
    protected abstract (DateTime start, DateTime end)? Period { get; }

    /// <summary>The next period of the event, if it is not running now.</summary>
    protected virtual (DateTime start, DateTime end)? Upcoming => null;

    protected abstract ScorePointPrize? NextPrize { get; }
    protected abstract IReadOnlyList<ScorePointPrize> PointPrizes { get; }
    protected abstract IReadOnlyList<ScoreRankPrize> RankPrizes { get; }

    static ConstData Constants => GlobalResources.instance.constData;
    static int Border => Constants.scoreRankingBorder;

    /// <summary>
    /// Both reward pages use the same view class, so the category ID tells them apart: the case
    /// with the condition must come before the general one. Rank rewards are never greyed out,
    /// whereas point rewards are as soon as the player's points reach them.
    /// </summary>
    public override void OnStartContent(CategoryInfo info)
    {
        switch (info.contentView)
        {
            case TotalPointRankingScoreContentView page: ShowStatus(page); break;
            case TotalPointRankingBoardContentView page: ShowBoard(page); break;
            case TotalPointRankingRewardContentView page when (Category)info.id == Category.RankReward:
                page.lastPlaceText.Object.Active = true;
                ShowPrizes(page, RankPrizes, NameOf, _ => false);
                break;
            case TotalPointRankingRewardContentView page: ShowPrizes(page, PointPrizes, NameOf, prize => prize.rewardPoint <= Point); break;
        }
    }

    /// <summary>
    /// Implementations hand the rows to the callback. Null, or no call at all, ends up as an empty
    /// ranking.
    /// </summary>
    protected abstract TaskHandle LoadTop(Action<TotalPointRankingEventRanking[]?> dst, int count);
    protected abstract TaskHandle LoadNear(Action<TotalPointRankingEventRanking[]?> dst, int range);

    /// <summary>Adds the pages that all score events share. While the event runs, its own page is added as the second one.</summary>
    protected void AddPages(string? playTitle, string playPath, UiWindowNameEnum help = UiWindowNameEnum.Unknown)
    {
        AddCategory(Category.Status, GetStringTable(TotalPointRankingEventRankingUI2), TotalPointRankingScoreContentView.resourcePath, help);
        // Without a period there is no ranking and there are no rewards to show, so only the
        // status page is added.
        if (Period is { } period)
        {
            var now = SceneManager.serverTimeManager.EmulationTime;
            // The start belongs to the period and the end does not: at the exact end time the play
            // page is already left out.
            if (playTitle is not null && period.start <= now && now < period.end)
                AddCategory(Category.Play, playTitle, playPath, help);
            AddCategory(Category.Ranking, GetStringTable(TotalPointRankingEventMainUI2), TotalPointRankingBoardContentView.resourcePath, help);
            AddCategory(Category.RankReward, GetStringTable(TotalPointRankingEventMainUI3), TotalPointRankingRewardContentView.resourcePath, help);
            AddCategory(Category.PointReward, GetStringTable(TotalPointRankingEventMainUI4), TotalPointRankingRewardContentView.resourcePath, help);
        }
        SelectCategoryById(Category.Status);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    /// <summary>Starts a coroutine unless another one still runs, so that further clicks are ignored.</summary>
    protected void StartOnce(Func<IEnumerator> task) => StartTask(_tasks.Alone(task));

    void ShowStatus(TotalPointRankingScoreContentView page)
    {
        // A rank below 1 means unranked. With a border of 1000, rank 1500 is shown only as being
        // beyond 1000, while rank 800 is shown exactly; a border of 0 turns this limit off.
        page.rankLabel.Value = Rank < 1 ? GetStringTable(PvRunkingUI18)
            : Border > 0 && Rank > Border ? GetStringTable(TotalPointRankingEventMainUI11, Border) : GetStringTable(TotalPointRankingEventRankingUI3, Rank);
        page.pointLabel.Value = GetStringTable(TotalPointRankingEventMainUI6, Point);
        var next = NextPrize;
        page.nextRewardLabel.Object.Active = next is not null;
        // This label has two uses, the wait for the next period or the points still missing, so
        // either one makes it visible.
        page.behindLabel.Object.Active = next is not null || Upcoming is not null;
        // The countdown takes precedence over the missing points, because both are written to the
        // same label.
        if (Upcoming is { } upcoming)
        {
            var wait = upcoming.start - SceneManager.serverTimeManager.EmulationTime;
            page.behindLabel.Value = GetStringTable(TotalPointRankingEventWaitUI1, CommonApi.GetRestTimeText(wait, is_date_indication: true));
        }
        else if (next is not null)
        {
            page.nextRewardLabel.Value = GetStringTable(TotalPointRankingEventMainUI7) + GetStringTable(TotalPointRankingEventMainUI8, next.rewardPoint);
            // With 1200 points and the next prize at 1500, this shows 300.
            page.behindLabel.Value = GetStringTable(TotalPointRankingEventMainUI9, next.rewardPoint - Point);
        }
        // The current period wins over the upcoming one; the fixed text appears only if both are
        // null.
        page.periodLabel.Value = (Period ?? Upcoming) is var (start, end) ? GetStringTable(TotalPointRankingEventMainUI10, Morvik.DateUtil.MomentText(start), Morvik.DateUtil.MomentText(end)) : NoMoreScoreEvents;
    }

    void ShowBoard(TotalPointRankingBoardContentView page)
    {
        var top = Constants.scoreRankingTop;
        page.allButtonLabel.Value = GetStringTable(TotalPointRankingEventRankingUI1, top);
        page.nearButtonLabel.Value = GetStringTable(TotalPointRankingEventRankingUI2);
        page.allButton.OnClick.Add(() => RestartTask(ref loading, Top(page, top)));
        page.nearButton.OnClick.Add(() => RestartTask(ref loading, Near(page)));
        // Loads the top list right away, so the page does not wait for a first click.
        RestartTask(ref loading, Top(page, top));
    }

    IEnumerator Top(TotalPointRankingBoardContentView page, int count)
    {
        Choose(page, page.allButton);
        TotalPointRankingEventRanking[]? rows = null;
        yield return CommonUtilBase.WhileConnecting(LoadTop(reply => rows = reply, count));
        Fill(page, rows ?? []);
    }

    IEnumerator Near(TotalPointRankingBoardContentView page)
    {
        Choose(page, page.nearButton);
        TotalPointRankingEventRanking[]? rows = null;
        // The server is asked only if the player has a rank within the border. Otherwise the rows
        // stay null and Fill shows the entry for nobody.
        if (Rank > 0 && Rank <= Border)
            yield return CommonUtilBase.WhileConnecting(LoadNear(reply => rows = reply, Constants.scoreRankingRange));
        Fill(page, rows ?? []);
        // Gives the new rows a frame before scrolling to one of them. The page may close in that
        // time, hence the check below.
        yield return null;
        // Inactive bars keep the character of an earlier list, so only active ones may be matched.
        if (page.Exists() && page.barInstList.Find(bar => bar.Object.Active && bar.characterNo == PlayerController.inst.playerNo) is { } own)
            GelmUtil.ScrollToChil(page.rewardScrollRect, own.Object, 0.5f);
    }

    static void Choose(TotalPointRankingBoardContentView page, Button chosen)
    {
        SelectBar.Select(page.allButton.Object, chosen == page.allButton);
        SelectBar.Select(page.nearButton.Object, chosen == page.nearButton);
        // Hides the previous list at once, so that its rows do not appear under the newly chosen
        // button during loading.
        page.barInstList.ForEach(bar => bar.Object.Active = false);
    }

    /// <summary>
    /// Draws the rows into existing bars and creates more only when needed. If 12 bars exist and 3
    /// rows arrive, bars 0 to 2 are shown and the other nine are hidden. With no rows, one bar
    /// remains and says that nobody is ranked.
    /// </summary>
    internal void Fill(TotalPointRankingBoardContentView page, TotalPointRankingEventRanking[] rows)
    {
        // The page can be closed while the request is running.
        if (!page.Exists())
            return;
        while (page.barInstList.Count < Math.Max(rows.Length, 1))
        {
            var bar = page.barTemplate.AddCopy();
            // The handler is added only on creation; adding it on reuse would open a profile
            // several times per click.
            bar.onClick.Add(OpenProfile);
            page.barInstList.Add(bar);
        }
        for (var i = 0; i < page.barInstList.Count; i++)
        {
            var bar = page.barInstList[i];
            bar.Object.Active = i < Math.Max(rows.Length, 1);
            if (i < rows.Length)
                bar.Show(rows[i], IsOwn(rows[i]));
            else if (i == 0)
                bar.ShowNobody();
        }
    }

    // Whether a place in the ranking is the player's. The account ID is only known to players with several accounts; all others are found
    // by their character.
    static bool IsOwn(TotalPointRankingEventRanking place) => place.characterNo == PlayerController.inst.playerNo
        || AccountInfo.inst.accountNo > 0 && place.accountNo == AccountInfo.inst.accountNo;

    void OpenProfile(TotalPointRankingBoardBar bar)
    {
        // Ignores the player's own entry and the one for nobody, whose character number is 0.
        if (bar is { myAccount: false, characterNo: > 0 })
            ProfileWindowController.Create(bar.characterNo, navi: frameWindowNavigation);
    }

    /// <summary>
    /// Adds one copy of the template per prize, with the prize's name on the first line and its
    /// contents below. Earlier copies are not removed, so calling it twice on a page would list the
    /// prizes twice.
    /// </summary>
    static void ShowPrizes<T>(TotalPointRankingRewardContentView page, IReadOnlyList<T> prizes, Func<T, string> name, Predicate<T> isReached) where T : ScorePrize
    {
        foreach (var prize in prizes)
        {
            var text = page.barTemplate.AddCopy().GetBelow<Text>()!;
            text.Value = string.Join('\n', WorthOf(prize).Prepend(name(prize)));
            if (isReached(prize))
                text.Color = UIUtil.DefaultUnavailableColor;
        }
    }

    static string NameOf(ScorePointPrize prize) => GetStringTable(TotalPointRankingEventMainUI8, prize.rewardPoint);

    /// <summary>
    /// Ranks 1 to 1 read as a single place, ranks 2 to 5 as a range.
    /// </summary>
    static string NameOf(ScoreRankPrize prize) => prize.rewardMinRank == prize.rewardMaxRank
        ? GetStringTable(TotalPointRankingEventRankingUI3, prize.rewardMinRank)
        : GetStringTable(TotalPointRankingEventRewardUI1, prize.rewardMinRank, prize.rewardMaxRank);

    /// <summary>
    /// Lists coins first, then the items. Without coins an empty line is put in front, which the
    /// last filter removes again; items whose data is unknown are left out.
    /// </summary>
    static IEnumerable<string> WorthOf(ScorePrize prize) => prize.items.Where(item => item.itemElement is not null).Select(item => item.ToString())
        .Prepend(prize.rewardShopCoin > 0 ? prize.rewardShopCoin.FreeGemCountText().FreeGemPrefixed() : "").Where(line => line.Length > 0);
}
