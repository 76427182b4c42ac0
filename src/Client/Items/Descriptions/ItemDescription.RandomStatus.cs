/*
 * Turns the random bonuses of an item into coloured text with one line for each bonus that has a
 * name. The overload for a Bag checks whether the item has bonuses and may show them, then passes
 * them to the overload for an array, which can add a total.
 */
using SystemExtension.GameNumber;
using static InventoryListResponsePacket;
using static StringTable.TableData;

// Random bonuses that an individual piece of equipment gets when it is created.
public static partial class ItemDescription
{
    public static string SetRandomStatusDesc(Bag bag, bool isTotal) =>
        bag.additional_status_array is { Length: > 0 } entries && bag.itemElement is { isShowRandomStatus: true } ? SetRandomStatusDesc(entries, isTotal) : "";

    public static string SetRandomStatusDesc(AdditionalStatus_New[] entries, bool isTotal)
    {
        var lines = entries.Select(CreateRandomStatusParamText).Where(line => line.Length > 0).Select(line => SetColorTag(ColorTag.yellow, line)).ToList();
        // The range test relies on the numeric order of RandomStatusType: a new member between STR
        // and DEX would join the total. Bonuses of +3 and -3 cancel out, and then there is no
        // total line.
        var sum = entries
            .Where(entry => entry.status_type is >= RandomStatusType.STATUS_TYPE_STR and <= RandomStatusType.STATUS_TYPE_DEX)
            .Sum(entry => entry.status_value);
        if (isTotal && sum != 0 && Text(StatusMainUI41) is { Length: > 0 } total)
            lines.Add(SetColorTag(ColorTag.green, total + (sum < 0 ? "-" : "+") + Math.Abs(sum).StatusText()));
        return string.Join('\n', lines);
    }

    /// <summary>Text for a random bonus. Resistances are stored in hundredths of a percent.</summary>
    public static string CreateRandomStatusParamText(AdditionalStatus_New entry)
    {
        if (Morvik.DataUtil.StatusShortName(entry.status_type) is not { Length: > 0 } name)
            return "";
        // The sign is written separately, so the number is formatted without it. A resistance of
        // -250 becomes "-" followed by the text for 2.5.
        var size = Math.Abs(entry.status_value);
        var number = entry.status_type is >= RandomStatusType.STATUS_TYPE_MVSPD_DOWN_RESIST and <= RandomStatusType.STATUS_TYPE_SPEAR_RESIST
            ? (size / 100f).StatusText()
            : size.StatusText();
        return $"{name}:{(entry.status_value > 0 ? "+" : entry.status_value < 0 ? "-" : "")}{number}";
    }
}
