/*
 * Builds the text that shows what an item contributes in a case. CreateCaseDescription gathers
 * sections from the item's script, its status values, random bonuses, slot and markings, and joins
 * those that have text. The two script readers split the script with Entries and read rates with
 * Number, using the invariant culture so that the system language does not matter. Empty text from
 * a helper means that its section is left out.
 */
using System.Globalization;
using static InventoryListResponsePacket;
using static StringTable.TableData;

// Short descriptions for items in a case. They contain only the item's bonus in that case.
public static partial class ItemDescription
{
    /// <summary>
    /// The three parts are for positive, negative and zero values. The percent sign in RateFormat
    /// multiplies by 100, so 0.05 reads 5.00%. PercentFormat has none and turns 5 into +5.00; its
    /// caller appends the sign.
    /// </summary>
    const string RateFormat = ":#0.00%;-#0.00%;0.00%", PercentFormat = ":+#0.00;-#0.00;±0.00";

    /// <summary>Names of the status conditions from which an item can protect, keyed by their names in scripts.</summary>
    public static Dictionary<string, StringTable.TableData> resistEffectNameDic { get; } = new()
    {
        ["resist_stunrate"] = ConditionCaseUI11,
        ["resist_poisonrate"] = ConditionCaseUI12,
        ["resist_sleeprate"] = ConditionCaseUI14,
        ["resist_frostbiterate"] = ConditionCaseUI15,
        ["resist_electricshockrate"] = ConditionCaseUI22,
        ["resist_restrictDashrate"] = ConditionCaseUI32,
        ["resist_confusionrate"] = ConditionCaseUI16,
        ["resist_silencerate"] = ConditionCaseUI17,
        ["resist_antiHealrate"] = ConditionCaseUI18,
        ["resist_bleedingrate"] = ConditionCaseUI19,
        ["resist_petrificationrate"] = ConditionCaseUI20,
        ["resist_stoprate"] = ConditionCaseUI21,
        ["resist_blindrate"] = ConditionCaseUI23,
        ["resist_flashrate"] = ConditionCaseUI24,
        ["resist_detentionrate"] = ConditionCaseUI25,
        ["resist_fearrate"] = ConditionCaseUI26,
        ["resist_curserate"] = ConditionCaseUI27,
        ["resist_blowrate"] = ConditionCaseUI34,
        ["resist_slowdownrate"] = ConditionCaseUI30,
        ["resist_castslowdownrate"] = CorrectionEffectUI135,
        ["resist_weaponbreakrate"] = CorrectionEffectUI136,
        ["resist_armorbreakrate"] = CorrectionEffectUI137,
        ["resist_allcaserate"] = CorrectionEffectUI192,
    };

    public static ItemDescInfo CreateCaseDescription(Bag bag)
    {
        // Without an item the result stays blank, whereas an item without any bonus gets the empty
        // message at the end.
        if (bag.itemElement is not { } item)
            return new();
        var sections = new List<string>();
        if (item.caseCapacitySize > 1)
            sections.Add($"{Label(ItemDetailUI106)}{item.caseCapacitySize}");
        // Only scripts classified as element effects are read here. Any side other than Attack
        // gets the second title.
        if (CommonUtilBase.CheckResistHightElement(item.script) is var side and not HiElementType.None)
            Add(side == HiElementType.Attack ? ElementCaseUI29 : ElementCaseUI10, CreateHiElementEffectsText(item.script));
        Add(CommonCaseUI14, CreateResistEffectsText(item.script));
        Add(CommonCaseUI14, StatusLines(item, bag.upgrade_count));
        Add(CommonCaseUI10, SetRandomStatusDesc(bag, isTotal: true));
        Add(CommonCaseUI11, SetSlotDataDesc(bag.slot_item_no, bag.slot_item_uid, null));
        // Bypasses Add because this text already begins with its own title.
        if (SetCommonCaseMarkingDesc(bag.commonCaseData) is { Length: > 0 } marks)
            sections.Add(marks);
        return new() { desc = sections.Count > 0 ? string.Join("\n\n", sections) : Text(Common_Empty_Message) };

        void Add(StringTable.TableData title, string lines)
        {
            // Skips the title too, so no heading stands without lines.
            if (lines.Length > 0)
                sections.Add($"{Text(title)}\n{lines}");
        }
    }

