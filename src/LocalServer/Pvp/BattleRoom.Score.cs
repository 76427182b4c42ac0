using static GameConstants;

namespace LocalServer;

// Score of a battle, and its description for clients.
public partial class BattleRoom
{
    const int PointsToWin = 10, PointsToLose = 2;

    /// <summary>New leaders of the teams whose first leader has been defeated.</summary>
    readonly Dictionary<TeamType, Character?> _leaders = [];

    bool IsOfLeaders => Terms.Rule == FieldVsRule.LeaderKill;

    // In battles with leaders, only the defeat of a leader counts. The next member of the team then becomes its leader.
    protected override bool Counts(Player fallen) => !IsOfLeaders || LeaderOf(fallen.Side) == fallen.Character;

    protected override void OnFall(Player player, Actor by)
    {
        if (by is Player striker && by != player && Counts(player))
            Find(striker.Character)?.Score += 1;
        if (IsOfLeaders && Counts(player))
        {
            _leaders[player.Side] = Seats.Where(seat => seat.Side == player.Side).Select(seat => seat.Character)
                .SkipWhile(character => character != player.Character).Skip(1).FirstOrDefault();
            Tell(new PvpNotifyResponsePacket { type = PvpNotifyType.PvpNotifyType_LeaderKilled });
        }
        if (Teams.Any(team => team.all_kill_count >= Terms.RuleOption))
            Conclude();
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        base.Describe(asker, ref info);
        var constants = Server.Tables.constData;
        info.TeamType = (byte)rule.teamType;
        info.autoMakePvPRoomID = AutoRoom;
        // Clients always apply the limits of a room. Limits that are not set are therefore sent as the widest possible range.
        info.limit_lv_min = Math.Max(info.limit_lv_min, PvRuleElement.DEFAULT_LOW_LIMIT_LEVEL);
        if (info.limit_lv_max <= 0)
            info.limit_lv_max = Math.Max(Server.Tables.levelData.lastLevel, asker.Level);
        if (info.limitPlayerRankMax <= 0)
            info.limitPlayerRankMax = constants.maxLimitPlayerRank;
        if (rule.teamType == PvRuleElement.TeamType.FREE)
            return;
        info.search_no = GroupOf(asker, rule.teamType, Server);
        info.team1_search_no = GroupOn(TeamType.Pc);
        info.team2_search_no = GroupOn(TeamType.Pc + 1);
    }

    protected override void Describe(ref PvpRoomInfo info) => info.teamType = rule.teamType;

    protected override void Describe(ref PvpRoomTeamInfo info)
    {
        var side = info.team_type;
        info.leader_character_no = LeaderOf(side)?.No ?? 0;
        if (Terms.Rule.IsRankingRule())
            info.rankingScore = Fighters.Where(seat => seat.Side == side).Max(seat => seat.Points);
        if (rule.teamType == PvRuleElement.TeamType.GUILD && Server.Get<Guilds>().Find((int)GroupOn(side)) is { } guild)
        {
            info.guild_no = guild.Id;
            info.teamName = guild.Name;
        }
    }

    Character? LeaderOf(TeamType side)
    {
        if (_leaders.GetValueOrDefault(side) is { } next && Has(next))
            return next;
        return Seats.FirstOrDefault(seat => seat.Side == side)?.Character;
    }

    // Players may leave their party or guild during the battle, so the team is assigned to the group of its first player who still has one.
    long GroupOn(TeamType side) => Fighters.Where(seat => seat.Side == side)
        .Select(seat => GroupOf(seat.Character, rule.teamType, Server)).FirstOrDefault(group => group != 0);

    // Battles against the same opponent count only a few times a day. A guild receives points once, however many of its members have
    // fought.
    void CountPoints()
    {
        if (Winner is null)
            return;
        var paid = Fighters.Where(seat => Opponents.Meet(seat.Character, OpponentsOf(seat), Server)).ToHashSet();
        foreach (var side in Faithful.GroupBy(seat => seat.Side))
        {
            var isPaid = false;
            foreach (var seat in side)
            {
                seat.Points = !paid.Contains(seat) ? 0 : side.Key == Winner ? PointsToWin : PointsToLose;
                // Gives no guild points to a player who left their guild during the battle.
                if (seat.Points == 0 || IsOfGuilds && (isPaid || Server.Get<Guilds>().Of(seat.Character) is null))
                    continue;
                Server.Get<PvpPoints>().Add(seat.Character, seat.Points, IsOfGuilds);
                isPaid = true;
            }
        }
    }
}
