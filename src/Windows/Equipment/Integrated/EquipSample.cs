/*
 * Fills the equipment page and the orb case page with made-up content for the preview. Register
 * only stores the two Fill methods, and the type argument picks the overload. Each Fill takes its
 * items from the game's item data, so neither needs EquipData or a server request.
 */
using System.Runtime.CompilerServices;

namespace GELM.IntegrateEquip;

/// <summary>Sample data for the window preview: the equipment of an experienced player.</summary>
static class EquipSample
{
    /// <summary>
    /// Runs when the module is loaded, so it must not read item data itself; that waits until a
    /// sample is filled.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<EquipContentView>(Fill);
        WindowPreview.AddSample<EquipOrbCaseView>(Fill);
    }

    static void Fill(EquipOrbCaseView page)
    {
        if (!page.Object.ActiveInHierarchy)
            return;
        page.LeftList.equipChecker = new();
        page.RightList.equipChecker = new();
        // The IDs count up from 1, and the sort numbers count down from -1.
        InventoryListResponsePacket.Bag[] orbs =
        [
            .. GlobalResources.instance.itemData.values.Where(item => item.isSulOrbCase)
                .Select((item, i) => ItemListController.CreateBagDataFromItemElement(i + 1, item) with { dummySortId = -i - 1 }),
        ];
        // Removes the callback for loading cells, because it needs case data, which the sample does not have.
        page.RightList.onLoadCell = null;
        // The orb has sort number -1 and the blanks -2 and -3, so descending order puts the orb
        // first. The item data must contain at least one orb.
        page.RightList.AddRangeItem([orbs[0], .. new[] { -2, -3 }.Select(place => META.CreateFakeBlankItem(place) with { dummySortId = place })],
            SortFilterUtil.SortKind.CustomSortDesc);
        page.LeftList.AddRangeItem(orbs[1..]);
    }

    static void Fill(EquipContentView page)
    {
        foreach (var group in META.showEquipGroups)
        {
            if (group == EquipGroup.Blank)
                page.AddCategoryBlank();
            else
                page.AddCategoryCell(group).isSelected = group == EquipGroup.Armor;
        }
        var items = GlobalResources.instance.itemData.values;
        // Matched by index to the slots of the armour group: a weapon with several sockets, an
        // empty slot, a head item and a top. Slots beyond these four get null from
        // ElementAtOrDefault and also appear empty.
        ItemElement?[] worn = [items.First(item => item is { isWeapon: true, slot_cap: > 1 }), null, items.First(item => item.isHead), items.First(item => item.isTop)];
        foreach (var (i, meta) in META.FindByEquipGroup(EquipGroup.Armor).Index())
        {
            var cell = page.equipItemCells[(int)meta.cellPosition];
            var thing = worn.ElementAtOrDefault(i);
            cell.title.Value = StringTable.GetStringTable(meta.nameKey);
            cell.isSelected = i == 0;
            cell.slotState = thing is null ? EquipSlotState.ReleaseUnUsing : EquipSlotState.ReleaseUsing;
            if (thing is not null)
                cell.UpdateContent(ItemListController.CreateBagDataFromItemElement(i + 1, thing), null);
        }
    }
}
