using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

/// <summary>Lets the player choose an item for an equipment slot, and shows how the character's stats would change.</summary>
public sealed class EquipSelectWindowController : TargetItemPicker<long?>
{
    EquipData data = null!;
    EquipPart part;
    List<Bag> lent = [];

    /// <summary>Opens the window. Calls back with the chosen item, or with null if the player goes back.</summary>
    /// <param name="resultAction">Receives the ID of the item.</param>
    /// <param name="data">The player's items, and those that are worn.</param>
    /// <param name="part">Slot for the item.</param>
    /// <param name="candidates">The player's items that fit into the slot.</param>
    /// <param name="lent">Costumes that the player can borrow, with negative IDs. They have a list of their own.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static EquipSelectWindowController Create(Action<long?> resultAction, EquipData data, EquipPart part, Bag[] candidates, List<Bag> lent,
        FrameWindowNavigation navigation)
    {
        var window = Create<EquipSelectWindowController>(resultAction, candidates, StringTable.GetStringTable(IntegrateEquipSelectTitle), navigation);
        window.data = data;
        window.part = part;
        window.lent = lent;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(data.EquipChecker());
        yield return equipChecker.Initialize(data.equipListResponse, data.equipChecker?.equipSetData);
        yield return base.StartWindow();
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        var page = currentContent!;
        page.FilterDownMenu.Object.Active = false;
        page.DisplayOptionButton.Object.Active = false;
        if (lent.Count == 0)
            yield break;
        extrtaDropDown.Object.Active = true;
        extrtaDropDown.ClearOptions();
        extrtaDropDown.AddOptions([StringTable.GetStringTable(AvatarChangeUI26), StringTable.GetStringTable(AvatarChangeUI27)]);
        extrtaDropDown.OnValueChanged.Add(List);
        // If the player has no fitting items, the list of borrowed costumes is shown first.
        if (items.Length == 0)
        {
            extrtaDropDown.SetSilently(1);
            List(1);
        }
    }

    void List(int index)
    {
        itemList.ClearAllItem();
        itemList.AddRangeItem(index == 0 ? items : [.. lent], sortKind);
        SortAndFiltering(sortKind);
    }

    protected override IEnumerator FetchDescription(Action<ItemDescription.ItemDescInfo> callback, Bag item)
    {
        var worn = data.GetItemInfoInCurrentEquipSet(part);
        return ItemDescription.SetDescription(callback, item, equipChecker.EquipList, worn.itemUniqueNo, worn.itemNo, ItemDescription.SpecialFlag.None);
    }

    protected override void SetDescription(Bag item)
    {
        base.SetDescription(item);
        // Lets the player try on anything that is visible on the character, not only costumes.
        currentContent!.chosen.TryOn(item, META.SiteOf(part), data.CurrentEquipAvatarDisplay());
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (item.itemUniqueNo != data.GetUidInCurrentEquipSet(part))
            AddButton(StringTable.GetStringTable(IntegrateEquipUI1), item, chosen => Answer(chosen.itemUniqueNo), isMain: true);
    }
}
