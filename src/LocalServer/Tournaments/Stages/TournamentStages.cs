namespace LocalServer;

/// <summary>The stages of a tournament: qualifying battles of all teams for points, then knockout battles of the best teams.</summary>
public sealed partial class TournamentStages : Feature
{
    const int MostRows = 1000;

    readonly Tournaments _entered;
    readonly NumberedRecords<TournamentBracket> _brackets;

    public TournamentStages(Server server) : base(server)
    {
        _entered = server.Get<Tournaments>();
        _brackets = new(server.Database, "tournament_brackets");
        server.Get<Rooms>().AddKind(PvpRoomMode.Officialpvp, Make);
        server.World.Due += FollowTournaments;
        server.Presence.Arrived += Remind;
        OnPlayer<OTPvPGetNextBattleInfoRequest>((player, request) =>
            player.Session.Send(new OTPvPGetNextBattleInfoResponse { info = NextBattle(request.tournamentNo, request.teamNo) }));
        OnPlayer<TournamentFullListRequest>((player, request) => player.Session.Send(Find(request.tournamentNo) is { } bracket ? Show(bracket) : new()));
    }

    DateTime Now => Server.EventTime.Now;

    /// <summary>Conditions for taking part in a tournament, such as level and combat power.</summary>
    public static RoomWishes WishesOf(OfficialPvElement tournament) => new()
    {
        CanBeWatched = tournament.watch_max_num > 0, Level = (tournament.limit_level_lower, tournament.limit_level_upper),
        Power = (tournament.limit_combatPower_lower, tournament.limit_combatPower_upper), Rank = (tournament.minPlayerRank, tournament.maxPlayerRank),
    };

    /// <summary>Whether a character may fight a qualifying battle now, in a new room or in one that is waiting for opponents.</summary>
    public bool MayFight(Character character, OfficialPvElement tournament, QualifyingRoom? room = null) =>
        tournament is { isCombatPowerQualify: false } && tournament.InQualifying(Now) && RuleOf(tournament.qualifying_rule_no)?.IsOpen(Now) is true
        && _entered.TeamOf(character, tournament.tournament_no) is { } team && _entered.BattlesLeft(team) > RoomsOf(team).Count(other => other != room);

    /// <summary>
    /// Ranking of the teams, by points or by the rounds that they have reached. The message's field for a character ID contains the team's
    /// ID.
    /// </summary>
    public PvpTotalRankingResponsePacket Ranking(int tournament, bool isFinal)
    {
        var isByPower = !isFinal && IsByPower(tournament);
        var isDuel = !isFinal && !isByPower && Server.Tables.officialPvData.Find(tournament) is { } row && RuleOf(row.qualifying_rule_no) is { team_max_num: 1 };
        IEnumerable<TournamentTeam> teams = [];
        if (!isFinal)
            teams = OrderOf(tournament).Where(team => isByPower ? !team.HasEnded : team.Battles > 0);
        else if (Find(tournament) is { } bracket)
            teams = OrderOf(bracket);
        return new()
        {
            isExtraScore = isDuel,
            infoS = [.. teams.Take(MostRows).Select((team, at) => new PvpTotalRanking
            {
                character_no = team.Id, name = _entered.NameOf(team), rankingRank = at + 1, pvp_point = PointsOf(team),
                killdeath_point = team.Points, sub_score = team.Damage * TournamentRoom.DamageUnit,
            })],
        };

        int PointsOf(TournamentTeam team)
        {
            if (isFinal)
                return team.FinalPoints;
            if (isByPower)
                return PowerOf(team);
            return isDuel ? team.Wins : team.Points;
        }
    }

    // Map, size and times come from the rules in the tables; values sent by the client are ignored.
    Room? Make(Player player, PvpMakeRoomRequest request)
    {
        var character = player.Character;
        return Server.Tables.officialPvData.Find(request.mission_no) is { } tournament && RuleOf(tournament.qualifying_rule_no) is { } rule
            && WishesOf(tournament).Fit(character, Server) && Wardrobe.WearsOnly(character, tournament.entryApproveEquipItemNos, Server)
            ? FindOpen(character, tournament) ?? (MayFight(character, tournament) ? new QualifyingRoom(Server, tournament, rule, character) : null) : null;
    }

    // Members of a guild may look for opponents in several rooms at the same time. Each room uses up one of the guild's remaining battles.
    IEnumerable<QualifyingRoom> RoomsOf(TournamentTeam team) => Server.Get<Rooms>().Open.OfType<QualifyingRoom>()
        .Where(room => room.IsWaiting && room.Terms.MasterNo == team.Tournament && room.Members.Any(member => _entered.TeamOf(member, team.Tournament) == team));

    // If two players start searching at the same moment, both clients request a new room. The second player is sent to the first room
    // instead.
    QualifyingRoom? FindOpen(Character character, OfficialPvElement tournament) => Server.Get<Rooms>().Open.OfType<QualifyingRoom>()
        .FirstOrDefault(room => room.Terms.MasterNo == tournament.tournament_no && room is { IsWaiting: true, IsFull: false } && room.Welcomes(character));

    OfficialPvRulesElement? RuleOf(int no) => Server.Tables.officialPvRuleData.Find(no);

    /// <summary>
    /// Teams in order of strength: by combat power in some tournaments, otherwise by points. Of two equal teams, the one that entered
    /// earlier comes first.
    /// </summary>
    IEnumerable<TournamentTeam> OrderOf(int tournament) => IsByPower(tournament)
        ? _entered.TeamsIn(tournament).OrderByDescending(PowerOf).ThenBy(team => team.No)
        : _entered.TeamsIn(tournament).OrderByDescending(team => team.Points).ThenByDescending(team => team.Damage).ThenBy(team => team.No);

    bool IsByPower(int tournament) => Server.Tables.officialPvData.Find(tournament) is { isCombatPowerQualify: true };

    int PowerOf(TournamentTeam team) => _entered.MembersOf(team).Sum(member => Server.Get<Powers>().Of(member).Value);
}
