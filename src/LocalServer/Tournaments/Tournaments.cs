namespace LocalServer;

/// <summary>
/// Teams and guilds that have entered tournaments, with their members. The battles are in <see cref="TournamentStages"/>, which records
/// results in <see cref="TournamentTeam"/>.
/// </summary>
public sealed partial class Tournaments : Feature
{
    readonly NumberedRecords<TournamentTeam> _teams;
    readonly NumberedRecords<TournamentApplication> _applications;

    public Tournaments(Server server) : base(server)
    {
        _teams = new(server.Database, "tournament_teams");
        _applications = new(server.Database, "tournament_applications");
        RegisterEntry();
        RegisterMembership();
        RegisterApplications();
    }

    /// <summary>IDs of all tournaments with stored teams.</summary>
    public int[] Known => [.. _teams.All.Select(team => team.Tournament).Distinct()];

    public IEnumerable<TournamentTeam> TeamsIn(int tournament) => _teams.All.Where(team => team.Tournament == tournament);

    /// <summary>Finds a team by the ID that messages contain.</summary>
    public TournamentTeam? Find(int tournament, int id) => _teams.All.FirstOrDefault(team => team.Tournament == tournament && team.Id == id);

    /// <summary>The team of a character, or its guild in tournaments for guilds; null if it has not entered.</summary>
    public TournamentTeam? TeamOf(Character character, int tournament) =>
        Server.Tables.officialPvData.Find(tournament) is not { } row ? null
        : row.isPvP ? _teams.All.FirstOrDefault(team => team.Tournament == tournament && team.Members.Contains(character.No))
        : Server.Get<Guilds>().Of(character) is { } guild ? Find(tournament, guild.Id) : null;

    /// <summary>Members of a team, the leader first.</summary>
    public IEnumerable<Character> MembersOf(TournamentTeam team)
    {
        var numbers = team.Guild > 0 ? Server.Get<Guilds>().Find(team.Guild)?.Members.Select(member => member.No) ?? [] : team.Members;
        return numbers.Select(no => Server.Characters.Find(no)).OfType<Character>();
    }

    /// <summary>Name of the guild, or of the team's leader.</summary>
    public string NameOf(TournamentTeam team) => team.LastName is { } last ? last
        : team.Guild > 0 ? Server.Get<Guilds>().Find(team.Guild)?.Name ?? "" : MembersOf(team).FirstOrDefault()?.Name ?? "";

    /// <summary>Number of qualifying battles that a team may still start.</summary>
    public int BattlesLeft(TournamentTeam team) => RuleOf(team.Tournament) is { } rule ? Math.Max(rule.battle_number_possible - team.Battles, 0) : 0;

    public void Save(TournamentTeam team) => _teams.Save(team);

    /// <summary>
    /// Deletes all teams and applications of a tournament. Called once clients no longer show it and all prizes are given.
    /// </summary>
    public void Forget(int tournament)
    {
        foreach (var team in TeamsIn(tournament).ToList())
            _teams.Remove(team);
        foreach (var application in _applications.All.Where(application => application.Tournament == tournament).ToList())
            _applications.Remove(application);
    }

    // A team that is dissolved after the qualifying battles stays in the bracket and the rankings. Before that, it is deleted, and the
    // other teams move up.
    void Withdraw(TournamentTeam team)
    {
        var now = Server.EventTime.Now;
        if (Server.Tables.officialPvData.Find(team.Tournament) is { } row && row.AfterQualifying(now) && !row.InQualifying(now))
        {
            team.LastName = NameOf(team);
            team.Members.Clear();
            team.IsRecruiting = false;
            Save(team);
        }
        else
            _teams.Remove(team);
    }

    /// <summary>Rules of a tournament's qualifying battles.</summary>
    OfficialPvRulesElement? RuleOf(int tournament) =>
        Server.Tables.officialPvData.Find(tournament) is { } row ? Server.Tables.officialPvRuleData.Find(row.qualifying_rule_no) : null;

    /// <summary>The tournament, if teams can still enter and change; otherwise null.</summary>
    OfficialPvElement? FindOpen(int tournament) =>
        Server.Tables.officialPvData.Find(tournament) is { } row && RuleOf(tournament) is { } rule && row.IsOpenForEntry(Server.EventTime.Now, rule) ? row : null;
}
