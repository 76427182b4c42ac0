using static ServerApiResult;
using static StringTable.TableData;

/// <summary>League rules that the client can check without the server.</summary>
public sealed class LeagueUtil : LeagueUtilBase
{
    const int OlderRanks = 2, NewerRanks = 3;

    /// <summary>Types of league rankings.</summary>
    public enum RankingType
    {
        Month = 1,
        Week,
        Total,
        Job,
        FeatureRankMatch,
    }

    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Date from which the second version of the matchmaking rules applies.</summary>
    public static DateTime GetLeagueMatchingV2Date() => GameSystemBase.DevelopFlag ? Constants.leagueMatchingV2DateDebug : Constants.leagueMatchingV2Date;

    /// <summary>Version of the table of league ranks that currently applies.</summary>
    public static int GetVersion() => GetVersion(Constants, SceneManager.serverTimeManager.EmulationTime);

    public static int GetVersion(ConstData constants, DateTime now) =>
        now >= (GameSystemBase.DevelopFlag ? constants.leagueEnableV3RankTableDateDebug : constants.leagueEnableV3RankTableDate) ? NewerRanks : OlderRanks;

    /// <summary>Number of fights that a player needs in a season to get a prize for its ranking.</summary>
    public static int GetLeagueRankingRewardNeedCount() => GetLeagueRankingRewardNeedCount(Constants);

    public static int GetLeagueRankingRewardNeedCount(ConstData constants) => constants.leagueRankingRewardNeedCount;

    /// <summary>Whether players are ranked only against players of the same job under this rule.</summary>
    public static bool IsOfFeature(EntryRule rule) => rule is EntryRule.FeatureRankMatch or EntryRule.FeatureRankPracticeMatch;

    /// <summary>Title of the league to which a rule belongs.</summary>
    public static string GetTitle(EntryRule rule) => StringTable.GetStringTable(IsOfFeature(rule) ? LeagueNPCMenuUI3 : LeagueNPCMenuUI2);

    /// <summary>Text that explains why the player cannot search for an opponent.</summary>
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

    /// <summary>Name of a league rank. Unknown ranks count as the lowest one.</summary>
    public static string GetRankText(LeagueRank rank) =>
        rank is > LeagueRank.Rank_E and <= LeagueRank.Rank_SSS ? $"{rank}"["Rank_".Length..] : "E";

    public static void SetRankSprite(Image image, LeagueRank rank) =>
        SpritePackManager.instance.GetSprite(image, SpritePackManager.AtlasType.PvP, $"pvp_{GetRankText(rank).ToLowerInvariant()}");

    // League fights that spectators can watch.

    /// <summary>A league fight that spectators can watch, with both players.</summary>
    public sealed class LeagueInspectionInfo
    {
        public PvpRoomInfo roomInfo;

        /// <summary>Data of the fight's room; null if the room has already closed.</summary>
        public PvpRoomDetailInfo? roomDetailInfo;

        /// <summary>League data and results of both players, in the same order as in the room.</summary>
        public LeagueStatusGetResponse?[]? leagueStatusS;
        public LeagueResultGetResponse?[]? leagueResultS;
    }

    /// <summary>Texts for spectators about both players of a fight.</summary>
    public readonly record struct WachingPlayerInfo(WachingPlayerInfo.Info player1, WachingPlayerInfo.Info player2)
    {
        public readonly record struct Info(string rankingRank, string name, LeagueRank rank);
    }

    /// <summary>Text for a position in the ranking; a dash if the player has none.</summary>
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
