using static PvController;
using static PvpCountPanel;

/// <summary>Ranks the players of a battle.</summary>
static class PlayerRanking
{
    /// <summary>Ranks players, beginning with position 1. Players with equal results share a position.</summary>
    public static IEnumerable<PlayerRank> Of(PvpRoomPalyerInfo[] players, PvpRoomDetailInfo info, Mode mode)
    {
        // In a battle royale, all dead players share the last position.
        var isRoyal = mode is Mode.PvPvEBattleRoyal or Mode.PvPvEGuildBattleRoyal;
        return players
            .Select(player => new PlayerRank(
                isRoyal && player.all_dead_count > 0 ? players.Length : 1 + players.Count(other => Merit(other).CompareTo(Merit(player)) > 0), player))
            .OrderBy(rank => rank.rank);

        (int, int) Merit(PvpRoomPalyerInfo player)
        {
            if (isRoyal)
                return (player.all_dead_count > 0 ? -1 : player.all_kill_count, 0);
            if (mode == Mode.League)
            {
                var side = Array.Find(info.teamInfoS ?? [], team => team.team_type == player.team_type);
                return (side.subScore, -side.all_dead_count);
            }
            var isByScore = info.rule.IsFreeForAll() || mode is Mode.OfficialPv or Mode.OfficialGv;
            return (isByScore ? player.score : player.all_kill_count, -player.all_dead_count);
        }
    }
}
