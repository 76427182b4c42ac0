using System.Globalization;

namespace LocalServer;

/// <summary>One command in the script of a skill or an item: a word followed by numbers or a text.</summary>
public sealed record ScriptCommand(string Word, float[] Numbers, string Text = "")
{
    /// <summary>Reads all commands of a script, which are separated by semicolons.</summary>
    public static ScriptCommand[] Read(string script) =>
    [
        .. script.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(command => command.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .Where(words => words.Length > 0)
            .Select(words => new ScriptCommand(words[0], [.. words.Skip(1).Select(Value)], string.Join(' ', words.Skip(1)))),
    ];

    // Some commands are followed by words instead of numbers; these words are read as 0.
    static float Value(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    public float Number(int index) => index < Numbers.Length ? Numbers[index] : 0;
}
