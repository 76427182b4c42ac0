using System.Globalization;

public partial class CommonUtilBase
{
    /// <summary>A script command with its name and the types of its parameters.</summary>
    public readonly partial record struct ScriptParseInfo(string cmdCodeStr, string cmdShowText, bool isFuncCmd, ScriptParseInfo.ParseMode[] modes)
    {
        public enum ParseMode { Int, IntRate, Long, Float, FloatPer, FloatRate, String }

        public ScriptParseInfo(string cmdCodeStr, params ParseMode[] modes) : this(cmdCodeStr, "", false, modes)
        {
        }

        public static bool TryParse(ParseMode mode, string text) => mode switch
        {
            ParseMode.Int or ParseMode.IntRate => int.TryParse(text, CultureInfo.InvariantCulture, out _),
            ParseMode.Long => long.TryParse(text, CultureInfo.InvariantCulture, out _),
            ParseMode.Float or ParseMode.FloatPer or ParseMode.FloatRate => float.TryParse(text, CultureInfo.InvariantCulture, out _),
            ParseMode.String => true,
            _ => false,
        };

        /// <summary>
        /// Converts a parameter to display text. Numbers get a sign; a parameter that should be a number but is not becomes "-".
        /// </summary>
        public static string ParseToText(ParseMode mode, string text)
        {
            const string whole = "+#;-#;±0", fraction = "+#0.00;-#0.00;±0.00";
            if (mode == ParseMode.String)
                return text;
            if (mode == ParseMode.Long)
                return long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number.ToString(whole, CultureInfo.InvariantCulture) : "-";
            if (!float.TryParse(text, CultureInfo.InvariantCulture, out var value))
                return "-";
            return mode switch
            {
                ParseMode.Int => ((int)value).ToString(whole, CultureInfo.InvariantCulture),
                ParseMode.IntRate => ((int)value).ToString(whole, CultureInfo.InvariantCulture) + "%",
                ParseMode.Float => value.ToString(fraction, CultureInfo.InvariantCulture),
                ParseMode.FloatPer => value.ToString(fraction, CultureInfo.InvariantCulture) + "%",
                ParseMode.FloatRate => (value * 100).ToString(fraction, CultureInfo.InvariantCulture) + "%",
                _ => "",
            };
        }

        /// <summary>Description of a script command with its parameters; empty if the command cannot be described.</summary>
        public string GenerateScriptDescText(string command)
        {
            var words = command.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (string.IsNullOrEmpty(cmdCodeStr) || words is not [var code, ..] || code.StartsWith("RANDOM", StringComparison.Ordinal)
                || string.IsNullOrEmpty(FindParseModeInfo(code).cmdCodeStr))
                return "";
            if (isFuncCmd)
                return cmdShowText;
            if (TryGenerateSentence(words, out var sentence))
                return sentence;
            var text = cmdShowText;
            for (var i = 0; i < modes.Length && i + 1 < words.Length; i++)
            {
                // Omit values that only the server can calculate.
                if (!words[i + 1].StartsWith("ST_", StringComparison.Ordinal) && !words[i + 1].StartsWith('('))
                    text += ":" + ParseToText(modes[i], words[i + 1]);
            }
            return text;
        }
    }
}
