using static GameConstants;

namespace LocalServer;

/// <summary>All against all, or guild against guild, within a circle that closes. Whoever falls is out; who stands last has won.</summary>
public sealed class RoyalRoom : Room
{
    /// <summary>The circle is at its smallest when so much of the time is over.</summary>
    const float TimeToClose = 0.8f;
    const float SmallestRadius = 5;

    /// <summary>The share of his life that somebody loses each second outside, at first and at last.</summary>
    const float LeastHarm = 0.03f, MostHarm = 0.12f;

    /// <summary>Seconds for which a lost line is forgiven, and for which clients show the result.</summary>
    const double Patience = 60, TimeForResult = 60;

    readonly PvPvEBattleRoyalEventElement battle;
    readonly Dictionary<Character, int> ranks = [];
    readonly Dictionary<Character, TeamType> fallen = [];
    readonly List<(Player player, double time)> leaving = [];
    readonly (Vector3 center, float radius) first;
    Vector3 last;
    double begin, nextHarm;

    public RoyalRoom(Server server, PvPvEBattleRoyalEventElement battle, double wait) : base(server, ModeOf(battle), new()
    {
        Field = battle.fieldNo, MasterNo = battle.eventId, Rule = FieldVsRule.PvPvEBattleRoyal, Places = battle.teamNum * battle.teamMemberNum, Sides = battle.teamNum,
        LeastPlayers = battle.startMinPlayer, Wait = wait, Duration = 60 * battle.limitTimeMin, PatienceBefore = Math.Max(wait, Patience), PatienceLater = Patience,
    })
    {
        this.battle = battle;
        // The field knows only where one arrives; the circle begins around all of it.
        var places = server.Tables.fieldEntranceData.FindMapNoList(battle.fieldNo).Select(entrance => entrance.position).ToArray();
        var center = places.Aggregate(Vector3.Zero, (sum, place) => sum + place) / Math.Max(places.Length, 1);
        first = (Copy.Field.OnGround(center), places.Select(place => Vector3.Distance(place, center)).DefaultIfEmpty(SmallestRadius).Max() + SmallestRadius);
        last = first.center;
        // Whoever falls last goes home as well.
        Copy.Ticked += SendFallenHome;
    }

    bool IsOfGuilds => Mode == PvpRoomMode.PvPvEGuildBattleRoyal;

    IEnumerable<Seat> Standing => Seats.Where(seat => seat.Deaths == 0);

    /// <summary>Where one is safe now.</summary>
    public (Vector3 Center, float Radius) Circle
    {
        get
        {
            var share = IsWaiting ? 0 : Math.Clamp((float)((Server.Time - begin) / (TimeToClose * Duration)), 0, 1);
            return (Copy.Field.OnGround(Vector3.Lerp(first.center, last, share)), float.Lerp(first.radius, SmallestRadius, share));
        }
    }

    // Who has left his place is out.
    protected override bool KeepsPlaces => false;

    /// <summary>At which place somebody came in; 0 while he stands.</summary>
    public int RankOf(Character character) => ranks.GetValueOrDefault(character);

    /// <summary>The side on which somebody would play: a free one, or that of his guild. None if there is no room for him.</summary>
    public TeamType? FreeSideFor(Character character, out bool isFull)
    {
        isFull = false;
        if (IsOfGuilds && Seats.FirstOrDefault(seat => Server.Get<Guilds>().Of(character)?.Has(seat.Character) is true) is { } comrade)
        {
            isFull = Seats.Count(seat => seat.Side == comrade.Side) >= battle.teamMemberNum;
            return isFull ? null : comrade.Side;
        }
        return Enumerable.Range((int)TeamType.Pc, Terms.Sides).Select(side => (TeamType?)side).FirstOrDefault(side => Seats.All(seat => seat.Side != side));
    }

    protected override int EntranceOf(Character character, Copy floor)
    {
        var entrances = Server.Tables.fieldEntranceData.FindMapNoList(floor.Field.No).Count(entrance => entrance.field_entrance_no > 0);
        return SideOf(character) == TeamType.Empty ? 0 : 1 + ((int)SideOf(character) - 1) % Math.Max(entrances, 1);
    }

