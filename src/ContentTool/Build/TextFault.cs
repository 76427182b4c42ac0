namespace ContentTool.Build;

/// <summary>What is wrong with a line of a content text, and where it stands.</summary>
public sealed class TextFault(string file, int line, string message) : Exception(message)
{
    public string File { get; } = file;
    public int Line { get; } = line;
}
