using static GameConstants;

namespace LocalServer;

/// <summary>
/// Battle royale between single players or between guilds, within a circle that shrinks. The last player or guild left wins.
/// </summary>
public sealed class RoyalRoom : MixedRoom
{
    /// <summary>Fraction of the battle's duration after which the circle reaches its smallest size.</summary>
    const float TimeToClose = 0.8f;
    const float SmallestRadius = 5;

    /// <summary>
    /// Fraction of their maximum health that players outside the circle lose each second: at the beginning, and at the end.
    /// </summary>
    const float LeastHarm = 0.03f, MostHarm = 0.12f;

    readonly Dictionary<Character, int> _ranks = [];
    readonly Dictionary<Character, TeamType> _fallen = [];
    readonly (Vector3 center, float radius) _first;
    Vector3 _last;
    double _begin, _nextHarm;

    public RoyalRoom(Server server, PvPvEBattleRoyalEventElement battle, double wait) : base(server,
        battle.mode == PvPvEBattleRoyalEventElement.Mode.Guild ? PvpRoomMode.PvPvEGuildBattleRoyal : PvpRoomMode.PvPvEBattleRoyal, battle, wait, canBeWatched: true)
    {
        // The tables contain no centre of the map, so the first circle encloses all of its entrances.
        var places = server.Tables.fieldEntranceData.FindMapNoList(battle.fieldNo).Select(entrance => entrance.position).ToArray();
        var center = places.Aggregate(Vector3.Zero, (sum, place) => sum + place) / Math.Max(places.Length, 1);
        _first = (Copy.Field.OnGround(center), places.Select(place => Vector3.Distance(place, center)).DefaultIfEmpty(SmallestRadius).Max() + SmallestRadius);
        _last = _first.center;
    }

    IEnumerable<Seat> Standing => Seats.Where(seat => seat.Deaths == 0);

    /// <summary>Centre and radius of the circle in which players are safe now.</summary>
    public (Vector3 Center, float Radius) Circle
    {
        get
        {
            var share = IsWaiting ? 0 : Math.Clamp((float)((Server.Time - _begin) / (TimeToClose * Duration)), 0, 1);
            return (Copy.Field.OnGround(Vector3.Lerp(_first.center, _last, share)), float.Lerp(_first.radius, SmallestRadius, share));
        }
    }

    /// <summary>Final rank of a character; 0 while it is still in the battle.</summary>
    public int RankOf(Character character) => _ranks.GetValueOrDefault(character);

    protected override void OnStart()
    {
        _begin = Server.Time;
        _last = Copy.Field.AnywhereIn(new() { respawn_begin = _first.center - new Vector3(_first.radius / 2), respawn_end = _first.center + new Vector3(_first.radius / 2) });
        base.OnStart();
    }

    protected override void OnTick()
    {
        if (Server.Time < _nextHarm)
            return;
        _nextHarm = Server.Time + 1;
        var (center, radius) = Circle;
        var harm = float.Lerp(LeastHarm, MostHarm, Math.Min((float)((Server.Time - _begin) / Duration), 1));
        foreach (var player in Players.Where(player => player.IsAlive && Has(player.Character)
            && Vector3.Distance(player.Position with { Y = 0 }, center with { Y = 0 }) > radius).ToArray())
        {
            // The battle may have ended during this loop, because the last opponent was defeated.
            if (IsPlaying)
                Wounds.Strike(player, player, Math.Max((long)(harm * player.MaxHp), 1));
        }
    }

    protected override void OnFall(Player player, Actor by)
    {
        base.OnFall(player, by);
        _fallen[player.Character] = SideOf(player.Character);
        GoOut(player.Character, SideOf(player.Character));
    }

    protected override void OnLeave(Seat seat)
    {
        base.OnLeave(seat);
        if (!IsPlaying || seat.Deaths > 0)
            return;
        // Players who are out because of a lost connection count as defeated, and share the rank of their guild.
        if (seat.IsMissed)
            _fallen[seat.Character] = seat.Side;
        GoOut(seat.Character, seat.Side);
    }

    // Nobody wins while a player is disconnected. The battle continues until all remaining players are back or out.
    protected override void OnTimeUp()
    {
        var missed = Standing.Where(seat => seat.IsMissed).ToArray();
        if (missed.Length == 0)
            Conclude();
        else
            Await(missed);
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info) => info.alivePlayerNum = IsWaiting ? Seats.Count : Standing.Count();

    protected override void Describe(ref PvpRoomTeamInfo info)
    {
        var side = info.team_type;
        if (IsOfGuilds && Seats.FirstOrDefault(seat => seat.Side == side) is { } member && Server.Get<Guilds>().Of(member.Character) is { } guild)
        {
            info.guild_no = guild.Id;
            info.teamName = guild.Name;
        }
    }

    // Members of a guild share its rank. While some of them are still fighting, defeated members see the worst rank that their guild can
    // still get.
    void GoOut(Character character, TeamType side)
    {
        var standing = Standing.Select(seat => seat.Side).Distinct().ToArray();
        if (standing.Contains(side))
            _ranks[character] = standing.Length;
        else
        {
            foreach (var fighter in ComradesOf(side).Append(character).ToArray())
                _ranks[fighter] = standing.Length + 1;
        }
        if (standing.Length < 2)
            Conclude();
    }

    IEnumerable<Character> ComradesOf(TeamType side) => _fallen.Where(entry => entry.Value == side).Select(entry => entry.Key);

    // When the time is up, the team wins that has defeated the most opponents, of those that still have a player in the battle.
    void Conclude()
    {
        var kills = Standing.Select(seat => seat.Side).Distinct().ToDictionary(side => side, side => ScoringFor(side).Sum(seat => seat.Kills));
        foreach (var (side, own) in kills)
        {
            foreach (var fighter in Standing.Where(seat => seat.Side == side).Select(seat => seat.Character).Concat(ComradesOf(side)))
                _ranks[fighter] = 1 + kills.Values.Count(other => other > own);
        }
        // If several teams have defeated the same number, nobody wins.
        var isDraw = kills.Values.Count(own => own == kills.Values.Max()) != 1;
        Character[] winners = isDraw ? [] : [.. _ranks.Where(place => place.Value == 1).Select(place => place.Key)];
        base.OnTimeUp();
        Server.Get<Royals>().Honour(winners, _ranks.Count);
        foreach (var (character, rank) in _ranks)
        {
            var outlasted = _ranks.Values.Count(other => other > rank);
            if (outlasted > 0)
                Server.Get<Rankings>().Count(character, TotalRankingElement.RankingType.BattleRoyalRanking, count: outlasted);
        }
    }
}
