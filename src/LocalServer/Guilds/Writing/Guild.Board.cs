namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>What members have written for each other, the newest first.</summary>
    public List<BoardEntry> Board = [];

    /// <summary>The number of the last entry.</summary>
    public short LastEntry;
}

/// <param name="No">Its number on the board.</param>
/// <param name="Writer">The character.</param>
/// <param name="Name">For the time when there is no such character any more.</param>
/// <param name="Text">What it has written.</param>
/// <param name="At">When.</param>
public sealed record BoardEntry(short No, int Writer, string Name, string Text, DateTimeOffset At);
