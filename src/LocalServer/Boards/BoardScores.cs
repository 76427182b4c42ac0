namespace LocalServer;

/// <summary>Somebody's place on a board. The first one is 1.</summary>
public sealed record BoardPlace(int Place, long Owner, long Score)
{
    /// <summary>Period in which the place was reached; set for the code that gives the prizes.</summary>
    public int Period { get; init; }
}

/// <param name="Value">Score that decides the place.</param>
/// <param name="Reached">Grows from score to score, so that it tells which of two equal ones came first.</param>
/// <param name="IsPaid">Whether the owner has got the prize for this place.</param>
sealed record BoardScore(long Value, long Reached, bool IsPaid);

/// <summary>All scores of one period, sorted only when somebody asks for the places.</summary>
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
