namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Entries on the guild's board, the newest first.</summary>
    public List<BoardEntry> Board = [];

    /// <summary>Number of the last entry.</summary>
    public short LastEntry;
}

/// <param name="No">Number of the entry on its board.</param>
/// <param name="Writer">Number of the character who wrote it.</param>
/// <param name="Name">Name of the character, stored for the time after it is deleted.</param>
/// <param name="Text">Text of the entry.</param>
/// <param name="At">Moment at which it was written.</param>
public sealed record BoardEntry(short No, int Writer, string Name, string Text, DateTimeOffset At);
