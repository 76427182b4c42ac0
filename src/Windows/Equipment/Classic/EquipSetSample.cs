/*
 * Fills the equipment page for the window preview with weapons from the item table, without a
 * controller or worn equipment of a player; Register hooks up Fill when the module loads.
 */
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using static GELM.IntegrateEquip.EquipPart;

/// <summary>Sample data for the window preview: worn equipment, and better items to choose from.</summary>
static class EquipSetSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<EquipSetContentView>(Fill);

    static void Fill(EquipSetContentView page)
    {
        // Unique numbers start at 1, because the screen takes only positive ones for worn items.
        // The table must contain at least one weapon, since things[0] is used below.
        var things = GlobalResources.instance.itemData.values.Where(item => item.isWeapon).Take(6).Index()
            .Select(row => ItemListController.CreateBagDataFromItemElement(row.Index + 1, row.Item)).ToArray();
        EquipPart[] parts =
        [
            RightWeapon, LeftWeapon, ArmorHead, ArmorTop, ArmorBottom, ArmorAccessory1, ArmorAccessory2, ArmorAccessory3, ArmorAccessory5, Crown1,
        ];
        foreach (var part in parts)
        {
            // Shows three states of a bar: the right weapon is worn, ArmorAccessory5 is locked and
            // shows its condition, and the others are empty.
            page.GetPartsBar(part).Show(StringTable.GetStringTable(META.ToMeta(part).nameKey), part is RightWeapon ? things[0] : default,
                part is ArmorAccessory5 ? META.LockReleaseConditionText(part) : null, PartsSetController.PlaceIcon(part));
        }
        var bar = page.GetPartsBar(RightWeapon);
        bar.ActiveBG.Object.Active = true;
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds, so no part of the time is zero.
        bar.CountDown(seconds: 3725);
        page.sortDropDown.AddOptions([SortFilterUtil.ConvertSortKindToString(SortFilterUtil.SortKind.CATEGORY)!]);
        // Set before the items are added, in the same order as in SelectParts.
        page.itemList.equipChecker = new();
        page.itemList.AddRangeItem(things);
        page.chosen.Clear();
        page.chosen.Show(things[0], page.itemList, things[0].itemElement!.jpDescription);
        page.chosen.AddButton(StringTable.GetStringTable(StringTable.TableData.EquipChangeUI5), things[0], _ => { }, isActive: true, isMain: false);
        page.chosen.AddButton(StringTable.GetStringTable(StringTable.TableData.EquipChangeUI2), things[0], _ => { }, isActive: true, isMain: true);
    }
}
