using ParseMode = CommonUtilBase.ScriptParseInfo.ParseMode;

// Describes the script commands of skills, buffs and items, which the server executes. Only developers see these descriptions.
public partial class CommonUtilBase
{
    const string ctrlScriptLabel = "■条件を満たす場合有効";

    static readonly ScriptParseInfo defaultParseModeInfo = new("", "", false, []);
    static ScriptParseInfo[]? _parseModeInfos;

    /// <summary>All known script commands. Their labels are in the language that was active when this property was first read.</summary>
    public static ScriptParseInfo[] parseModeInfos =>
        _parseModeInfos ??= [.. ScriptCommands.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(ReadScriptCommand)];

    /// <summary>Finds a script command. The result is empty if the command is unknown or the game does not run in developer mode.</summary>
    public static ScriptParseInfo FindParseModeInfo(string cmdName)
    {
        if (!GameSystemBase.DevelopFlag)
            return default;
        var at = Array.FindIndex(parseModeInfos, info => info.cmdCodeStr == cmdName);
        return at < 0 ? defaultParseModeInfo : parseModeInfos[at];
    }

    /// <summary>Discards the labels, so that they are read again in the new language after a change.</summary>
    public static void ResetScriptParser() => _parseModeInfos = null;

    /// <summary>Description of a script, with one line per command. Commands that cannot be described are left out.</summary>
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
