namespace ContentTool.Build;

/// <summary>Exception for a fault in a line of a content text, with the file and the line number.</summary>
public sealed class TextFault(string file, int line, string message) : Exception(message)
{
    public string File { get; } = file;
    public int Line { get; } = line;
}
