using System.Collections;
using System.Runtime.CompilerServices;
using static LeagueUtilBase;
using static StringTable;
using static StringTable.TableData;

/// <summary>The league: one's own record and the way into a fight, the fights of others, and what a season brings.</summary>
public sealed partial class LeagueController : FrameWindowController
{
    LeagueData data = null!;

    public enum Category { Entry, Watching, Reward }

    public override string frameTitle => LeagueUtil.GetTitle(data.entryRule);

    public static LeagueController Create(EntryRule entryRule, FrameWindowNavigation? navigation)
    {
        var window = Create<LeagueController>(navigation);
        window.data = new(entryRule);
        return window;
    }

    [ModuleInitializer]
    internal static void Register() => NpcServices.AddWindow(NPCType.League, _ => Create(EntryRule.RankMatch, null).Object);

    public override void OnStartContent(CategoryInfo info)
    {
        switch (info.contentView)
        {
            case LeagueEntryContentView page:
                OnEntryCategory(page);
                break;
            case LeagueWatchingContentView page:
                OnWatchingCategory(page);
                break;
            case LeagueRewardContentView page:
                StartTask(RewardCategoryTask(page));
                break;
        }
    }

    protected override IEnumerator StartWindow()
    {
        AddCategory(Category.Entry, GetStringTable(LeagueMenuUI55), "GELM/League/LeagueEntryContentView").categoryView.SetIcon("act-attack");
        AddCategory(Category.Watching, GetStringTable(PvRoomCreateUI31), "GELM/League/LeagueWatchingContentView").categoryView.SetIcon("flag-blue");
        AddCategory(Category.Reward, GetStringTable(LeagueMenuUI3), "GELM/League/LeagueRewardContentView").categoryView.SetIcon("menu-ranking");
        SelectCategoryById(Category.Entry);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield break;
    }

    // One thing at a time: whatever is pressed meanwhile does nothing, and the window stays.
    void Act(Func<IEnumerator> task)
    {
        if (!taskBlockGroup.isBlocking)
            StartTask(taskBlockGroup.Blocking(nameof(LeagueController), task));
    }
}
