namespace ContentTool.Build;

/// <summary>A fault in a line of a content text, with its file and line.</summary>
public sealed class TextFault(string file, int line, string message) : Exception(message)
{
    public string File { get; } = file;
    public int Line { get; } = line;
}
