/// <summary>Splits long messages into groups of lines, which dialogs show as blocks or pages.</summary>
public static class MessageLines
{
    public const int splitLines = 10;

    public static string[] Split(string text) => [.. text.Split('\n').Chunk(splitLines).Select(run => string.Join('\n', run))];
}
