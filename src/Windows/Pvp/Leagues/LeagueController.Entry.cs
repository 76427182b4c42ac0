/*
 * Runs the entry page of the league: it shows the player's record and DP and starts ranked or
 * practice fights. OnEntryCategory wires the buttons and starts UpdateEntryTask, which keeps the
 * page hidden until its data has been requested and filled in. UpdateDP serves both this first
 * load and the return from stamina recovery, and decides which buttons can be pressed. Replies
 * arrive in callbacks, so the coroutines preset a local variable, wait, and only then read it.
 */
using System.Collections;
using SystemExtension.GameNumber;
using static LeagueUtilBase;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// The first page: the own record, and the search for an opponent.
public sealed partial class LeagueController
{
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
        // Starts as a failure, so a reply that never comes is treated like a refusal: the player
        // is told and the window closes.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.LeagueDataInitStart(reply => result = reply.result));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(LeagueMenuUI1, LeagueMenuUI6);
            Close();
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(ShowRecord(page));
        // The player may have left the page during the wait, so it is touched only if it still
        // exists.
        if (page.Exists())
            page.baseObj.Active = true;
    }

    // What does not come stays empty.
    IEnumerator ShowRecord(LeagueEntryContentView page)
    {
        LeagueStatusGetResponse status = new();
        LeagueResultGetResponse results = new();
        LeagueLastStatusGetResponse last = new();
        yield return data.GetLeagueStatusResponse(reply => status = reply ?? status, forceUpdate: true);
        yield return data.GetLeagueResultResponse(reply => results = reply ?? results, forceUpdate: true);
        yield return data.GetLeagueLastStatusResponse(reply => last = reply ?? last, forceUpdate: true);
        // Draws the DP part itself. The check that follows covers this wait and the three before
        // it.
        yield return UpdateDP(page);
        if (!page.Exists())
            yield break;
        var standing = LeagueStanding.Of(status, results, data.entryRule);
        // The replies carry separate counters for the feature rule and the ordinary ranked rule.
        // The same test picks the set for both the earlier tally and the number of fights played.
        var isOfFeature = LeagueUtil.IsOfFeature(data.entryRule);
        var before = isOfFeature ? new LeagueTally(last.featureRankMatchSeasonWin, last.featureRankMatchSeasonLose, last.featureRankMatchSeasonDraw)
            : new(last.rankMatchSeasonWin, last.rankMatchSeasonLose, last.rankMatchSeasonDraw);
        var played = isOfFeature ? results.featureRankMatchSeasonTotalPlay : results.rankMatchSeasonTotalPlay;
        page.rankMatchCostText.Value = $"{GetStringTable(Common_DpCostLabel)}: {data.rankMatchCostText}";
        page.practiceCostText.Value = $"{GetStringTable(Common_DpCostLabel)}: {data.practiceCostText}";
        page.rankPointText.Value = GetStringTable(LeagueMenuUI33, standing.points);
        page.toralRankingRankText.Value = LeagueUtil.PlaceText(standing.place);
        LeagueUtil.SetRankSprite(page.leagueRankIconImage, standing.rank);
        page.resultInfoText.Value = RecordText(standing, before, played);
    }

    /// <summary>All that somebody has fought, and how much of that a reward asks for.</summary>
    internal static string RecordText(LeagueStanding standing, LeagueTally before, int played) =>
        $"{GetStringTable(LeagueMenuUI35)}{Block(LeagueMenuUI36, standing.total)}{Block(LeagueMenuUI39, standing.season)}{Block(LeagueMenuUI54, before)}"
        + $"\n\n{GetStringTable(LeagueMenuUI51)}: {played}/{LeagueUtil.GetLeagueRankingRewardNeedCount()}";

    /// <summary>
    /// Each block begins with its own empty line, so RecordText can join blocks without separators.
    /// </summary>
    static string Block(TableData heading, LeagueTally fights) =>
        $"\n\n<b>{GetStringTable(heading)}</b>\n {GetStringTable(LeagueMenuUI37)}: {fights.Text}\n {GetStringTable(PvCountResultUI4)}: {fights.WinRate}%";

    IEnumerator UpdateDP(LeagueEntryContentView page)
    {
        // If no DP info comes, this 0 of 0 stays: a fight with any cost above 0 is then disabled,
        // and so is recovery, because 0 < 0 is false.
        LeagueData.DPInfo dp = new(0, 0, 0);
        yield return data.GetDP(info => dp = info ?? dp, forceUpdate: true);
        if (!page.Exists())
            yield break;
        page.staminaInfoText.Value = $"{GetStringTable(Common_DpLabel)}: {dp.currentDP.DpText()}/{dp.maxDP.DpText()}";
        page.rankMatchButton.Interactable = dp.currentDP >= data.rankMatchCost;
        page.practiceButton.Interactable = dp.currentDP >= data.practiceCost;
        // Recovery needs DP below the maximum: 30 of 100 allows it, 100 of 100 does not. Only a
        // setting that is explicitly true blocks it; a null one does not.
        page.staminaRecoverButton.Interactable = dp.currentDP < dp.maxDP && MorvikSetting.Instance.GetDataOnPlatform() is not { IgnoreACShop: true };
    }

    IEnumerator RecoverStamina(LeagueEntryContentView page)
    {
        // The window stays hidden until DP has been read again, so it returns with buttons that
        // match the new amount.
        UIUtil.Visible(frameWindow, false);
        yield return DpRecoverWindowController.Run(_ => { }, isFailInDP: false);
        yield return CommonUtilBase.WhileConnecting(UpdateDP(page));
        UIUtil.Visible(frameWindow, true);
    }

    IEnumerator EntryForPoints()
    {
        var limits = LeagueLimits.Of(GlobalResources.instance.constData);
        // Stays 0 when no info comes, and the limits are then judged with 0. Only the ranked
        // button passes this check; practice goes straight to EntryStartTask.
        var power = 0;
        yield return data.GetDP(info => power = info?.inspection ?? 0, forceUpdate: false);
        yield return limits.Allow(PlayerController.inst.playerStatus.level, power)
            ? EntryStartTask(data.entryRule) : Tell(Common_Confirm_Title, LimitsText(limits));
    }

    static IEnumerator EntryStartTask(EntryRule rule)
    {
        // Preset to failure, so without a reply the error branch runs and no match dialog opens.
        LeagueEntryResponse entry = new() { result = GAMEAPIRESULT_FAIL };
        yield return CommonApi.LeagueEntryStart(reply => entry = reply, rule);
        if (entry.result != GAMEAPIRESULT_OK)
        {
            yield return Tell(LeagueMenuUI11, LeagueUtil.GetLeagueEntryErrorMessage(entry.result));
            yield break;
        }
        // Thither the way leads back after the fight.
        NetManager.inst.lastEnteredInfo.SaveLastState();
        // Waits for the dialog to go away, so this task lasts as long as the search for an
        // opponent is shown.
        yield return Until.Gone(LeagueMatchDialog.Create(rule, entry.waitDuration_sec));
    }

    /// <summary>
    /// Wraps the dialog in a coroutine, which lets it be handed to Act and share a conditional with
    /// EntryStartTask.
    /// </summary>
    static IEnumerator Tell(TableData title, string text)
    {
        yield return OkDialog.Tell(title, text);
    }

    static string LimitsText(LeagueLimits limits)
    {
        string?[] lines = [GetStringTable(LeagueMenuUI56), Range("Lv", limits.LvLower, limits.LvUpper), Range(GetStringTable(Common_CombatPowerLabel), limits.PowerLower, limits.PowerUpper)];
        // Range gives null where there is no limit, and OfType drops nulls, so no blank line
        // appears.
        return string.Join('\n', lines.OfType<string>());

        // A 0 means no limit on that side. (0, 0) gives no line, (10, 0) "10～", (0, 50) "1～50" and
        // (10, 50) "10～50". The first arm must stay first, since the second would match (0, 0)
        // too.
        static string? Range(string label, int lower, int upper) => (lower, upper) switch
        {
            (0, 0) => null,
            (_, 0) => $"{label}：{lower}～",
            _ => $"{label}：{(lower == 0 ? 1 : lower)}～{upper}",
        };
    }
}
