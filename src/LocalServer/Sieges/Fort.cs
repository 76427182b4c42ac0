namespace LocalServer;

/// <summary>Ownership of a fort. A fort that was never conquered has no record.</summary>
public sealed class Fort : NumberedRecord
{
    /// <summary>ID of the fort in the tables.</summary>
    public int Kind;

    /// <summary>ID of the alliance that owns the fort, and ID of its guild that destroyed the fort's core; 0 for none.</summary>
    public int Alliance, Guild;

    public DateTimeOffset Since;

    /// <summary>Number of consecutive sieges in which the owners have defended the fort.</summary>
    public int Defences;

    /// <summary>End time of the siege in which the owners are currently defending the fort.</summary>
    public DateTime? Siege;

    /// <summary>
    /// End time of the last siege that the owners have won. Members who joined later get nothing from the fort's reward chest.
    /// </summary>
    public DateTimeOffset Filled;

    /// <summary>IDs of the members who have taken their share from the chest since the last siege.</summary>
    public HashSet<int> Served = [];

    /// <summary>
    /// IDs of the characters who conquered the fort, and IDs of those who have a share in its chest. They are only stored if the owners
    /// have since merged with another alliance. Otherwise they follow from the dates on which members joined.
    /// </summary>
    public HashSet<int>? Takers, Sharers;
}