    /// <summary>
    /// Text for a script that lists element effects. Each entry consists of the type (attack or protection), the element, its level and the
    /// rate. If an entry is invalid, the text is empty.
    /// </summary>
    public static string CreateHiElementEffectsText(string script)
    {
        var lines = new List<string>();
        foreach (var words in Entries(script))
        {
            // Length is tested before indexing, and the element must be a valid index into
            // ElementCaseUtil.Elements with a name. One entry that fails discards the whole text,
            // including lines already collected.
            if (words.Length < 4 || !int.TryParse(words[1], CultureInfo.InvariantCulture, out var element) || element < 0 || element >= ElementCaseUtil.Elements.Length
                || Text(ElementCaseUtil.Elements[element]) is not { Length: > 0 } name)
                return "";
            // An unreadable level or rate drops only this entry. With level 3 and rate 0.05, the
            // line is the element's name followed by ★3 5.00%.
            if (int.TryParse(words[2], CultureInfo.InvariantCulture, out var level) && Number(words[3]) is { } rate)
                lines.Add($"{name} ★{level} {CaseFormat.Write(rate, RateFormat)}");
        }
        return string.Join('\n', lines);
    }

    /// <summary>
    /// Can be called with any script, since entries with unknown names are skipped. An entry with
    /// fewer than two words empties the whole text.
    /// </summary>
    public static string CreateResistEffectsText(string script)
    {
        var lines = new List<string>();
        foreach (var words in Entries(script))
        {
            if (words.Length < 2)
                return "";
            // Names must match the dictionary keys exactly, including case. "resist_stunrate 5"
            // gives the condition's name and +5.00%.
            if (resistEffectNameDic.TryGetValue(words[0], out var name) && Number(words[1]) is { } percent)
                lines.Add($"{Text(name)} {CaseFormat.Write(percent, PercentFormat)}%");
        }
        return string.Join('\n', lines);
    }

    /// <summary>Text with the names of the characters who have put the item into their cases.</summary>
    public static string SetCommonCaseMarkingDesc(CommonCaseData data)
    {
        string[] names = [.. data.crystalCaseMarkingChr ?? [], .. data.elementCaseMarkingChr ?? [], .. data.badStatusResistCaseMarkingChr ?? []];
        // The names are counted before the title is prepended; otherwise the title would appear
        // alone.
        return names.Length > 0 ? SetColorTag(ColorTag.yellow, string.Join('\n', names.Prepend(Text(CommonCaseUI9)).Where(line => line.Length > 0))) : "";
    }

    /// <summary>
    /// Only HP and SP grow with the upgrade level, and only the growth is rounded down. With
    /// adjustHP 10, level 5 and 1.5 per level, 7.5 becomes 7 and the line shows +17.
    /// </summary>
    static string StatusLines(ItemElement item, int level)
    {
        (RandomStatusType Type, int Value)[] gains =
        [
            (RandomStatusType.STATUS_TYPE_HP, item.adjustHP + (int)MathF.Floor(level * item.upgHpUpVal)),
            (RandomStatusType.STATUS_TYPE_SP, item.adjustSP + (int)MathF.Floor(level * item.upgSpUpVal)),
            (RandomStatusType.STATUS_TYPE_STR, item.adjustSTR), (RandomStatusType.STATUS_TYPE_INT, item.adjustINT), (RandomStatusType.STATUS_TYPE_VIT, item.adjustVIT),
            (RandomStatusType.STATUS_TYPE_MEN, item.adjustMEN), (RandomStatusType.STATUS_TYPE_DEX, item.adjustDEX),
        ];
        // Zero values are removed first, because the format would print them as +0.
        return string.Join('\n', gains.Where(gain => gain.Value != 0)
            .Select(gain => SetColorTag(ColorTag.yellow, $"{Morvik.DataUtil.StatusShortName(gain.Type)}{gain.Value:+0;-0}")));
    }

    /// <summary>
    /// A trailing semicolon adds no entry, but a part of only spaces gives an empty array, so
    /// callers must check the length before indexing.
    /// </summary>
    static IEnumerable<string[]> Entries(string script) =>
        script.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(' ', StringSplitOptions.RemoveEmptyEntries));

    /// <summary>
    /// Returns null for unreadable text, which keeps it distinct from a real 0.
    /// </summary>
    static float? Number(string word) => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : null;
}
