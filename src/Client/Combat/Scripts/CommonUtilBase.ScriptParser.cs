using ParseMode = CommonUtilBase.ScriptParseInfo.ParseMode;

// The commands that skills, buffs and items carry for the server. Only developers see them described.
public partial class CommonUtilBase
{
    const string ctrlScriptLabel = "■条件を満たす場合有効";

    static readonly ScriptParseInfo defaultParseModeInfo = new("", "", false, []);
    static ScriptParseInfo[]? _parseModeInfos;

    /// <summary>All known commands, with labels in the language of the first look at them.</summary>
    public static ScriptParseInfo[] parseModeInfos =>
        _parseModeInfos ??= [.. ScriptCommands.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(ReadScriptCommand)];

    /// <summary>The entry of a command, or an empty one if it is not known or is only for developers.</summary>
    public static ScriptParseInfo FindParseModeInfo(string cmdName)
    {
        if (!GameSystemBase.DevelopFlag)
            return default;
        var at = Array.FindIndex(parseModeInfos, info => info.cmdCodeStr == cmdName);
        return at < 0 ? defaultParseModeInfo : parseModeInfos[at];
    }

    /// <summary>Lets the labels follow a change of language.</summary>
    public static void ResetScriptParser() => _parseModeInfos = null;

    /// <summary>Describes a script, a line for each command that can be described.</summary>
    public static string GenerateScriptDescText(string? scriptText)
    {
        if (!GameSystemBase.DevelopFlag || string.IsNullOrEmpty(scriptText))
            return "";
        return string.Join('\n', scriptText.Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(command => FindParseModeInfo(command.Split(' ', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault("")).GenerateScriptDescText(command))
            .Where(line => line.Length > 0));
    }

    static ScriptParseInfo ReadScriptCommand(string line)
    {
        var words = line.Split(' ');
        var kinds = words.ElementAtOrDefault(1) ?? "";
        return new(words[0], string.Concat(words.Skip(2).Select(ReadLabel)), kinds.StartsWith('!'),
            [.. kinds.TrimStart('!').Split(',', StringSplitOptions.RemoveEmptyEntries).Select(Enum.Parse<ParseMode>)]);
    }

    static string ReadLabel(string word) => word switch
    {
        "ctrl" => ctrlScriptLabel,
        "+up" => damageUpTypeLabel,
        "+resist" => damageRegiTypeLabel,
        "+absorb" => damageAbsorbTypeLabel,
        "+inflict" => curseAddTypeLabel,
        "+tolerance" => curseRegiTypeLabel,
        ['@', .. var key] => StringTable.GetStringTable(Enum.Parse<StringTable.TableData>(key)),
        _ => word,
    };
}
