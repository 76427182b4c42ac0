using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Writes to the console from which the program was started.</summary>
public static partial class ConsoleExtension
{
    /// <summary>Writes a line. Skips it if the terminal was closed, or if the output goes to a file on a full disk.</summary>
    public static void TryWriteLine(this TextWriter console, string text)
    {
        try
        {
            console.WriteLine(WithoutControls(text));
        }
        catch (IOException)
        {
            // Continues, because the program does not need its console.
        }
    }

    /// <summary>
    /// Replaces control characters, except line breaks and tabs. Texts of other players could use them to send commands to the terminal, or to
    /// show a line in another order.
    /// </summary>
    public static string WithoutControls(string text) => Controls.Replace(text, "?");

    [GeneratedRegex(@"[\p{Cc}\u2028-\u202E\u2066-\u2069-[\r\n\t]]|\r(?!\n)")]
    static partial Regex Controls { get; }
}
