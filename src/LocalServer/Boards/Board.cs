namespace LocalServer;

/// <summary>
/// Leaderboard that ranks characters, guilds, accounts or teams by ID, separately for each week, season or event. The previous period can
/// still be read. Its winners receive their prizes exactly once, even if the server is stopped in between.
/// </summary>
public sealed partial class Board
{
    /// <summary>
    /// Number of past periods whose scores are kept. There are several because the clock may have been ahead, so that the real current
    /// period seems to be a past one.
    /// </summary>
    const int Kept = 8;

    readonly Server _server;
    readonly string _name;
    readonly Func<BoardPeriod> _period;
    readonly Action<BoardPlace> _pay;
    readonly bool _isLowestFirst;
    readonly SortedDictionary<int, BoardScores> _periods = [];

    /// <param name="server">Server to which the leaderboard belongs.</param>
    /// <param name="name">Name under which the scores are stored.</param>
    /// <param name="period">Returns the current period.</param>
    /// <param name="pay">Gives the prize for a rank after the period has ended. Its changes are saved together with the note that the prize
    /// was given.</param>
    /// <param name="isLowestFirst">Whether the lowest score is the best one, as with times.</param>
    public Board(Server server, string name, Func<BoardPeriod> period, Action<BoardPlace> pay, bool isLowestFirst = false)
    {
        _server = server;
        _name = name;
        _period = period;
        _pay = pay;
        _isLowestFirst = isLowestFirst;
        server.Database.Run("""
            CREATE TABLE IF NOT EXISTS board_scores (board TEXT, period INTEGER, owner INTEGER, score INTEGER, reached INTEGER, is_paid INTEGER,
                PRIMARY KEY (board, period, owner)) WITHOUT ROWID
            """);
        foreach (var (number, owner, score) in server.Database.List("SELECT period, owner, score, reached, is_paid FROM board_scores WHERE board = $1",
            row => (row.GetInt32(0), row.GetInt64(1), new BoardScore(row.GetInt64(2), row.GetInt64(3), row.GetBoolean(4))), name))
            ScoresOf(number).Set(owner, score);
        server.World.Due += PayWhatIsOver;
    }

    /// <summary>Adds points to an owner's score in the current period.</summary>
    public void Add(long owner, long points) => Set(owner, ScoreOf(owner) + points);

    /// <summary>Records a score if it is the owner's best one in the current period.</summary>
    public void Offer(long owner, long score)
    {
        if (Find(owner) is not { } best || (_isLowestFirst ? score < best.Value : score > best.Value))
            Set(owner, score);
    }

    public void Set(long owner, long score)
    {
        // If the clock was set back, a period may return whose prizes were already given. They are not given again.
        if (_period() is { IsPause: false, No: var now } && Find(owner) is var former && former?.Value != score)
            Keep(now, owner, new(score, ScoresOf(now).Latest + 1, former?.IsPaid is true));
    }

    /// <summary>
    /// Ranking of the current or the previous period, best score first. Of two equal scores, the earlier one is first. The ID of the
    /// previous period is lower by one.
    /// </summary>
    public IReadOnlyList<BoardPlace> Places(bool isLast = false) => _period() is { IsPause: false, No: var now } ? PlacesIn(isLast ? now - 1 : now) : [];

    /// <summary>Ranking of any recent period whose scores are still kept.</summary>
    public IReadOnlyList<BoardPlace> PlacesIn(int number) => _periods.GetValueOrDefault(number)?.Places ?? [];

    /// <summary>Rank of an owner; 0 without a score.</summary>
    public BoardPlace PlaceOf(long owner, bool isLast = false) => Places(isLast).FirstOrDefault(place => place.Owner == owner, new(0, owner, 0));

    public long ScoreOf(long owner) => Find(owner)?.Value ?? 0;

    /// <summary>All owners with a rank in any period whose scores are still kept.</summary>
    public IEnumerable<long> Owners => _periods.Values.SelectMany(scores => scores.Places).Select(place => place.Owner);

    BoardScore? Find(long owner) => _period() is { IsPause: false, No: var now } ? _periods.GetValueOrDefault(now)?.Find(owner) : null;

    BoardScores ScoresOf(int number) => _periods.TryGetValue(number, out var scores) ? scores : _periods[number] = new(_isLowestFirst);

    void Keep(int number, long owner, BoardScore score)
    {
        ScoresOf(number).Set(owner, score);
        _server.Database.Save(() => Reread(number, owner), "INSERT OR REPLACE INTO board_scores VALUES ($1, $2, $3, $4, $5, $6)",
            _name, number, owner, score.Value, score.Reached, score.IsPaid);
    }

    /// <summary>Removes an owner from the leaderboard, in all periods whose scores are still kept.</summary>
    public void Remove(long owner)
    {
        foreach (var (number, scores) in _periods.Where(period => period.Value.Find(owner) is not null))
        {
            scores.Set(owner, null);
            _server.Database.Save(() => Reread(number, owner), "DELETE FROM board_scores WHERE board = $1 AND period = $2 AND owner = $3", _name, number, owner);
        }
    }

    void Reread(int number, long owner) => ScoresOf(number).Set(owner, _server.Database.List(
        "SELECT score, reached, is_paid FROM board_scores WHERE board = $1 AND period = $2 AND owner = $3",
        row => new BoardScore(row.GetInt64(0), row.GetInt64(1), row.GetBoolean(2)), _name, number, owner).FirstOrDefault());

    void PayWhatIsOver()
    {
        var now = _period().No;
        foreach (var number in _periods.Keys.Where(number => number < now).ToArray())
        {
            // The last rank gets no prize, because its owner has beaten nobody.
            foreach (var place in _periods[number].Places.SkipLast(1).Where(place => !_periods[number].Find(place.Owner)!.IsPaid).ToArray())
                _server.Database.Transact(() =>
                {
                    _pay(place with { Period = number });
                    Keep(number, place.Owner, _periods[number].Find(place.Owner)! with { IsPaid = true });
                });
        }
        // Scores of future periods are kept. Either they were reached while the clock was ahead, or the clock is behind now and will be
        // corrected.
        foreach (var number in _periods.Keys.Where(number => number < now).SkipLast(Kept).ToArray())
        {
            _server.Database.Run("DELETE FROM board_scores WHERE board = $1 AND period = $2", _name, number);
            _periods.Remove(number);
        }
    }
}
