using System.Collections;
using System.Runtime.CompilerServices;
using GELM.Dungeon;
using SystemExtension.GameNumber;
using static LeagueRewardContentView;
using static LeagueUtil;
using static LeagueUtilBase;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// The window of the league: the player's record and the search for an opponent, current duels to watch, and the rewards of a season.
/// </summary>
public sealed class LeagueController : FrameWindowController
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
        Follow(PlayerController.inst.playerStatus.onStatusUpdate, (status, _) =>
        {
            if (currentCategoryInfo?.contentView is LeagueEntryContentView { baseObj.Active: true } page)
                ShowDP(page, status.currentDp, status.maxDp);
        });
        yield break;
    }

    // Starts a coroutine, unless another one is still running. The window stays open until the coroutine has ended.
    void Act(Func<IEnumerator> task)
    {
        StartTask(taskBlockGroup.Alone(task));
    }

    // The first page, with the player's record and the search for an opponent.

    void OnEntryCategory(LeagueEntryContentView page)
    {
        page.toralRankingTitleText.Value = GetStringTable(data.entryRule == EntryRule.FeatureRankMatch ? LeagueMenuUI30 : LeagueMenuUI29);
        page.leagueRankButton.OnClick.Add(() => Act(ShowRanks));
        page.ruleDescButton.OnClick.Add(() => Act(() => Tell(LeagueMenuUI40, GetStringTable(LeagueMenuUI41))));
        page.staminaRecoverButton.OnClick.Add(() => Act(() => RecoverStamina(page)));
        page.rankMatchButton.OnClick.Add(() => Act(EntryForPoints));
        page.practiceButton.OnClick.Add(() => Act(() => EntryStartTask(data.practiceEntryRule)));
        StartTask(UpdateEntryTask(page));
    }

    static IEnumerator ShowRanks()
    {
        yield return LeagueRankListDialog.Create();
    }

    IEnumerator UpdateEntryTask(LeagueEntryContentView page)
    {
        page.baseObj.Active = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.LeagueDataInitStart(reply => result = reply.result));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(LeagueMenuUI1, LeagueMenuUI6);
            Close();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(ShowRecord(page));
        if (page.Exists())
            page.baseObj.Active = true;
    }

    // Loads the player's record. Parts for which the server sends no answer stay empty.
    IEnumerator ShowRecord(LeagueEntryContentView page)
    {
        LeagueStatusGetResponse status = new();
        LeagueResultGetResponse results = new();
        LeagueLastStatusGetResponse last = new();
        yield return data.GetLeagueStatusResponse(reply => status = reply ?? status, forceUpdate: true);
        yield return data.GetLeagueResultResponse(reply => results = reply ?? results, forceUpdate: true);
        yield return data.GetLeagueLastStatusResponse(reply => last = reply ?? last, forceUpdate: true);
        yield return UpdateDP(page);
        if (!page.Exists())
            yield break;
        var standing = LeagueStanding.Of(status, results, data.entryRule);
        var isOfFeature = LeagueUtil.IsOfFeature(data.entryRule);
        var before = isOfFeature ? new LeagueTally(last.featureRankMatchSeasonWin, last.featureRankMatchSeasonLose, last.featureRankMatchSeasonDraw)
            : new(last.rankMatchSeasonWin, last.rankMatchSeasonLose, last.rankMatchSeasonDraw);
        var played = isOfFeature ? results.featureRankMatchSeasonTotalPlay : results.rankMatchSeasonTotalPlay;
        page.rankMatchCostText.Value = $"{GetStringTable(Common_DpCostLabel)}: {data.rankMatchCostText}";
        page.practiceCostText.Value = $"{GetStringTable(Common_DpCostLabel)}: {data.practiceCostText}";
        page.rankPointText.Value = GetStringTable(LeagueMenuUI33, $"{standing.points:#,0}");
        page.toralRankingRankText.Value = LeagueUtil.PlaceText(standing.place);
        LeagueUtil.SetRankSprite(page.leagueRankIconImage, standing.rank);
        page.resultInfoText.Value = RecordText(standing, before, played);
    }

    /// <summary>Text with all results of the player, and the number of duels needed for a reward.</summary>
    internal static string RecordText(LeagueStanding standing, LeagueTally before, int played) =>
        $"{GetStringTable(LeagueMenuUI35)}{Block(LeagueMenuUI36, standing.total)}{Block(LeagueMenuUI39, standing.season)}{Block(LeagueMenuUI54, before)}"
        + $"\n\n{GetStringTable(LeagueMenuUI51)}: {played}/{LeagueUtil.GetLeagueRankingRewardNeedCount()}";

    static string Block(TableData heading, LeagueTally fights) =>
        $"\n\n<b>{GetStringTable(heading)}</b>\n {GetStringTable(LeagueMenuUI37)}: {fights.Text}\n {GetStringTable(PvCountResultUI4)}: {fights.WinRate}%";

    IEnumerator UpdateDP(LeagueEntryContentView page)
    {
        LeagueData.DPInfo dp = new(0, 0, 0);
        yield return data.GetDP(info => dp = info ?? dp, forceUpdate: true);
        if (page.Exists())
            ShowDP(page, dp.currentDP, dp.maxDP);
    }

    void ShowDP(LeagueEntryContentView page, int current, int most)
    {
        page.staminaInfoText.Value = $"{GetStringTable(Common_DpLabel)}: {current.DpText()}/{most.DpText()}";
        page.rankMatchButton.Interactable = current >= data.rankMatchCost;
        page.practiceButton.Interactable = current >= data.practiceCost;
        page.staminaRecoverButton.Interactable = current < most && MorvikSetting.Instance.HasShop;
    }

    IEnumerator RecoverStamina(LeagueEntryContentView page)
    {
        UIUtil.Visible(frameWindow, false);
        yield return DpRecoverWindowController.Run(_ => { }, isFailInDP: false);
        yield return CommonUtilBase.WhileConnecting(UpdateDP(page));
        UIUtil.Visible(frameWindow, true);
    }

    IEnumerator EntryForPoints()
    {
        var limits = LeagueLimits.Of(GlobalResources.instance.constData);
        var power = 0;
        yield return data.GetDP(info => power = info?.inspection ?? 0, forceUpdate: false);
        yield return limits.Allow(PlayerController.inst.playerStatus.level, power)
            ? EntryStartTask(data.entryRule) : Tell(Common_Confirm_Title, LimitsText(limits));
    }

    static IEnumerator EntryStartTask(EntryRule rule)
    {
        var isSure = false;
        yield return AskForPlace(answer => isSure = answer);
        if (!isSure)
            yield break;
        LeagueEntryResponse entry = new() { result = GAMEAPIRESULT_FAIL };
        yield return CommonApi.LeagueEntryStart(reply => entry = reply, rule);
        if (entry.result != GAMEAPIRESULT_OK)
        {
            yield return Tell(LeagueMenuUI11, LeagueUtil.GetLeagueEntryErrorMessage(entry.result));
            yield break;
        }
        // Saves the player's map and position, to which they return after the duel.
        NetManager.inst.lastEnteredInfo.SaveLastState();
        yield return Until.Gone(LeagueMatchDialog.Create(rule, entry.waitDuration_sec));
    }

    // Asks for confirmation if the player has paid to join a battle room, because a duel makes the player lose that place. While the room
    // waits for players, the league does not match the player with an opponent.
    static IEnumerator AskForPlace(Action<bool> dest)
    {
        PvpRoomDetailInfo? room = null;
        yield return CommonUtilBase.WhileConnecting(Load());
        if (Array.Exists(room?.paidInfoS ?? [], paid => paid.character_no == PlayerController.inst.playerNo))
            yield return PlaceAtStake.Ask(dest);
        else
            dest(true);

        IEnumerator Load()
        {
            var uid = 0L;
            yield return CommonApi.PvpGetPlaceStart((place, _) => uid = place);
            if (uid != 0)
                yield return CommonApi.PvpGetRoomDetailStart(detail => room = detail, uid);
        }
    }

    static IEnumerator Tell(TableData title, string text)
    {
        yield return OkDialog.Tell(title, text);
    }

    static string LimitsText(LeagueLimits limits)
    {
        string[] lines =
        [
            GetStringTable(LeagueMenuUI56), META.LimitText("Lv：", limits.LvLower, limits.LvUpper),
            META.LimitText($"{GetStringTable(Common_CombatPowerLabel)}：", limits.PowerLower, limits.PowerUpper),
        ];
        return string.Join('\n', lines.Where(line => line.Length > 0));
    }

    // The page with the rewards of a season.

    IEnumerator RewardCategoryTask(LeagueRewardContentView page)
    {
        LeagueStatusGetResponse status = new();
        yield return CommonUtilBase.WhileConnecting(data.GetLeagueStatusResponse(reply => status = reply ?? status, forceUpdate: false));
        if (!page.Exists())
            yield break;
        page.dropdownWrapper.AddOptions<SearchType>([new(SearchType.All, GetStringTable(LeagueRewardUI10))]);
        page.dropdownWrapper.onValueChanged = type => page.Show((SearchType)type, status);
        page.dropdownWrapper.Call(SearchType.All);
    }

    // The page with current duels to watch.

    void OnWatchingCategory(LeagueWatchingContentView page)
    {
        var choice = page.dropdownWrapper;
        choice.AddOptions<EntryRule>([new(data.entryRule, GetStringTable(LeagueMenuUI31)), new(data.practiceEntryRule, GetStringTable(LeagueMenuUI32))], data.entryRule);
        choice.onValueChanged = _ => StartTask(UpdateWatchingInfoTask(page));
        page.updateButton.OnClick.Add(() => Act(() => UpdateWatchingInfoTask(page)));
        choice.Call();
    }

    IEnumerator UpdateWatchingInfoTask(LeagueWatchingContentView page)
    {
        List<LeagueInspectionInfo> ranked = [], practice = [];
        yield return CommonUtilBase.WhileConnecting(data.GetWatchingList(list => ranked = list, list => practice = list, forceUpdate: true));
        if (page.Exists())
            page.Show(page.dropdownWrapper.GetKey() is EntryRule rule && rule == data.practiceEntryRule ? practice : ranked,
                (sides, fight) => Act(() => WatchingConfirmationTask(sides, fight)));
    }

    IEnumerator WatchingConfirmationTask(WachingPlayerInfo sides, LeagueInspectionInfo fight)
    {
        var no = fight.roomInfo.room_uid;
        PvpRoomDetailInfo? room = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PvpGetRoomDetailStart(detail => room = detail, no));
        if (!LeagueData.CanWatch(room) || !LeagueData.HasOpponents(room))
        {
            yield return OkDialog.Tell(PvRoomCreateUI31, LeagueMenuUI48);
            yield break;
        }
        var isGoing = false;
        yield return LeagueWatchingConfirmDialog.Create(answer => isGoing = answer, sides, fight);
        if (isGoing)
            yield return RoomEntry.Enter(this, no);
    }
}
