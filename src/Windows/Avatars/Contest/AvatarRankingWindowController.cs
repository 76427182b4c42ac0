/*
 * Runs the contest window, from its registration for an NPC type to the pages behind its
 * categories. StartWindow decides once which categories the player gets, and CreateContent builds
 * the page for a chosen one. Entries pressed in the rankings or the archive all reach
 * OnClickEntry, which opens the player's profile in the same navigation. The contest found at the
 * start is kept in timeTalbeElement, while Running looks it up anew at the current server time.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>Window of the costume contest: current and past rankings, rewards, and the player's own entry.</summary>
public sealed class AvatarRankingWindowController : FrameWindowController
{
    /// <summary>
    /// The numbers serve as category IDs: StartWindow casts to int, and ChangeContent and
    /// CreateContent compare or cast back.
    /// </summary>
    public enum Category
    {
        Top100Ranking,
        CurrentRanking,
        RankingArchive,
        Entry,
        RankingReward,
    }

    const int Best = 100;

    // Blocks further presses while a profile is being opened, so that a second one does not cover it.
    bool isClickEntryBlock;

    /// <summary>The contest that was running when the window opened; null if there was none.</summary>
    public AvatarNiceRankingTimeTableElement? timeTalbeElement { get; private set; }

    public override string frameTitle => GetStringTable(AvatarRankingUI9);

    static int entryMiniLevel => GlobalResources.instance.constData.contestEntryLevel;

    static AvatarNiceRankingTimeTableElement? Running =>
        GlobalResources.instance.avatarNiceRankingTimeTableData.FindFromTime(SceneManager.serverTimeManager.EmulationTime);

    public static AvatarRankingWindowController Create(FrameWindowNavigation? navi = null) => Create<AvatarRankingWindowController>(navi);

    /// <summary>
    /// The runtime calls this when the module is initialized, so the window is registered without
    /// any explicit call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.AvatarContest, _ => Create().Object);

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        timeTalbeElement = Running;
        // Without a running contest both current rankings are left out, and the archive becomes
        // the category at index 0 that is selected below.
        if (timeTalbeElement is not null)
        {
            Add(Category.Top100Ranking, AvatarRankingUI13, "medal-1");
            Add(Category.CurrentRanking, AvatarRankingUI1, "menu-ranking");
        }
        Add(Category.RankingArchive, AvatarRankingUI2, "item-scroll");
        // The required level itself is enough: if it is 20, a player at level 20 gets the page.
        if (PlayerController.inst.playerStatus.level >= entryMiniLevel)
            Add(Category.Entry, AvatarRankingUI3, "menu-avatar");
        SelectCategoryByIndex(0);
        // Nothing here waits, but an iterator method needs at least one yield statement to
        // compile.
        yield break;

        void Add(Category category, TableData name, string icon) =>
            AddCategory((int)category, GetStringTable(name), "", UiWindowNameEnum.AvatarRankingWindow).categoryView.SetIcon(icon);
    }

    public override bool ChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        // Asks for the running contest again, because it can end while the window is open and its
        // entry category is still listed. In that case the player gets a message and the base
        // method is not called.
        if (next?.id != (int)Category.Entry || Running is not null)
            return base.ChangeContent(prev, next);
        OkDialog.Tell(ConvenienceWindowUI12);
        return false;
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        switch ((Category)info.id)
        {
            case Category.Top100Ranking:
                return Ranking(Best);
            case Category.CurrentRanking:
                return Ranking(null);
            case Category.RankingArchive:
                var archive = AvatarRankingArchiveContentViewController.Create();
                archive.onClickEntryEvent.Add(OnClickEntry);
                return archive.contentView;
            case Category.Entry:
                return AvatarEntryContentViewController.Create().contentView;
            case Category.RankingReward when timeTalbeElement is not null:
                return AvatarRankingRewardContentViewController.Create(timeTalbeElement).contentView;
            // Also reached by RankingReward when no contest was running, because its case has a
            // condition.
            default:
                return null;
        }
    }

    public override void OnBecomeActiveNavigationWindow()
    {
        base.OnBecomeActiveNavigationWindow();
        // Presses are accepted again once this window is back in front, after the profile opened
        // by OnClickEntry.
        isClickEntryBlock = false;
    }

    public void OnClickEntry(int contestNo, AvatarNiceRanking row)
    {
        if (isClickEntryBlock)
            return;
        isClickEntryBlock = true;
        ProfileWindowController.CreateForAvatarContest(row.characterNo, contestNo, row.entryNo, frameWindowNavigation);
    }

    protected override void OnDestroy()
    {
        ProfileIcon.ClearAvatarPreviewCache();
        base.OnDestroy();
    }

    /// <summary>
    /// Both current pages show the same contest and differ only in the limit: 100 entries, or null
    /// for all.
    /// </summary>
    AvatarRankingContentView Ranking(int? topPeopleCount)
    {
        var page = AvatarRankingContentViewController.Create(AvatarRankingContentViewController.RankingType.ThisWeek, topPeopleCount);
        page.onClickEntryEvent.Add(OnClickEntry);
        return page.contentView;
    }
}
