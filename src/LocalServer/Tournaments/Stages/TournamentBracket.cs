namespace LocalServer;

/// <summary>The knockout battles of a tournament. The winner of battle n goes on to battle n / 2, and battle 1 is the final.</summary>
public sealed class TournamentBracket : NumberedRecord
{
    public int Tournament;

    /// <summary>Battles ordered by ID.</summary>
    public List<BracketBattle> Battles = [];

    /// <summary>
    /// Day on which the server first noticed that it had not been running at the time of a battle; null if no battle was missed.
    /// </summary>
    public DateOnly? MissedOn;

    public BracketBattle Battle(int no) => Battles[no - 1];
}

public sealed class BracketBattle
{
    public int No;

    /// <summary>IDs of both teams, as sent to clients; 0 if there is no opponent or it is not decided yet.</summary>
    public int Team1, Team2;

    /// <summary>ID of the winning team; 0 if neither could win, null until the battle is decided.</summary>
    public int? Winner;

    /// <summary>End time of the battle, in seconds since 1970, as sent to clients.</summary>
    public long End;
}
