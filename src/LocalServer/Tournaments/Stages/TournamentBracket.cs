namespace LocalServer;

/// <summary>The knockout battles of a cup. The winner of battle n goes on to battle n / 2, and battle 1 is the final.</summary>
public sealed class TournamentBracket : NumberedRecord
{
    public int Tournament;

    /// <summary>Battles in the order of their numbers.</summary>
    public List<BracketBattle> Battles = [];

    /// <summary>First day on which a battle could not be held any more because the world had not been running.</summary>
    public DateOnly? MissedOn;

    public BracketBattle Battle(int no) => Battles[no - 1];
}

public sealed class BracketBattle
{
    public int No;

    /// <summary>Numbers of both teams as in messages; 0 if no team comes, or it is not known yet.</summary>
    public int Team1, Team2;

    /// <summary>Number of the winning team; 0 if neither could win, null before the end.</summary>
    public int? Winner;

    /// <summary>End of the battle, in seconds since 1970 as in messages.</summary>
    public long End;
}
