using System.Collections;
using static LeagueUtilBase;

/// <summary>Data that the window of the league has loaded, kept until it closes.</summary>
public sealed partial class LeagueData
{
    LeagueStatusGetResponse? leagueStatusResponse;
    LeagueLastStatusGetResponse? leagueLastStatusResponse;
    LeagueResultGetResponse? leagueResultResponse;
    DPInfo? dpInfo;

    public LeagueData(EntryRule entryRule)
    {
        this.entryRule = entryRule;
        practiceEntryRule = entryRule == EntryRule.RankMatch ? EntryRule.RankPracticeMatch : EntryRule.FeatureRankPracticeMatch;
        (rankMatchCost, rankMatchCostText) = CostOf(entryRule);
        (practiceCost, practiceCostText) = CostOf(practiceEntryRule);
    }

    /// <summary>
    /// The character's DP (points that duels and dungeons cost), their maximum, and the character's combat power. The server sends all
    /// three in one message.
    /// </summary>
    public sealed record DPInfo(int currentDP, int maxDP, int inspection);

    public EntryRule entryRule { get; }
    public EntryRule practiceEntryRule { get; }

    /// <summary>Price of a duel in DP (points that duels and dungeons cost), as a number and as text.</summary>
    public int rankMatchCost { get; }
    public int practiceCost { get; }
    public string rankMatchCostText { get; }
    public string practiceCostText { get; }

    public IEnumerator GetDP(Action<DPInfo?> callBack, bool forceUpdate)
    {
        if (forceUpdate || dpInfo is null)
        {
            dpInfo = null;
            yield return Morvik.ServerAPI.CharacterStatus(status => dpInfo = new(status.inAdventurePoint, status.inAdventureMaxPoint, status.inspection));
        }
        callBack(dpInfo);
    }

    public IEnumerator GetLeagueStatusResponse(Action<LeagueStatusGetResponse?> callBack, bool forceUpdate)
    {
        if (forceUpdate || leagueStatusResponse is null)
            yield return CommonApi.LeagueStatusGetStart(reply => leagueStatusResponse = reply);
        callBack(leagueStatusResponse);
    }

    public IEnumerator GetLeagueLastStatusResponse(Action<LeagueLastStatusGetResponse?> callBack, bool forceUpdate)
    {
        if (forceUpdate || leagueLastStatusResponse is null)
            yield return CommonApi.LeagueLastStatusGetStart(reply => leagueLastStatusResponse = reply);
        callBack(leagueLastStatusResponse);
    }

    public IEnumerator GetLeagueResultResponse(Action<LeagueResultGetResponse?> callBack, bool forceUpdate)
    {
        if (forceUpdate || leagueResultResponse is null)
            yield return CommonApi.LeagueResultGetStart(reply => leagueResultResponse = reply);
        callBack(leagueResultResponse);
    }

    static (int cost, string text) CostOf(EntryRule rule)
    {
        var setting = GlobalResources.instance.leagueSettingData.Find(rule);
        var campaign = RoutineCampaignUtil.FindActiveCampaignById(setting?.campaignId ?? 0);
        var cost = setting?.cost_dp ?? 0;
        return ((int)RoutineCampaignElement.GetValue(cost, campaign?.dpMagnification ?? 1), SystemExtension.GameNumber.Extension.DpText(cost, campaign));
    }
}
