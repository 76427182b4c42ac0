using System.Collections;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

/// <summary>Lets the player choose something for a part, and shows what it would change.</summary>
public sealed class EquipSelectWindowController : TargetItemPicker<long?>
{
    EquipData data = null!;
    EquipPart part;
    List<Bag> lent = [];

    /// <summary>Calls back with the chosen item, or with none when the player goes back.</summary>
    /// <param name="resultAction">Takes it.</param>
    /// <param name="data">What the player has and wears.</param>
    /// <param name="part">Where it goes.</param>
    /// <param name="candidates">What the player has for that.</param>
    /// <param name="lent">What he could borrow, under numbers below zero. It has a list of its own.</param>
    /// <param name="navigation">The windows on which it opens.</param>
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
        // Without own things the page begins with the others.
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
        // Whatever is seen on the character can be tried on here, not only costumes.
        currentContent!.chosen.TryOn(item, META.SiteOf(part), data.CurrentEquipAvatarDisplay());
    }

    protected override void CreateCommand(Bag item)
    {
        base.CreateCommand(item);
        if (item.itemUniqueNo != data.GetUidInCurrentEquipSet(part))
            AddButton(StringTable.GetStringTable(IntegrateEquipUI1), item, chosen => Answer(chosen.itemUniqueNo), isMain: true);
    }
}
