namespace LocalServer;

/// <summary>
/// Who takes part in a tournament: the teams with their members, and the guilds. How they fight, and who comes how far, is a matter of its
/// stages, which keep what a team has won in <see cref="TournamentTeam"/>.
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

    /// <summary>The tournaments for which somebody has entered, as long as they are not forgotten.</summary>
    public int[] Known => [.. _teams.All.Select(team => team.Tournament).Distinct()];

    public IEnumerable<TournamentTeam> TeamsIn(int tournament) => _teams.All.Where(team => team.Tournament == tournament);

    /// <summary>A team by the number that messages carry.</summary>
    public TournamentTeam? Find(int tournament, int id) => _teams.All.FirstOrDefault(team => team.Tournament == tournament && team.Id == id);

    /// <summary>The team of a character, or his guild if that takes part; none as long as nobody has entered him.</summary>
    public TournamentTeam? TeamOf(Character character, int tournament) =>
        Server.Tables.officialPvData.Find(tournament) is not { } row ? null
        : row.isPvP ? _teams.All.FirstOrDefault(team => team.Tournament == tournament && team.Members.Contains(character.No))
        : Server.Get<Guilds>().Of(character) is { } guild ? Find(tournament, guild.Id) : null;

    /// <summary>Its members, the leader first.</summary>
    public IEnumerable<Character> MembersOf(TournamentTeam team)
    {
        var numbers = team.Guild > 0 ? Server.Get<Guilds>().Find(team.Guild)?.Members.Select(member => member.No) ?? [] : team.Members;
        return numbers.Select(no => Server.Characters.Find(no)).OfType<Character>();
    }

    /// <summary>The guild's name, or that of the leader.</summary>
    public string NameOf(TournamentTeam team) => team.LastName is { } last ? last
        : team.Guild > 0 ? Server.Get<Guilds>().Find(team.Guild)?.Name ?? "" : MembersOf(team).FirstOrDefault()?.Name ?? "";

    /// <summary>How many more battles for points it may begin.</summary>
    public int BattlesLeft(TournamentTeam team) => RuleOf(team.Tournament) is { } rule ? Math.Max(rule.battle_number_possible - team.Battles, 0) : 0;

    public void Save(TournamentTeam team) => _teams.Save(team);

    /// <summary>Ends all that is kept of a tournament. Its stages do this once nobody is told of it any more and all prizes are paid.</summary>
    public void Forget(int tournament)
    {
        foreach (var team in TeamsIn(tournament).ToList())
            _teams.Remove(team);
        foreach (var application in _applications.All.Where(application => application.Tournament == tournament).ToList())
            _applications.Remove(application);
    }

    // Once everybody has fought for points, a team keeps its places in the bracket and the rankings. Before that it makes way for others.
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

    /// <summary>The rule by which everybody fights for points.</summary>
    OfficialPvRulesElement? RuleOf(int tournament) =>
        Server.Tables.officialPvData.Find(tournament) is { } row ? Server.Tables.officialPvRuleData.Find(row.qualifying_rule_no) : null;

    /// <summary>The tournament, if teams can still be entered and changed.</summary>
    OfficialPvElement? FindOpen(int tournament) =>
        Server.Tables.officialPvData.Find(tournament) is { } row && RuleOf(tournament) is { } rule && row.IsOpenForEntry(Server.EventTime.Now, rule) ? row : null;
}
