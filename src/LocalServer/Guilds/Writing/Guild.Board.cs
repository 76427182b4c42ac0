namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Entries on the guild's message board, the newest first.</summary>
    public List<BoardEntry> Board = [];

    /// <summary>ID of the latest entry.</summary>
    public short LastEntry;
}

/// <param name="No">ID of the entry on this message board.</param>
/// <param name="Writer">ID of the character who wrote it.</param>
/// <param name="Name">Name of the character, stored in case it is deleted later.</param>
/// <param name="Text">Text of the entry.</param>
/// <param name="At">Time at which it was written.</param>
public sealed record BoardEntry(short No, int Writer, string Name, string Text, DateTimeOffset At);
