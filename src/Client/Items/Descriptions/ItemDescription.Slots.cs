/*
 * Lists the beads in an item's slots, each with a numbered name line and, if there is one, a line
 * with its bonuses. The arrays of item numbers and unique IDs are matched by index.
 */
using Equip;
using static StringTable.TableData;
using OrbGrowth = InventoryListResponsePacket.GrowSoulOrbData;

public static partial class ItemDescription
{
    /// <summary>Text with the beads (soul gems) in an item's slots and their bonuses. Empty slots are left out.</summary>
    public static string SetSlotDataDesc(int[]? slotItemNos, long[]? slotUids, Dictionary<long, OrbGrowth>? growInfos)
    {
        if (slotItemNos is null || slotUids is null)
            return "";
        var lines = new List<string>();
        // Counts the beads found, not the slots: beads in the first and third slot are numbered 1
        // and 2.
        var number = 0;
        for (var i = 0; i < slotItemNos.Length; i++)
        {
            if (GlobalResources.instance.itemData.Find(slotItemNos[i]) is not { } item)
                continue;
            lines.Add($"{Text(ItemDetailUI51)}{++number}:{item.jpName}");
            var gives = GlobalResources.instance.slotBuffData.GetBuffText(item.generalValue1);
            // Growth bonuses replace the standard text instead of adding to it. The standard text
            // stays if the unique ID or growth data is missing, or if no growth entry gives any
            // text.
            if (i < slotUids.Length && growInfos?.GetValueOrDefault(slotUids[i]) is { isGrowSoulOrb: true } growth
                && string.Join(',', GrowthTexts(growth)) is { Length: > 0 } grown)
                gives = grown;
            if (gives.Length > 0)
                lines.Add(gives);
        }
        return string.Join('\n', lines).TrimEnd();
    }

    static IEnumerable<string> GrowthTexts(OrbGrowth orb) =>
        (orb.growInfoS ?? []).Select(info => GrowSoulOrbUtil.GetBuffText(info.growType, info.optionValuesS, info.growValue)).Where(text => text.Length > 0);
}
