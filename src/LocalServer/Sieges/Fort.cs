namespace LocalServer;

/// <summary>Who holds a fort. One that nobody ever took has no record.</summary>
public sealed class Fort : NumberedRecord
{
    /// <summary>Its number in the table of forts.</summary>
    public int Kind;

    /// <summary>The alliance that holds it, and the guild that broke its core; 0 for nobody.</summary>
    public int Alliance, Guild;

    public DateTimeOffset Since;

    /// <summary>How many sieges its owners have held it, one after the other.</summary>
    public int Defences;

    /// <summary>The end of the siege that they are holding it through.</summary>
    public DateTime? Siege;

    /// <summary>When the last siege was over that they held it through. Members who joined later have no part in its chest.</summary>
    public DateTimeOffset Filled;

    /// <summary>The members who have taken their part out of the chest since then.</summary>
    public HashSet<int> Served = [];

    /// <summary>
    /// Who took it, and who has a part in its chest, if its owners have joined others since then. As long as there are none, the days tell on
    /// which everybody joined.
    /// </summary>
    public HashSet<int>? Takers, Sharers;
}
