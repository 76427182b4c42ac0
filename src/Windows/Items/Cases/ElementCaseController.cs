/*
 * Supplies the texts, unlock state, filters and server calls with which EquipmentCaseController
 * runs the window for elements. The base class fills the right list through ListUp and moves items
 * through PutIn and TakeOut. Because isAskedAtTheEnd keeps its default of false, players are
 * warned on putting in that an item cannot return to the common case.
 */
using System.Collections;
using static ItemElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The case for items that protect from elements or add them to attacks.</summary>
public sealed class ElementCaseController : EquipmentCaseController
{
    protected override Words words { get; } = new(ElementCaseUI1, ElementCaseUI27, ElementCaseUI8, ElementCaseUI9, ElementCaseUI6, ElementCaseUI26);
    protected override (bool, int) release => (ElementCaseUtil.ElementCaseEnableCheck(), ElementCaseUtil.GetElementCaseReleaseLv());
    protected override byte talk => 2;
    protected override string openMessageKey => "ElementCaseOpen";
    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.ElementCase;
    protected override (bool, bool) isOpen => (GlobalResources.instance.constData.enableElementCaseIn, GlobalResources.instance.constData.enableElementCaseOut);

    public static ElementCaseController CreateNpc(int npcNo, FrameWindowNavigation? navigation) => Create<ElementCaseController>(npcNo, navigation);

    protected override (string name, List<NewItemKind> kinds)[] GetFilteringData() => equipmentKinds;

    /// <summary>
    /// The base class gives both lists these same groups, so a change here affects the common case
    /// side too.
    /// </summary>
    protected override void CreateDetailFilteringButtons() =>
        AddFilters(ItemDispCheck.WeaponGroup, ItemDispCheck.AstraWeaponGroup, ItemDispCheck.ArmorGroup, ItemDispCheck.AstraArmorGroup);

    protected override TaskHandle ListUp(Action<Bag[], int> dst) => CommonApi.ListupElementCaseStart(dst);

    protected override IEnumerator PutIn(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.ElementCaseInStart(dst, item.itemUniqueNo, 1, -1);
    }

    protected override IEnumerator TakeOut(Action<ServerApiResult> dst, Bag item)
    {
        // This request takes the destination as a number, hence the cast.
        yield return CommonApi.ElementCaseOutStart(dst, item.itemUniqueNo, 1, (int)InventoryType.COMMON_CASE);
    }

    /// <summary>
    /// The dialog opens before the reply comes; tell then sets its text, or does nothing if the
    /// player has already closed it.
    /// </summary>
    protected override IEnumerator ShowTotal() =>
        ShowTotal(tell => CommonApi.HiElementCaseGetAddStatusStart(reply => tell(ElementCaseUtil.GetTotalAddStatusString(reply))));
}
