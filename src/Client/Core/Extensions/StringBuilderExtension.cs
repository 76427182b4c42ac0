namespace SystemExtension.Text.StringBuilder;

public static class Extension
{
    /// <summary>
    /// Appends a formatted line. The line break is always \n, as in all texts of the game, whatever the operating system uses.
    /// </summary>
    public static System.Text.StringBuilder AppendLineFormat(
        this System.Text.StringBuilder builder, string format, params object?[] args) =>
        builder.AppendFormat(format, args).Append('\n');
}
