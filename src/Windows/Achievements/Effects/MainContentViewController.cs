using System.Collections;
using static AchievementElement;
using static StringTable.TableData;

namespace GELM.AchievementEffect;

/// <summary>Sums up the lasting bonuses that a character has from achievements, such as status points and skill points.</summary>
public sealed class MainContentViewController : FrameContentViewControllerAbstract
{
    const string ViewPath = "GELM/AchievementEffect/MainContentView";

    MainContentView? _contentView;

    public MainContentView contentView => _contentView ??= Get<MainContentView>()!;

    public static MainContentViewController Create() => UIUtil.CreateUI<MainContentView>(ViewPath).Object.Add<MainContentViewController>();

    /// <summary>Opens the page on top of other windows.</summary>
    public static void Open(FrameWindowNavigation navigation)
    {
        var page = Create();
        var window = FrameWindowSingleView.Create(StringTable.GetStringTable(CorrectionEffectUI1), page.contentView, UiWindowNameEnum.AchievementCategoryMenu);
        page.frameWindowController = window;
        navigation.PushFrameWindow(window, isOverlay: false);
        page.UpdateContent();
    }

    public void UpdateContent()
    {
        StopAllTasks();
        StartTask(Fill());
    }

    /// <summary>Shows the points from these completed achievements, whether or not their rewards have been taken.</summary>
    public void SetContent(IEnumerable<AchieveClearInfo> clears)
    {
        var deeds = clears.Select(clear => GlobalResources.instance.achievementData.Find(clear.achive_no)).OfType<AchievementElement>()
            .Where(deed => deed.etcRewardCount > 0).ToLookup(deed => deed.etcRewardType);
        contentView.statusPointListView.UpdateContent(StringTable.GetStringTable(StatusSimulateUI4), [.. deeds[EtcRewardType.StatusPoint]]);
        contentView.skillPointListView.UpdateContent(StringTable.GetStringTable(SkillDetailUI27), [.. deeds[EtcRewardType.SkillPoint]]);
    }

    IEnumerator Fill()
    {
        AchieveClearInfo[] clears = [];
        yield return CommonUtilBase.WhileConnecting(CommonApi.AchieveGetClearInfoListStart(list => clears = list));
        SetContent(clears);
    }
}
