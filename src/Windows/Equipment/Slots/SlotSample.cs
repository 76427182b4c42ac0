/*
 * Fills an item list page in the preview without a server, with made-up bag entries for the
 * entries of the item table that can go into a slot. It hides parts of the page, fills the list,
 * then selects one entry and shows its details.
 */
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static StringTable.TableData;

/// <summary>Sample data for the window preview: beads that fit into the slots of a blade.</summary>
static class SlotSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<ItemListContentView>(page =>
    {
        // EquipInheritContentView also arrives here as an ItemListContentView, but must not
        // receive this list of beads.
        if (page is not GELM.EquipInheritContentView)
            Fill(page);
    });

    static void Fill(ItemListContentView page)
    {
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        page.ExtraDropDown.Object.Active = false;
        page.OptionView.Active = false;
        page.FilterDownMenu.AddOptions(ItemListController.FilteringTypesToStrings([ItemListController.FilteringType.ASTERISK]));
        page.SortDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings([SortFilterUtil.SortKind.CATEGORY])!);
        var list = page.itemList;
        list.equipChecker = new();
        // Numbers start at 1 so that each entry has its own itemUniqueNo. Stackable beads get a
        // count of 2, others 1, and the growth data is for level 3 with 50 experience.
        list.AddRangeItem(GlobalResources.instance.itemData.values.Where(item => item.isSlotAttachItem)
            .Select((item, at) => new Bag
            {
                itemNo = item.itemNo, itemUniqueNo = at + 1, itemCount = item.maxStack > 1 ? 2 : 1,
                growSoulOrbData = Equip.GrowSoulOrbUtil.GetEffectInfo(item, 3, 50),
            }));
        var chosen = list.GetItem(1);
        list.SelectItem(chosen, true);
        page.chosen.AddButton(StringTable.GetStringTable(ItemDetailUI39), chosen, _ => { }, isActive: true, isMain: true);
        page.chosen.Show(chosen, list, (callback, item) => ItemDescription.SetDescriptionImpl(callback, item, null, null));
    }
}
