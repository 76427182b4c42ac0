/*
 * Turns the command line into the settings with which the server starts. Parse reads the words as
 * pairs of option and value, and each accepted pair yields a changed copy of the record, so a
 * repeated option takes its last value. A pair that fits no pattern ends in an exception that
 * carries the help text.
 */
using System.Globalization;

namespace LocalServer;

sealed record ServerOptions
{
    const string Help = """
        LocalServer runs the world until its input has ended and nobody plays.
          --port N         port for files and pages; the game takes the next one (any free ones)
          --data DIR       keep accounts and characters in this folder
          --content DIR    the built content (artifacts/content)
          --ahead TIME     set the clock ahead by days and hours, such as 2.03:00, in a world of its own unless --data names one
        """;

    public int Port { get; private init; }
    /// <summary>
    /// Empty means that no folder was given; Parse replaces it before it returns.
    /// </summary>
    public string Data { get; private init; } = "";
    public string Content { get; private init; } = ContentFiles.UsualFolder;
    public TimeSpan? Ahead { get; private init; }

    public static ServerOptions Parse(string[] words)
    {
        var options = new ServerOptions();
        // A last option without a value is paired with null, which no pattern matches, so it is
        // refused too. The port stays below 65535 because the game takes the next one.
        for (var i = 0; i < words.Length; i += 2)
            options = (words[i], words.ElementAtOrDefault(i + 1)) switch
            {
                ("--port", { } text) when int.TryParse(text, CultureInfo.InvariantCulture, out var port) && port is >= 0 and < ushort.MaxValue =>
                    options with { Port = port },
                ("--data", { } folder) => options with { Data = Path.Combine(folder, "server") },
                ("--content", { } folder) => options with { Content = Path.GetFullPath(folder) },
                ("--ahead", { } text) when TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var time) && time >= TimeSpan.Zero =>
                    options with { Ahead = time },
                _ => throw new ArgumentException($"'{string.Join(' ', words[i..])}' makes no sense.\n{Help}"),
            };
        // The default data folder is only looked up if no other folder is specified, because looking it up already creates it.
        return options.Data.Length > 0 ? options
            : options with { Data = Path.Combine(UserFolders.Data, options.Ahead is null ? "server" : "ahead/server") };
    }
}
