/*
 * Gives the limits of the element case and writes its totals as text. There are three overloads of
 * GetTotalAddStatusString: one for the ordinary case, one for the response of the high element
 * case, and one for a list of single statuses, which the second calls for each of its two lists.
 * The first has a fixed row for each element, while the others find the name through Elements by
 * the element's ID.
 */
using System.Text;
using static CaseFormat;
using static StringTable.TableData;

/// <summary>Rules of the element case. Items in it protect their owner from elements, or add elements to attacks.</summary>
public static class ElementCaseUtil
{
    /// <summary>Names of the elements. The index is the element's ID.</summary>
    internal static readonly StringTable.TableData[] Elements =
        [ElementCaseUI28, ElementCaseUI11, ElementCaseUI12, ElementCaseUI13, ElementCaseUI14, ElementCaseUI15, ElementCaseUI16];

    public static int GetElementCaseReleaseLv() => GlobalResources.instance.constData.caseReleaseLv("Element");
    public static int GetElementCaseLimitExtend() => GlobalResources.instance.constData.elementCaseExtendMax;
    /// <summary>
    /// False while there is no player, because a comparison with a null level is false.
    /// </summary>
    public static bool ElementCaseEnableCheck() => PlayerController.inst?.playerStatus.level >= GetElementCaseReleaseLv();

    /// <summary>Text with the protection from each element, and the part of it that comes from beads (soul gems).</summary>
    public static string GetTotalAddStatusString(ElementCaseGetAddStatusResponse status)
    {
        var text = new StringBuilder($"{StringTable.GetStringTable(ElementCaseUI10)} + {StringTable.GetStringTable(ElementCaseUI24)}\n");
        // All seven elements are listed, even with a rate of 0, which appears as +0%. The order is
        // that of the display, with ElementCaseUI28 last, although it has index 0 in Elements.
        foreach (var (name, rate, ofGems) in new[]
        {
            (ElementCaseUI11, status.regist_fire, status.soulgem_regist_fire),
            (ElementCaseUI12, status.regist_water, status.soulgem_regist_water),
            (ElementCaseUI13, status.regist_wind, status.soulgem_regist_wind),
            (ElementCaseUI14, status.regist_earth, status.soulgem_regist_earth),
            (ElementCaseUI15, status.regist_light, status.soulgem_regist_light),
            (ElementCaseUI16, status.regist_dark, status.soulgem_regist_dark),
            (ElementCaseUI28, status.regist_normal, status.soulgem_regist_normal),
        })
            text.Append($"{StringTable.GetStringTable(name)} {Rate(rate)} {Rate(ofGems)}\n");
        return text.Append('\n').Append(StringTable.GetStringTable(ElementCaseUI25)).ToString();
    }

    public static string GetTotalAddStatusString(HighElementCaseGetStatusResponsePacket status)
    {
        var parts = new List<string>();
        foreach (var (title, list) in new[] { (ElementCaseUI29, status.up_statusS), (ElementCaseUI10, status.resist_statusS) })
        {
            // A null list counts as empty. A list that yields no lines gets no title either.
            if (GetTotalAddStatusString(list ?? []) is { Length: > 0 } lines)
                parts.Add($"{StringTable.GetStringTable(title)}\n{lines}");
        }
        if (parts.Count == 0)
            parts.Add(StringTable.GetStringTable(Common_Empty_Message) + "\n");
        // Each part already ends with a line break, so the one added by Join leaves a blank line
        // between the parts and before the closing text.
        return $"{string.Join('\n', parts)}\n{StringTable.GetStringTable(ElementCaseUI25)}";
    }

    /// <summary>
    /// Statuses with an ID outside 0 to 6 are skipped, since they have no name in Elements.
    /// Attribute 1 with level 2 and value 0.15 gives the text of ElementCaseUI11, then ★2.00
    /// 15.00%.
    /// </summary>
    public static string GetTotalAddStatusString(HighElementCaseStatus[] statuses) => string.Concat(statuses
        .Where(status => status.attribute >= 0 && status.attribute < Elements.Length)
        .Select(status => $"{StringTable.GetStringTable(Elements[status.attribute])} ★{Write(status.level, "F2")} {Write(status.value, "#0.00%;-#0.00%;0.00%")}\n"));
}
