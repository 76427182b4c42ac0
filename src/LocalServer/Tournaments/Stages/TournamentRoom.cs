using static GameConstants;

namespace LocalServer;

/// <summary>A battle of a tournament between two teams. The team that defeats its opponents more often wins.</summary>
public abstract class TournamentRoom : SidedRoom
{
    /// <summary>Factor by which damage values are multiplied in messages.</summary>
    public const int DamageUnit = 10000;

    /// <summary>Seconds between the arrival of all players and the start of the battle.</summary>
    const double TimeToLookRound = 10;

    /// <summary>Points that a team gets for taking part; points for winning. Each defeated opponent brings one more point.</summary>
    const int ForFighting = 1, ForWinning = 2;

    readonly Dictionary<TeamType, int> _points = [];
    bool _isComplete;

    protected TournamentRoom(Server server, OfficialPvElement tournament, OfficialPvRulesElement rule, double wait, Character? maker)
        : base(server, PvpRoomMode.Officialpvp, new()
        {
            Field = rule.mapNo, MasterNo = tournament.tournament_no, Rule = tournament.isPvP ? FieldVsRule.OfficialPvP : FieldVsRule.OfficialGvG, Maker = maker,
            Places = rule.team_max_num * rule.join_team_max, LeastPlayers = 2, Sides = rule.join_team_max, Wait = wait, Duration = rule.game_time,
            PatienceLater = Patience, TimeToRise = server.Tables.constData.pvDeathWaitSec,
            Wishes = TournamentStages.WishesOf(tournament),
        })
    {
        Tournament = tournament;
        Rule = rule;
        EachTick(BeginWhenComplete);
        foreach (var place in (Vector3[])[rule.portal1_pop_pos, rule.portal2_pop_pos])
            AddPortal(Copy, place, LetOut);
    }

    protected OfficialPvElement Tournament { get; }
    protected OfficialPvRulesElement Rule { get; }
    protected Tournaments Entered => Server.Get<Tournaments>();

    /// <summary>Returns the tournament team that fights under a team ID of this room; null while nobody is there.</summary>
    protected abstract TournamentTeam? TeamOn(TeamType side);

    /// <summary>Records a team's result of the battle.</summary>
    protected abstract void Credit(TournamentTeam team, int points, bool hasWon, long damage);

    /// <summary>Whether the teams get points for the battle.</summary>
    protected virtual bool IsForPoints => true;

    public override bool Welcomes(Character character) => base.Welcomes(character) && Wardrobe.WearsOnly(character, Tournament.entryApproveEquipItemNos, Server)
        && SideOfTeam(character) is { } side && Seats.Count(seat => seat.Side == side) < Rule.team_max_num;

    public override bool KeepsEquipment => Tournament.keepsStatus;

    public override bool IsListed(Character asker, PvpListRequest request) => request.tournamentNo == Terms.MasterNo && !IsOver;

    public override bool MayStart(Character character) => false;

    protected override bool MayWatch(Character character) => base.MayWatch(character)
        && (IsInside(character) || Players.Count(player => !Has(player.Character)) < Tournament.watch_max_num);

    protected override bool MaySidesChange => false;

    protected override TeamType SideFor(Character character) => SideOfTeam(character) ?? TeamType.Empty;

    protected override void OnFall(Player player, Actor by)
    {
        if (by is Player striker && by != player)
            Find(striker.Character)?.Score += 1;
    }

    protected override TeamType? Best => BestBy(team => (team.score, Rule.team_max_num == 1 ? team.subScore : 0));

    protected override void Conclude()
    {
        Winner = Best;
        Server.Database.Transact(OnResult);
        foreach (var seat in Faithful)
            Reward(seat.Character, Deeds.NoteContest);
        Finish(TimeForResult);
    }

    /// <summary>Called when all players are there, and can see their opponents.</summary>
    protected virtual void OnComplete()
    {
    }

    /// <summary>Players whose teams receive points.</summary>
    protected virtual IEnumerable<Seat> Credited => Fighters;

    /// <summary>Stores all results in one transaction. Players who have lost their connection count as well.</summary>
    protected virtual void OnResult()
    {
        foreach (var side in Credited.ToLookup(seat => seat.Side))
        {
            if (TeamOn(side.Key) is not { } team)
                continue;
            var hasWon = side.Key == Winner;
            _points[side.Key] = IsForPoints ? ScoringFor(side.Key).Sum(seat => seat.Score) + ForFighting + (hasWon ? ForWinning : 0) : 0;
            Credit(team, _points[side.Key], hasWon, ScoringFor(side.Key).Sum(seat => seat.Damage));
            // In duels a team has only one player, who therefore gets all of its points.
            if (Rule.team_max_num == 1)
                side.Single().Score = _points[side.Key];
            foreach (var seat in side.Where(_ => IsForPoints && hasWon))
                Server.Get<Rankings>().Count(seat.Character, TotalRankingElement.RankingType.OfficialTournamentRanking);
        }
    }

    // In the list of rooms, an empty slot for a team counts as a team, because another one may still join.
    protected override void Describe(ref PvpRoomInfo info)
    {
        info.team_amount++;
        TellTimes(ref info.duration_sec, ref info.waitTime_sec);
    }

    protected override void Describe(ref PvpRoomTeamInfo info)
    {
        var side = info.team_type;
        // A team that has left on its own gets no points.
        info.score = _points.GetValueOrDefault(side, IsOver ? 0 : info.score);
        info.subScore = (int)Math.Min(ScoringFor(side).Sum(seat => seat.Damage) * DamageUnit, int.MaxValue);
        if (TeamOn(side) is { } team)
        {
            info.guild_no = team.Id;
            info.teamName = Entered.NameOf(team);
        }
    }

    // In duels a team has only one player, who therefore gets all of its points.
    protected override void Describe(ref PvpRoomPalyerInfo info)
    {
        if (Rule.team_max_num == 1)
            info.score = _points.GetValueOrDefault(info.team_type, info.score);
    }

    TeamType? SideOfTeam(Character character)
    {
        if (Entered.TeamOf(character, Terms.MasterNo) is not { } team)
            return null;
        var sides = Enumerable.Range((int)TeamType.Pc, Terms.Sides).Select(side => (TeamType?)side).ToArray();
        var own = sides.FirstOrDefault(side => TeamOn(side!.Value) == team);
        return own ?? sides.FirstOrDefault(side => TeamOn(side!.Value) is null);
    }

    // Spectators leave through the portals that clients show them after the end, and are sent back to their former map.
    void LetOut(Player player)
    {
        if (IsOver)
            Travel.SendBack(player);
    }

    void BeginWhenComplete()
    {
        if (!IsWaiting || _isComplete || !IsFull || !Seats.All(seat => Players.Any(player => player.Character == seat.Character && player.IsReady)))
            return;
        _isComplete = true;
        StartIn(TimeToLookRound);
        OnComplete();
    }
}
