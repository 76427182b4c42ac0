using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Lists the functions of the guild that the player can use now, such as buying a hall or leaving the guild.</summary>
public sealed class GuildFunctionContentController : GuildPageController
{
    const string RunKey = "GuildFunctionContentController::Run";

    static readonly Function[] Functions =
    [
        new(GuildStatusUI4, () => GuildRisesHint, "cond-buff-up", GuildLevelUpInfoUI6, page => page.canRankUp, page => page.OpenRankUpWindow()),
        new(GuildNpcMenuUI4, () => GuildGiftsHint, "item-travellers-parcel", GuildPointGetDetailUI3, _ => true, page => page.OpenSellWindow()),
        new(GuildStatusUI5, () => GuildTraditionHint, "item-standard", Common_Selection, _ => true, page => page.OpenStyleWindow()),
        new(GuildNpcMenuUI12, () => GuildHallHint, "menu-room", MyRoomEnterUI17,
            _ => NetManager.inst.isGuildRoomOpen && SceneManager.inst.mayTravel && NetManager.inst.channelFieldNo != SceneManager.inst.guildRoomNo,
            page => page.StartInRoom()),
        new(GuildNpcMenuUI12, () => GuildHallOfferHint, "menu-room", GuildRoomCreateUI9, _ => !NetManager.inst.isGuildRoomOpen, page => page.OpenBuyRoomWindow()),
        new(GuildMergeUI13, () => GuildMergeOpenHint, "menu-friends", GuildMemberInfoUI4,
            page => page.Guild is { IsLeader: true, MergeRequestEnable: true }, _ => AllowMerging(false)),
        new(GuildMergeUI13, () => GuildMergeClosedHint, "menu-friends", GuildMemberInfoUI5,
            page => page.Guild is { IsLeader: true, MergeRequestEnable: false }, _ => AllowMerging(true)),
        new(GuildMemberProfileUI5, () => GuildLeaveHint, "menu-logout", RenewalMainUI43, page => !page.Guild.IsLeader,
            page => GuildLeaving.Leave(page.Guild.Info.name ?? "", page.CloseAll)),
        new(GuildNpcMenuUI3, () => GuildEndHint, "item-scissors", GuildBreakupUI10, page => page.Guild.IsLeader,
            page => GuildLeaving.BreakUp(page.Guild.Info.name ?? "", page.Guild.CanBreakup, page.CloseAll), IsDangerous: true),
    ];

    bool canRankUp;

    GuildFunctionContentView View => Get<GuildFunctionContentView>()!;

    [ModuleInitializer]
    internal static void Register() => GuildManagerWindowController.AddPage(GuildManagerWindowController.Category.Function, GuildMenuUI3, "menu-settings",
        () => UIUtil.CreateUI<GuildFunctionContentView>("GELM/GuildWindow/GuildFunctionContentView").Object.GetOrAdd<GuildFunctionContentController>());

    protected override IEnumerator UpdateContentTask()
    {
        yield return CommonUtilBase.WhileConnecting(Load());
        Show(Functions.Where(function => function.IsShown(this)));
    }

    /// <summary>Shows all functions, as a sample for the window preview.</summary>
    internal void ShowAll() => Show(Functions);

    void Show(IEnumerable<Function> shown) => SelectedEntry.Keep<ProfileFunctionCell>(Object, cell => cell.desc.Value, () =>
    {
        View.ClearBar();
        foreach (var function in shown)
            View.CreateBar(GetStringTable(function.Name), function.Detail(), function.Icon, GetStringTable(function.Button),
                function.IsDangerous, () => StartTask(Run(function)));
    });

    IEnumerator Load()
    {
        yield return Guild.LoadCommonData();
        yield return CommonApi.GuildLevelUpCheckStart((result, conditions) => canRankUp = result != GAMEAPIRESULT_ALREADY_MAX_GUILD_LV && conditions.Length > 0);
    }

    // Runs a function. Further clicks are ignored until it has ended.
    IEnumerator Run(Function function)
    {
        if (!Window.canGoBack)
            yield break;
        using (taskBlockGroup.Block(RunKey))
            yield return function.Run(this);
        UpdateContent();
    }

    void CloseAll() => Window.ShutDown_Public();

    static IEnumerator AllowMerging(bool isAllowed) => CommonUtilBase.WhileConnecting(CommonApi.ChangeGuildMergeAllowStart(_ => { }, isAllowed));

    sealed record Function(TableData Name, Func<string> Detail, string Icon, TableData Button,
        Predicate<GuildFunctionContentController> IsShown, Func<GuildFunctionContentController, IEnumerator> Run, bool IsDangerous = false);

    // Windows and questions that the buttons of the list open.

    static ConstData Constants => GlobalResources.instance.constData;

    IEnumerator OpenRankUpWindow()
    {
        yield return Until.Gone(GuildWindowController_RankUp.Create(Navigation, Guild));
    }

    IEnumerator OpenStyleWindow()
    {
        yield return Until.Gone(GuildWindowController_StyleList.Create(Navigation, Guild));
    }

    IEnumerator OpenBuyRoomWindow()
    {
        yield return Until.Gone(GuildRoomCreateWindowController.Create(Navigation, Guild));
    }

    // Members who may not give items to the guild yet, such as new ones, are told the reason.
    IEnumerator OpenSellWindow()
    {
        if (WhyNotGive() is { } reason)
        {
            yield return OkDialog.Create(null, "", reason);
            yield break;
        }
        var shop = ShopWindowManager.Create_GuildPoint();
        UIUtil.Visible(Window.frameWindow, false);
        yield return Until.Gone(shop);
        UIManager.MainUIVisible = false;
        UIUtil.Visible(Window.frameWindow, true);
    }

    string? WhyNotGive()
    {
        var joined = Array.Find(Guild.Members, member => member.charactor_no == PlayerController.inst.playerNo).join_date;
        if (Constants.deliveryGpJoinAfterDays is > 0 and var days && (Clock.LocalTime.DateTime - joined).TotalDays < days)
            return GetStringTable(GuildPointGetDetailUI21, days);
        return Constants.deliveryGpReleaseAchieveNo is > 0 and var no && !GameSystem.inst.achieveData.CheckAchieveClear(no)
            && GlobalResources.instance.achievementData.Find(no) is { } deed
            ? $"{GetStringTable(CommonLabel_FuncReleaseTitle)}\n\n{GetStringTable(CommonLabel_FuncReleaseAchieveLabel)}\n{deed.categoryName}\n{deed.name}" : null;
    }

    IEnumerator StartInRoom()
    {
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes,
            GetStringTable(GuildRoomCreateUI14),
            GuildRoomEdit.GuildRoomEditManager.GetInstance().WithLoss(GetStringTable(GuildRoomCreateUI15, Markup.Escape(Guild.Info.name ?? ""))),
            GetStringTable(GuildRoomCreateUI16), GetStringTable(GuildRoomCreateUI17));
        if (!isSure)
            yield break;
        CommonApi.GuildRoomEntry();
        CloseAll();
    }
}
