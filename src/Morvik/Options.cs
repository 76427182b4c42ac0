using System.Globalization;

namespace Morvik;

/// <summary>Options from the command line.</summary>
sealed record Options
{
    public const string Help = """
        Morvik                      play in a window
          --full-screen             cover the whole display
          --size WIDTHxHEIGHT       size of the picture (1280x720)
          --touch                   lay the main screen out for fingers
          --language CODE           begin as on a system that speaks ja, th, ar, zh-Hant...
          --offscreen               draw out of sight, also when there is a display
          --window PATH             show one window of content/ui with sample data, such as GELM/Dialog/OkDialog
          --shot FILE.png           write a picture after the last frame and end
          --frames N                end after N frames (60 with --shot)
          --data DIR                keep settings, logs and cache in this folder
          --content DIR             the built content (content beside the game, or artifacts/content)
          --ui DIR                  read windows from here and show them anew when they are saved
          --figures                 show what frames cost; F3 does so too
          --port N                  port of the local server, which takes the next one too; 0 for any free ones
          --no-server               start none: one runs already, at the port named with --port or at 32080
          --codes                   list a transfer code for each account that has played on this machine, and end
          --ahead TIME              look at what comes: the clock goes ahead by days and hours (2.03:00), in a world of its own
          --second                  play as somebody else in the same world, beside the first game
        """;

    public (int Width, int Height)? Size { get; private init; }
    public bool IsFullScreen { get; private init; }
    public bool IsOffscreen { get; private init; }
    public bool IsTouch { get; private init; }
    public bool HasFigures { get; private init; }
    public bool IsHelp { get; private init; }
    public bool ListsCodes { get; private init; }
    public bool HasServer { get; private init; } = true;
    public bool IsSecond { get; private init; }
    public TimeSpan? Ahead { get; private init; }
    public string? Language { get; private init; }
    public string? Window { get; private init; }
    public string? Shot { get; private init; }
    public string? Data { get; private init; }
    public string Content { get; private init; } = LocalServer.ContentFiles.UsualFolder;
    public string? Ui { get; private init; }
    public int Port { get; private init; }
    public int? Frames { get; private init; }

    /// <summary>
    /// Whether a single window is drawn to save an image of it. Time then advances in equal steps, so that equal runs produce equal images.
    /// </summary>
    public bool IsStepped => Window is not null && Frames is not null;

    /// <summary>Parses the command line. If a word is not valid, the error names it and lists the valid ones.</summary>
    public static Options Parse(ReadOnlySpan<string> words)
    {
        var options = new Options();
        while (!words.IsEmpty)
        {
            var name = words[0];
            words = words[1..];
            options = name switch
            {
                "--help" or "-h" => options with { IsHelp = true },
                "--full-screen" => options with { IsFullScreen = true },
                "--offscreen" => options with { IsOffscreen = true },
                "--touch" => options with { IsTouch = true },
                "--figures" => options with { HasFigures = true },
                "--no-server" => options with { HasServer = false },
                "--codes" => options with { ListsCodes = true },
                "--second" => options with { IsSecond = true },
                "--ahead" => options with { Ahead = ReadTime(Value(ref words)) },
                "--size" => options with { Size = ReadSize(Value(ref words)) },
                "--language" => options with { Language = ReadLanguage(Value(ref words)) },
                "--window" => options with { Window = Value(ref words) },
                "--shot" => options with { Shot = ReadPicture(Value(ref words)), IsOffscreen = true, Frames = options.Frames ?? 60 },
                "--frames" => options with { Frames = Number(Value(ref words), 1, int.MaxValue) },
                "--data" => options with { Data = Value(ref words) },
                "--content" => options with { Content = Path.GetFullPath(Value(ref words)) },
                "--ui" => options with { Ui = Path.GetFullPath(Value(ref words)) },
                "--port" => options with { Port = Number(Value(ref words), 0, 65534) },
                _ => throw new ArgumentException($"'{name}' is unknown. These are the options:\n{Help}"),
            };

            string Value(ref ReadOnlySpan<string> rest)
            {
                if (rest.IsEmpty || rest[0].StartsWith("--", StringComparison.Ordinal))
                    throw new ArgumentException($"A value is missing after '{name}'. These are the options:\n{Help}");
                var value = rest[0];
                rest = rest[1..];
                return value;
            }

            int Number(string text, int least, int most) =>
                int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= least && number <= most
                    ? number
                    : throw new ArgumentException($"'{name} {text}' needs a whole number from {least} to {most}.");

            TimeSpan ReadTime(string text) =>
                TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var time) && time >= TimeSpan.Zero ? time
                : throw new ArgumentException($"'{name} {text}' needs days and hours such as 2.03:00.");

            string ReadLanguage(string text) =>
                text.Split('-')[0].Length is 2 or 3 ? text : throw new ArgumentException($"'{name} {text}' needs a code such as ja or zh-Hant.");

            string ReadPicture(string text) =>
                text.EndsWith(".png", StringComparison.OrdinalIgnoreCase) ? Path.GetFullPath(text)
                : throw new ArgumentException($"'{name} {text}' needs the name of a .png file.");

            (int, int) ReadSize(string text) =>
                text.Split('x') is [var width, var height] ? (Number(width, 64, 8192), Number(height, 64, 8192))
                : throw new ArgumentException($"'{name} {text}' needs a size such as 1280x720.");
        }
        return options;
    }
}
