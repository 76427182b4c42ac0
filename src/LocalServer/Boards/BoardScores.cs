namespace LocalServer;

/// <summary>An owner's rank on a leaderboard, beginning with 1.</summary>
public sealed record BoardPlace(int Place, long Owner, long Score)
{
    /// <summary>Period in which the rank was reached; set for the code that gives the prizes.</summary>
    public int Period { get; init; }
}

/// <param name="Value">Score that decides the rank.</param>
/// <param name="Reached">Increases with each new score. Of two equal scores, the one with the lower value came first.</param>
/// <param name="IsPaid">Whether the owner has received the prize for this rank.</param>
sealed record BoardScore(long Value, long Reached, bool IsPaid);

/// <summary>All scores of one period. They are sorted only when the ranking is read.</summary>
sealed class BoardScores(bool isLowestFirst)
{
    readonly Dictionary<long, BoardScore> _scores = [];
    BoardPlace[]? _places;

    public long Latest { get; private set; }

    public IReadOnlyList<BoardPlace> Places => _places ??= [.. _scores.OrderBy(pair => isLowestFirst ? pair.Value.Value : -pair.Value.Value)
        .ThenBy(pair => pair.Value.Reached).Select((pair, at) => new BoardPlace(at + 1, pair.Key, pair.Value.Value))];

    public BoardScore? Find(long owner) => _scores.GetValueOrDefault(owner);

    public void Set(long owner, BoardScore? score)
    {
        _places = null;
        if (score is null)
            _scores.Remove(owner);
        else
            _scores[owner] = score;
        Latest = Math.Max(Latest, score?.Reached ?? 0);
    }
}
