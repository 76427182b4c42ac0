namespace LocalServer;

/// <summary>Ownership of a fort. A fort that was never conquered has no record.</summary>
public sealed class Fort : NumberedRecord
{
    /// <summary>Number of the fort in the tables.</summary>
    public int Kind;

    /// <summary>Alliance that holds the fort, and its guild that broke the core; 0 for none.</summary>
    public int Alliance, Guild;

    public DateTimeOffset Since;

    /// <summary>Number of consecutive sieges in which the owners have held the fort.</summary>
    public int Defences;

    /// <summary>End of the siege that the owners are defending against.</summary>
    public DateTime? Siege;

    /// <summary>End of the last siege that the owners have won. Members who joined later get nothing from the fort's chest.</summary>
    public DateTimeOffset Filled;

    /// <summary>Members who have taken their share from the chest since then.</summary>
    public HashSet<int> Served = [];

    /// <summary>
    /// Characters who conquered the fort, and those who have a share in its chest. They are only stored if the owners have merged with
    /// others since then. Otherwise the days on which members joined tell the same.
    /// </summary>
    public HashSet<int>? Takers, Sharers;
}
