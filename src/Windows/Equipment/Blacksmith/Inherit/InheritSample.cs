/*
 * Fills the inheritance page with made-up data for the window preview, without a server or the
 * controller of the window. It hides parts of the page, lists every echo from the item data with
 * the same gains, and shows a blade before and after taking them over. One echo is then selected
 * and described, as if the player had chosen it.
 */
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static InventoryListResponsePacket.RandomStatusType;
using static Sample;

/// <summary>Sample data for the window preview: echoes that a blade can take over.</summary>
static class InheritSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<EquipInheritContentView>(Fill);

    static void Fill(EquipInheritContentView page)
    {
        page.weightRoot.Active = false;
        page.frameRoot.Active = false;
        page.Command.Active = false;
        page.OptionView.Active = false;
        page.FilterDownMenu.Object.Active = false;
        page.DisplayOptionButton.Object.Active = false;
        page.SortDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings([SortFilterUtil.SortKind.Rank_Desc])!);
        page.ExtraDropDown.Object.Active = true;
        page.ExtraDropDown.AddOptions(BlacksmithUtil.InventoryTypesToStrings([InventoryType.BAG]));
        AdditionalStatus_New[] gains = [new() { status_type = STATUS_TYPE_STR, status_value = 5 }, new() { status_type = STATUS_TYPE_INT, status_value = 5 },
            new() { status_type = STATUS_TYPE_HP, status_value = 60 }];
        page.itemList.onLoadCell = EquipInheritWindowController.ShowGains;
        page.itemList.equipChecker = new();
        // Unique numbers start at 1 and follow the order of the item data; the selection below
        // depends on this.
        page.itemList.AddRangeItem(GlobalResources.instance.itemData.values.Where(item => item.isMateriaFlg)
            .Select((item, at) => new Bag { itemNo = item.itemNo, itemUniqueNo = at + 1, itemCount = 1, additional_status_array = gains }));
        var blade = Owned(LeafBlade) with { upgrade_count = 3 };
        // Must follow the change of upgrade_count, so that the values shown in both cells belong
        // to upgrade level 3.
        CommonUtil.UpdateEquipParam(ref blade);
        page.beforeItemCell.SetInfo(new(blade, null, 0, false));
        page.afterItemCell.SetInfo(new(blade with { additional_status_array = gains }, null, 0, false));
        // Looks up unique number 4, the fourth echo in the item data, so the data must contain at
        // least four.
        var chosen = page.itemList.GetItem(4);
        page.itemList.SelectItem(chosen, true);
        page.chosen.SetPermitPreview(false);
        page.chosen.Show(chosen, page.itemList, (callback, item) => ItemDescription.SetDescriptionImpl(callback, item, null, null));
    }
}
