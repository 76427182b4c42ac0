/*
 * Supplies what EquipmentCaseController needs to run the window for runes: texts, unlock state,
 * filters and server calls. The base class fills the right list through ListUp and the left one
 * from the common case, and uses PutIn and TakeOut to move items; both pass dst straight to the
 * request.
 */
using System.Collections;
using static ItemElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>The case for runes, which make their owner stronger.</summary>
public sealed class CrystalCaseController : EquipmentCaseController
{
    protected override Words words { get; } =
        new(CrystalCaseMenuUI1, CrystalCaseMenuUI14, CrystalCaseMenuUI16, CrystalCaseMenuUI17, CrystalCaseMenuUI9, CrystalCaseMenuUI33);
    protected override (bool, int) release => (CrystalCaseUtil.CrystalCaseEnableCheck(), CrystalCaseUtil.GetCrystalCaseReleaseLv());
    protected override byte talk => 2;
    protected override string openMessageKey => "CrystalCaseOpen";
    protected override UiWindowNameEnum helpBook => UiWindowNameEnum.CrystalCase;
    protected override SortKind[] sortKinds => statusSorts;
    protected override (bool, bool) isOpen => (GlobalResources.instance.constData.enableCrystalCaseIn, GlobalResources.instance.constData.enableCrystalCaseOut);
    /// <summary>
    /// With true here, the test in the base class's Confirm holds when isPutIn is false, so the
    /// warning about items that cannot return to the common case comes on taking out.
    /// </summary>
    protected override bool isAskedAtTheEnd => true;

    public static CrystalCaseController CreateNpc(int npcNo, FrameWindowNavigation? navigation) => Create<CrystalCaseController>(npcNo, navigation);

    protected override (string name, List<NewItemKind> kinds)[] GetFilteringData() => equipmentKinds;

    protected override void CreateDetailFilteringButtons() =>
        AddFilters(ItemDispCheck.WeaponGroup, ItemDispCheck.RuneWeaponGroup, ItemDispCheck.ArmorGroup, ItemDispCheck.RuneArmorGroup);

    protected override TaskHandle ListUp(Action<Bag[], int> dst) => CommonApi.ListupCrystalCaseStart(dst);

    protected override IEnumerator PutIn(Action<ServerApiResult> dst, Bag item)
    {
        yield return CommonApi.CrystalCaseCrystallizeStart(dst, item.itemUniqueNo, 1, 0, -1);
    }

    protected override IEnumerator TakeOut(Action<ServerApiResult> dst, Bag item)
    {
        // Names the common case as destination, which is why RefusalOf can read an overflow here
        // as a full common case.
        yield return CommonApi.CrystalCaseRestoreStart(dst, item.itemUniqueNo, 1, InventoryType.COMMON_CASE, 0);
    }

    /// <summary>
    /// One reply gives both texts, the general total and the soul gem total, with an empty line
    /// between them.
    /// </summary>
    protected override IEnumerator ShowTotal() => ShowTotal(tell => CommonApi.CrystalCaseGetAddStatusStart(reply =>
        tell($"{CrystalCaseUtil.GetTotalAddStatusString(reply)}\n\n{CrystalCaseUtil.GetSoulGemTotalAddStatusString(reply)}\n")));
}
