namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>What members have written for each other, the newest first.</summary>
    public List<BoardEntry> Board = [];

    /// <summary>The number of the last entry.</summary>
    public short LastEntry;
}

public sealed record BoardEntry(short No, int Writer, string Text, DateTimeOffset At);
