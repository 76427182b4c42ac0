using System.Text;
using System.Text.RegularExpressions;
using ContentTool.Build;

namespace ContentTool.Texts;

/// <summary>Finds texts that would crash the running game, break one of its coroutines, or result in a wrong sentence.</summary>
public static partial class TextChecks
{
    /// <summary>
    /// Largest size of a text in bytes. The game's format stores the distance to the next element as a signed 16-bit number.
    /// </summary>
    const int MostBytes = short.MaxValue - 3;

    /// <summary>
    /// Groups of texts for choices. The game recognises the player's choice by its text, so all texts of a group must differ.
    /// </summary>
    static readonly string[][] Choices =
    [
        [.. Enumerable.Range(1, 14).Select(i => $"SortName{i}")],
        ["FilterName_All", "FilterName_Gender1", "FilterName_Gender2"],
        ["ItemBagMenuUI5", "ItemBagMenuUI6", "ItemBagMenuUI7", "ItemBagMenuUI8", "SubMenuUI7", "ItemBagMenuUI11"],
        ["SortFilerMenuUI14", "SortFilerMenuUI15"],
        ["PvRoomDetailUI12", "PvRoomDetailUI13"],
    ];

    /// <summary>
    /// Texts that are inserted into another format string. They must not contain braces, because those would be interpreted a second time.
    /// </summary>
    static readonly string[] Progress =
    [
        "AchievementMenuUI25", "QuestDirectClearUI3", "UpgradeUISelectUI9", "EquipMultiEvolutionMainUI9", "EquipArousalUI76",
        "IntegrateQuestLabel12", "AvatarWarehouseUI89", "ItemDetailUI91", "TechBattleMenuUI69",
    ];

    /// <summary>Texts that the game requests by name before all others are loaded. The code has no field for them.</summary>
    static readonly string[] SystemNames =
    [
        "LoginUI18", "LoginUI19", "LoginUI20", "LoginUI21", "WorldName_UI_4", "GameLaunchSettingUI3", "GameLaunchSettingUI4",
        "GameLaunchSettingUI5", "GameLaunchSettingUI6", "GameLaunchSettingUI7", "GameLaunchSettingUI8", "GameLaunchSettingUI9",
        "GameLaunchSettingUI11", "GameLaunchSettingUI12", "GameLaunchSettingUI14",
    ];

    [GeneratedRegex(@"\{(\d+)")]
    static partial Regex Placeholder { get; }

    public static bool IsKey(string name) => StringTable.GetDefined(name) != StringTable.TableData.NONE_DATA;

    public static bool IsSystemText(string name) => StringTable.SystemTextNames.Contains(name) || SystemNames.Contains(name);

    public static void Run(StepContext context, IReadOnlyList<TextRow> rows, Func<string, bool> isKnown)
    {
        foreach (var row in rows)
        {
            if (!isKnown(row.Key))
                context.Error(row.File, row.Line,
                    $"The game knows no text {row.Key}. A new one stands in texts/system, and the game has a field of that name in StringTable once it is built.");
            foreach (var (language, text) in row.Texts)
            {
                if (FaultOf(row, text) is { } fault)
                    context.Error(row.File, row.Line, $"The {language} text of {row.Key} {fault}.");
            }
        }
        foreach (var file in rows.Where(row => !row.Texts.ContainsKey(LanguageType.Japanese)).GroupBy(row => row.File))
            context.Note(file.Key, file.First().Line, $"Japanese players read {file.Count()} texts in English.");
        foreach (var choice in Choices)
            CompareChoices(context, [.. rows.Where(row => choice.Contains(row.Key))]);
    }

    static string? FaultOf(TextRow row, string text)
    {
        if (Encoding.UTF8.GetByteCount(row.Key + text) > MostBytes)
            return $"is longer than {MostBytes} bytes";
        if (Progress.Contains(row.Key) && text.AsSpan().ContainsAny('{', '}'))
            return "must be without braces";
        try
        {
            CompositeFormat.Parse(text);
        }
        catch (FormatException)
        {
            return "has a brace without its partner; a brace to be shown is written twice";
        }
        var own = PlaceholdersOf(text);
        var english = PlaceholdersOf(row.Texts[LanguageType.English]);
        return own == english ? null : $"has the placeholders {own}, but the English one has {english}";
    }

    static string PlaceholdersOf(string text)
    {
        var numbers = Placeholder.Matches(text.Replace("{{", "")).Select(match => match.Groups[1].Value).Distinct().Order();
        return string.Join(' ', numbers.Select(number => $"{{{number}}}").DefaultIfEmpty("none"));
    }

    static void CompareChoices(StepContext context, IReadOnlyList<TextRow> rows)
    {
        foreach (var language in TextSource.Languages)
        {
            foreach (var same in rows.GroupBy(row => row.In(language)).Where(group => group.Count() > 1))
                context.Error(same.Last().File, same.Last().Line,
                    $"{string.Join(" and ", same.Select(row => row.Key))} must differ in {language}: the game tells them apart by their text.");
        }
    }
}
