// Fights that others can watch.
public sealed partial class LeagueUtil
{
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

    /// <summary>A place among all, or a line for whoever has none.</summary>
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