    protected override void OnStart()
    {
        begin = Server.Time;
        last = Copy.Field.AnywhereIn(new() { respawn_begin = first.center - new Vector3(first.radius / 2), respawn_end = first.center + new Vector3(first.radius / 2) });
        foreach (var seat in Seats.Where(seat => !IsInside(seat.Character)).ToArray())
            Leave(seat.Character);
        Copy.Field.Populate();
        foreach (var player in Players.Where(player => Has(player.Character)))
            BringToEntrance(player);
    }

    void SendFallenHome()
    {
        foreach (var (player, _) in leaving.FindAll(entry => Server.Time >= entry.time && !entry.player.HasLeft))
        {
            Travel.Raise(player, 100);
            Travel.SendBack(player);
        }
        leaving.RemoveAll(entry => Server.Time >= entry.time);
    }

    protected override void OnTick()
    {
        if (Server.Time < nextHarm)
            return;
        nextHarm = Server.Time + 1;
        var (center, radius) = Circle;
        var harm = float.Lerp(LeastHarm, MostHarm, Math.Min((float)((Server.Time - begin) / Duration), 1));
        foreach (var player in Players.Where(player => player.IsAlive && Vector3.Distance(player.Position with { Y = 0 }, center with { Y = 0 }) > radius).ToArray())
        {
            // The last but one may just have fallen.
            if (IsPlaying)
                Wounds.Strike(player, player, Math.Max((long)(harm * player.MaxHp), 1));
        }
    }

    protected override void OnFall(Player player, Actor by)
    {
        leaving.Add((player, Server.Time + Server.Tables.constData.GetValue("PVDeathWaitSec", 10)));
        fallen[player.Character] = SideOf(player.Character);
        GoOut(player.Character);
    }

    protected override void OnLeave(Seat seat)
    {
        if (IsPlaying && seat.Deaths == 0)
            GoOut(seat.Character);
    }

    protected override void OnTimeUp() => Conclude();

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

    void GoOut(Character character)
    {
        ranks[character] = 1 + Standing.DistinctBy(seat => seat.Side).Count();
        if (Standing.DistinctBy(seat => seat.Side).Count() < 2)
            Conclude();
    }

    // When time is up, whoever has felled most is ahead.
    void Conclude()
    {
        var sides = Standing.GroupBy(seat => seat.Side).OrderByDescending(side => side.Sum(seat => seat.Kills)).ToArray();
        var best = sides.FirstOrDefault()?.Sum(seat => seat.Kills);
        foreach (var side in sides)
        {
            foreach (var seat in side)
                ranks[seat.Character] = 1 + sides.Count(other => other.Sum(mate => mate.Kills) > side.Sum(mate => mate.Kills));
            // A guild has its place together, whoever of it still stands.
            foreach (var (comrade, _) in fallen.Where(entry => entry.Value == side.Key))
                ranks[comrade] = ranks[side.First().Character];
        }
        var winners = sides.Count(side => side.Sum(seat => seat.Kills) == best) == 1 ? ranks.Where(place => place.Value == 1).Select(place => place.Key).ToArray() : [];
        Finish(TimeForResult);
        Server.Get<Royals>().Honour(winners, ranks.Count);
        foreach (var (character, rank) in ranks.Where(place => place.Value < ranks.Count))
            Server.Get<Rankings>().Count(character, TotalRankingElement.RankingType.BattleRoyalRanking, count: ranks.Count - rank);
        foreach (var player in Players.Where(player => ranks.ContainsKey(player.Character)).ToArray())
            Deeds.NoteContest(player);
    }

    static PvpRoomMode ModeOf(PvPvEBattleRoyalEventElement battle) => battle.mode switch
    {
        PvPvEBattleRoyalEventElement.Mode.Guild => PvpRoomMode.PvPvEGuildBattleRoyal,
        PvPvEBattleRoyalEventElement.Mode.PvPvE => PvpRoomMode.PvPvENormal,
        _ => PvpRoomMode.PvPvEBattleRoyal,
    };
}
