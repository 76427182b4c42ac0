namespace SystemExtension.Text.StringBuilder;

public static class Extension
{
    /// <summary>The line break of the game's texts, whatever the system's own is.</summary>
    public static System.Text.StringBuilder AppendLineFormat(
        this System.Text.StringBuilder builder, string format, params object?[] args) =>
        builder.AppendFormat(format, args).Append('\n');
}
