namespace LocalServer;

/// <summary>The last battles of a tournament. The winner of battle n comes into battle n / 2, and battle 1 is the final.</summary>
public sealed class TournamentBracket : NumberedRecord
{
    public int Tournament;

    /// <summary>In the order of their numbers.</summary>
    public List<BracketBattle> Battles = [];

    /// <summary>The first day on which it was too late for a battle for which nobody could come, since the world did not run.</summary>
    public DateOnly? MissedOn;

    public BracketBattle Battle(int no) => Battles[no - 1];
}

public sealed class BracketBattle
{
    public int No;

    /// <summary>By the numbers that messages carry; 0 where nobody comes, or nobody is known yet.</summary>
    public int Team1, Team2;

    /// <summary>Who has won: 0 when nobody could, and none before the end.</summary>
    public int? Winner;

    /// <summary>When it ended, by the clock of messages.</summary>
    public long End;
}
