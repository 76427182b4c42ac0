/*
 * Runs the page on which orbs move between the bag and a case. UpdateContent must come first: it
 * sets the data and the case that the other methods read, loads the current set, the count of
 * price items and the equip checker, and then fills the page. Selecting a row leads to Choose,
 * which shows the orb with a button that starts PutIn or TakeOut. After the request of such a
 * move, ShowLists rebuilds both lists from the data.
 */
using System.Collections;
using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>Lets the player put soul orbs into one of the two cases for them, and take them out for a price.</summary>
public sealed partial class EquipOrbCaseViewController : Component
{
    static readonly SortKind[] leftSortTypes =
    [
        SortKind.CATEGORY, SortKind.ALPHABET_ASC, SortKind.MinAtk, SortKind.MaxAtk, SortKind.MinMatk, SortKind.MaxMatk, SortKind.Def, SortKind.Mdef,
        SortKind.Str, SortKind.Vit, SortKind.Int, SortKind.Men, SortKind.Dex, SortKind.HP, SortKind.SP,
    ];

    readonly TaskBlockGroup taskBlockGroup = new();
    [Bound] EquipOrbCaseView _contentView = null!;
    EquipData data = null!;
    bool isExtra;
    TaskHandle? rankTask;

    static ConstData Constants => GlobalResources.instance.constData;

    static string Price => (Constants.soulOrbCaseUnmarkCostItemElement?.fullName ?? "").KeyCountText(Constants.soulOrbCaseUnmarkCostCount);

    /// <summary>
    /// The index in this list is the slot counted from 0, and a value above 0 is the unique number
    /// of the orb in it.
    /// </summary>
    List<long> Slots => isExtra ? data.soulOrbExCaseAffectList : data.soulOrbCaseAffectList;
    /// <summary>
    /// Serves two checks: slots from this index on are beyond the case, and PutIn compares it with
    /// the used capacity plus the size of the new orb.
    /// </summary>
    int Capacity => isExtra ? data.soulOrbExCaseCapacity : data.soulOrbCaseCapacity;
    int UsedCapacity => isExtra ? data.usedSoulOrbExCaseCapacity : data.usedSoulOrbCaseCapacity;

    /// <summary>Shows the usual case for soul orbs or the extra one.</summary>
    public IEnumerator UpdateContent(EquipData equipData, bool isExtraCase)
    {
        data = equipData;
        isExtra = isExtraCase;
        yield return CommonUtilBase.WhileConnecting(Load());
        // Without a current set the lists are not filled, while the rank is still requested.
        if (data.currentEquipSet is not null)
            ShowLists();
        ShowRank();

        IEnumerator Load()
        {
            yield return data.CurrentEquipSet();
            yield return data.SoulOrbCaseCostItemCount();
            yield return data.EquipChecker();
        }
    }

    void ShowRank()
    {
        // Stopping the earlier task keeps its late answer from overwriting the newer text.
        rankTask?.Stop();
        rankTask = StartTask(META.RankText(text => _contentView.rankText.Value = text, data, EquipGroup.SoulOrb, isForce: true));
    }

    protected override void OnCreate()
    {
        var view = _contentView;
        view.LeftSortDropDown.ClearOptions();
        view.LeftSortDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings(leftSortTypes)!);
        // Added after the options, so that filling the dropdown cannot call ShowLists while data
        // may still be null.
        view.LeftSortDropDown.OnValueChanged.Add(_ => ShowLists());
        view.confirmCostToggleLabel.Value = StringTable.GetStringTable(IntegrateEquipUI22);
        view.totalEffectButton.OnClick.Add(() => StartTask(StatusCaseController.ShowTotal(
            tell => CommonApi.CrystalCaseGetAddStatusStart(reply => tell(CrystalCaseUtil.GetSoulGemTotalAddStatusString(reply))))));
        view.LeftList.onSelectItem.Add(item => Choose(item, view.LeftList, view.RightList));
        view.RightList.onSelectItem.Add(item => Choose(item, view.RightList, view.LeftList));
        view.RightList.onLoadCell = (cell, item) =>
        {
            // Orbs beyond the case's capacity have no effect and are shown in grey.
            if (Slots.IndexOf(item.itemUniqueNo) >= Capacity)
                cell.name = $"<color=grey>{cell.name}</color>";
        };
        foreach (var list in (ItemList[])[view.LeftList, view.RightList])
            list.noneText?.Value = StringTable.GetStringTable(ItemSelectUI3);
    }

    void ShowLists()
    {
        var view = _contentView;
        view.LeftList.equipChecker = data.equipChecker;
        view.RightList.equipChecker = data.equipChecker;
        // Must come before the lists are filled: filling selects a row, which shows an orb through
        // Choose, and clearing later would wipe it.
        view.chosen.Clear();
        // Each list chooses its first row when it is filled. The bag's list is filled last, so that its row stays chosen.
        view.RightList.AddRangeItem(Places(), SortKind.CustomSortDesc);
        view.LeftList.AddRangeItem(data.EquipCandidateInfoList(data.inventoryInfoList ?? [], EquipGroup.SoulOrb) ?? [], leftSortTypes[view.LeftSortDropDown.Value]);
        view.RightFrameCountText.Value = NeedText.Mark($"{UsedCapacity}/{Capacity}", UsedCapacity <= Capacity);
        view.costText.Value = $"{StringTable.GetStringTable(IntegrateEquipUI23)}: {Price}";
        view.costItemHasAmountText.Value = $"{StringTable.GetStringTable(IntegrateEquipUI26)}: {data.soulOrbCaseCostItemCount}";
    }

    /// <summary>All slots that the case has, and those beyond its capacity that still hold an orb.</summary>
    IEnumerable<Bag> Places()
    {
        var slots = Slots;
        for (var slot = 0; slot < slots.Count; slot++)
        {
            // A slot with an orb is listed only if the inventory data still has that orb, an empty
            // one only below the capacity. With capacity 5 and 7 slots, an empty slot 5 is left
            // out, while an orb in slot 6 is listed with the id -7. The ids fall as the slots
            // rise, so descending order starts with slot 0.
            if (slots[slot] > 0 ? data.GetInventoryInfoByUid(slots[slot]) is { itemUniqueNo: > 0 } : slot < Capacity)
                yield return (slots[slot] > 0 ? data.GetInventoryInfoByUid(slots[slot]) : META.CreateFakeBlankItem(-slot - 1)) with { dummySortId = -slot - 1 };
        }
    }

    void Choose(Bag? chosen, ItemList list, ItemList other)
    {
        if (chosen is not { } item)
            return;
        // Comes before the check for blank rows, so choosing an empty slot also resets the other
        // list and leaves no orb shown.
        other.ResetSelectingCell(true, true);
        var view = _contentView.chosen;
        view.Clear();
        if (item.itemUniqueNo <= 0)
            return;
        view.Show(item, list, (callback, orb) => ItemDescription.SetDescription(callback, orb, data.equipListResponse, ItemDescription.SpecialFlag.None));
        var isIn = list == _contentView.RightList;
        view.AddButton(StringTable.GetStringTable(isIn ? IntegrateEquipUI21 : IntegrateEquipUI20), item,
            orb => StartTask(isIn ? TakeOut(orb) : PutIn(orb)), isActive: true, isMain: true);
    }
}
