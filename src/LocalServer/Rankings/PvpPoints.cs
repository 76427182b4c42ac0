namespace LocalServer;

/// <summary>Points that characters and guilds have earned in battles, for this week and the previous one.</summary>
public sealed class PvpPoints : Feature
{
    const int MostRows = 1000;

    readonly Board _players, _guilds;

    public PvpPoints(Server server) : base(server)
    {
        _players = new Board(server, "pvp points", () => server.EventTime.WeekNo, _ => { }).OfCharacters();
        _guilds = new Board(server, "gvg points", () => server.EventTime.WeekNo, _ => { }).OfGuilds();
        OnPlayer<PvpTotalRankingRequest>((player, request) => player.Session.Send(request.corse switch
        {
            PvpTotalRankingCorse.OPvP or PvpTotalRankingCorse.OGvG => server.Get<TournamentStages>().Ranking(request.touNo, isFinal: false),
            PvpTotalRankingCorse.OPvPFinal or PvpTotalRankingCorse.OGvGFinal => server.Get<TournamentStages>().Ranking(request.touNo, isFinal: true),
            _ => new() { infoS = Ranking(request) },
        }));
        OnCommand("GetPvpScore", (session, _) => [session.Player is { } player ? _players.ScoreOf(player.Character.No) : 0]);
        OnCommand("GetGuildPvpScore", (session, _) =>
            [session.Player is { } player && server.Get<Guilds>().Of(player.Character) is { } guild ? _guilds.ScoreOf(guild.Id) : 0]);
    }

    /// <summary>Adds points from a battle to a character, or to its guild after a guild battle.</summary>
    public void Add(Character character, int points, bool isOfGuilds)
    {
        if (!isOfGuilds)
            _players.Add(character.No, points);
        else if (Server.Get<Guilds>().Of(character) is { } guild)
            _guilds.Add(guild.Id, points);
    }

    PvpTotalRanking[] Ranking(PvpTotalRankingRequest request) => request.corse switch
    {
        PvpTotalRankingCorse.Person => Players(request.is_last_week, job: 0),
        PvpTotalRankingCorse.Feature => Players(request.is_last_week, request.featureNo),
        // Clients show one ranking for all guild battles, and one for guild battles at certain hours. Both are the same, because guilds can
        // earn points only at these hours.
        PvpTotalRankingCorse.Guild or PvpTotalRankingCorse.LimitedGvG => Guilds(request.is_last_week),
        _ => [],
    };

    // The ranking of a basic job includes all jobs that follow from it.
    PvpTotalRanking[] Players(bool isLast, int job) => Rank(_players.Places(isLast).Select(place => (place, character: Server.Characters.Find((int)place.Owner)))
        .Where(row => row.character is not null && (job == 0 || Server.Tables.jobData.FindBaseJobElement(row.character.Job)?.id == job)).Select(row => new PvpTotalRanking
        {
            character_no = row.character!.No, name = row.character.Name, level = row.character.Level, job_no = row.character.Job, pvp_point = (int)row.place.Score,
        }));

    PvpTotalRanking[] Guilds(bool isLast) => Rank(_guilds.Places(isLast).Select(place => (place, guild: Server.Get<Guilds>().Find((int)place.Owner)))
        .Where(row => row.guild is not null).Select(row => new PvpTotalRanking { character_no = row.guild!.Id, name = row.guild.Name, pvp_point = (int)row.place.Score }));

    static PvpTotalRanking[] Rank(IEnumerable<PvpTotalRanking> rows) => [.. rows.Take(MostRows).Select((row, at) => row with { rankingRank = at + 1 })];
}
