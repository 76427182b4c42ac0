using static ServerApiResult;
using static StringTable.TableData;

/// <summary>The rules of the league that need no server.</summary>
public sealed class LeagueUtil : LeagueUtilBase
{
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
    public static DateTime GetLeagueMatchingV2Date() => GameSystemBase.DevelopFlag ? Constants.leagueMatchingV2DateDebug : Constants.leagueMatchingV2Date;

    /// <summary>Which bands of ranks hold now.</summary>
    public static int GetVersion() => GetVersion(Constants, SceneManager.serverTimeManager.EmulationTime);

    public static int GetVersion(ConstData constants, DateTime now) =>
        now >= (GameSystemBase.DevelopFlag ? constants.leagueEnableV3RankTableDateDebug : constants.leagueEnableV3RankTableDate) ? NewerRanks : OlderRanks;

    /// <summary>How often somebody has to fight in a season to get a prize for his place.</summary>
    public static int GetLeagueRankingRewardNeedCount() => GetLeagueRankingRewardNeedCount(Constants);

    public static int GetLeagueRankingRewardNeedCount(ConstData constants) => constants.leagueRankingRewardNeedCount;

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
        GAMEAPIRESULT_INVAILD_STATE => StringTable.LeagueAfterTheRoom,
        _ => StringTable.SystemUI1,
    };

    public enum LeagueRank
    {
        Rank_None,
        Rank_E,
        Rank_D,
        Rank_C,
        Rank_B,
        Rank_A,
        Rank_S,
        Rank_SS,
        Rank_SSS,
    }

    /// <summary>Whatever is no rank counts as the lowest one.</summary>
    public static string GetRankText(LeagueRank rank) =>
        rank is > LeagueRank.Rank_E and <= LeagueRank.Rank_SSS ? $"{rank}"["Rank_".Length..] : "E";

    public static void SetRankSprite(Image image, LeagueRank rank) =>
        SpritePackManager.instance.GetSprite(image, SpritePackManager.AtlasType.PvP, $"pvp_{GetRankText(rank).ToLowerInvariant()}");

    // Fights that others can watch.

    /// <summary>A fight with both who are in it.</summary>
    public sealed class LeagueInspectionInfo
    {
        public PvpRoomInfo roomInfo;

        /// <summary>Missing when nobody knows the room any more.</summary>
        public PvpRoomDetailInfo? roomDetailInfo;

        /// <summary>How each player stands, and what he has won, in the order of the room.</summary>
        public LeagueStatusGetResponse?[]? leagueStatusS;
        public LeagueResultGetResponse?[]? leagueResultS;
    }

    /// <summary>Both sides of a fight, as they are read.</summary>
    public readonly record struct WachingPlayerInfo(WachingPlayerInfo.Info player1, WachingPlayerInfo.Info player2)
    {
        public readonly record struct Info(string rankingRank, string name, LeagueRank rank);
    }

    /// <summary>A place among all, or a line without one.</summary>
    public static string PlaceText(int place) => place < 1 ? "－" : $"{place}";

    public static WachingPlayerInfo GetWachingPlayerInfo(LeagueInspectionInfo info)
    {
        return new(Side(0), Side(1));

        WachingPlayerInfo.Info Side(int at)
        {
            var status = info.leagueStatusS?.ElementAtOrDefault(at);
            var player = (info.roomDetailInfo?.playerInfoS ?? []).ElementAtOrDefault(at);
            return new(PlaceText(status?.total_ranking_rank ?? -1), player.name ?? "", status?.rank ?? LeagueRank.Rank_E);
        }
    }
}
