using System.Globalization;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>The rules of the league that need no server.</summary>
public sealed partial class LeagueUtil : LeagueUtilBase
{
    const string Form = "yyyy/MM/dd HH:mm:ss";
    const int OlderRanks = 2, NewerRanks = 3;

    /// <summary>What a ranking of the league goes by.</summary>
    public enum RankingType
    {
        Month = 1,
        Week,
        Total,
        Job,
        FeatureRankMatch,
    }

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>From when on players are matched in the newer way.</summary>
    public static DateTime GetLeagueMatchingV2Date()
    {
        var (key, usual) = GameSystemBase.DevelopFlag
            ? (GameConstants.LEAGUE_MATCHING_V2_DATE_DEBUG, "2017/11/06 00:00:00")
            : (GameConstants.LEAGUE_MATCHING_V2_DATE, "2017/12/18 00:00:00");
        var text = Constants.GetValue(key, usual);
        return DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? date : DateTime.ParseExact(usual, Form, CultureInfo.InvariantCulture);
    }

    /// <summary>Which bands of ranks hold now.</summary>
    public static int GetVersion() => GetVersion(Constants, SceneManager.serverTimeManager.EmulationTime);

    public static int GetVersion(ConstData constants, DateTime now)
    {
        var text = constants.GetValue(GameSystemBase.DevelopFlag ? "LeagueEnableV3RankTableDateDebug" : "LeagueEnableV3RankTableDate", "");
        return DateTime.TryParseExact(text, Form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) && now >= date ? NewerRanks : OlderRanks;
    }

    /// <summary>How often somebody has to fight in a season to get a prize for his place.</summary>
    public static int GetLeagueRankingRewardNeedCount() => GetLeagueRankingRewardNeedCount(Constants);

    public static int GetLeagueRankingRewardNeedCount(ConstData constants) => constants.GetValue(GameConstants.LEAGUE_RANKING_REWARD_NEED_COUNT, 10);

    /// <summary>The rule by which one practises for another one.</summary>
    public static EntryRule PracticeOf(EntryRule rule) => rule switch
    {
        EntryRule.RankMatch => EntryRule.RankPracticeMatch,
        EntryRule.FeatureRankMatch => EntryRule.FeatureRankPracticeMatch,
        _ => rule,
    };

    /// <summary>Whether only fights with one's job count.</summary>
    public static bool IsOfFeature(EntryRule rule) => rule is EntryRule.FeatureRankMatch or EntryRule.FeatureRankPracticeMatch;

    /// <summary>What the league is called in which one fights by a rule.</summary>
    public static string GetTitle(EntryRule rule) => StringTable.GetStringTable(IsOfFeature(rule) ? LeagueNPCMenuUI3 : LeagueNPCMenuUI2);

    /// <summary>Why somebody cannot look for an opponent.</summary>
    public static string GetLeagueEntryErrorMessage(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_LEAGUE_ENTRY_OVER_TIME => StringTable.GetStringTable(LeagueMenuUI42),
        GAMEAPIRESULT_LEAGUE_ENTRY_TOO_LOW_STAMINA => StringTable.GetStringTable(LeagueMenuUI10),
        GAMEAPIRESULT_LEAGUE_GV_ENTRY_LOW_MEMBER => StringTable.GetStringTable(LeagueMenuUI27),
        _ => StringTable.SystemUI1,
    };
}
