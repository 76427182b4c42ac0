using System.Collections;
using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>Lets the player lay soul orbs into one of the two cases for them, and take them out for a price.</summary>
public sealed class EquipOrbCaseViewController : Component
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

    List<long> Slots => isExtra ? data.soulOrbExCaseAffectList : data.soulOrbCaseAffectList;
    int Capacity => isExtra ? data.soulOrbExCaseCapacity : data.soulOrbCaseCapacity;
    int UsedCapacity => isExtra ? data.usedSoulOrbExCaseCapacity : data.usedSoulOrbCaseCapacity;

    /// <summary>Shows the usual case, or the extra one.</summary>
    public IEnumerator UpdateContent(EquipData equipData, bool isExtraCase)
    {
        data = equipData;
        isExtra = isExtraCase;
        yield return CommonUtilBase.WhileConnecting(Load());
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
        rankTask?.Stop();
        rankTask = StartTask(META.RankText(text => _contentView.rankText.Value = text, data, EquipGroup.SoulOrb, isForce: true));
    }

    protected override void OnCreate()
    {
        var view = _contentView;
        view.LeftSortDropDown.ClearOptions();
        view.LeftSortDropDown.AddOptions(SortFilterUtil.ConvertSortKindToStrings(leftSortTypes)!);
        view.LeftSortDropDown.OnValueChanged.Add(_ => ShowLists());
        view.confirmCostToggleLabel.Value = StringTable.GetStringTable(IntegrateEquipUI22);
        view.LeftList.onSelectItem.Add(item => Choose(item, view.LeftList, view.RightList));
        view.RightList.onSelectItem.Add(item => Choose(item, view.RightList, view.LeftList));
        view.RightList.onLoadCell = (cell, item) =>
        {
            // It gives nothing there.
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
        view.chosen.Clear();
        // Each list chooses its first row. The bag's list comes last, and its row stays chosen.
        view.RightList.AddRangeItem(Places(), SortKind.CustomSortDesc);
        view.LeftList.AddRangeItem(data.EquipCandidateInfoList(data.inventoryInfoList ?? [], EquipGroup.SoulOrb) ?? [], leftSortTypes[view.LeftSortDropDown.Value]);
        view.RightFrameCountText.Value = NeedText.Mark($"{UsedCapacity}/{Capacity}", UsedCapacity <= Capacity);
        view.costText.Value = $"{StringTable.GetStringTable(IntegrateEquipUI23)}: {Price}";
        view.costItemHasAmountText.Value = $"{StringTable.GetStringTable(IntegrateEquipUI26)}: {data.soulOrbCaseCostItemCount}";
    }

    /// <summary>Those that the case has, and those beyond in which something still lies.</summary>
    IEnumerable<Bag> Places()
    {
        var slots = Slots;
        for (var slot = 0; slot < slots.Count; slot++)
        {
            if (slots[slot] > 0 ? data.GetInventoryInfoByUid(slots[slot]) is { itemUniqueNo: > 0 } : slot < Capacity)
                yield return (slots[slot] > 0 ? data.GetInventoryInfoByUid(slots[slot]) : META.CreateFakeBlankItem(-slot - 1)) with { dummySortId = -slot - 1 };
        }
    }

    void Choose(Bag? chosen, ItemList list, ItemList other)
    {
        if (chosen is not { } item)
            return;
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

    // Obstacles are told before anything is asked of the server.

    const string taskBlockKey = "EquipOrbCaseView::taskBlockKey";

    IEnumerator PutIn(Bag orb)
    {
        var limit = Constants.soulOrbCaseSameItemLimit;
        var place = isExtra ? data.emptySoulOrbExCaseIndex : data.emptySoulOrbCaseIndex;
        var refusal = UsedCapacity + (orb.itemElement?.caseCapacitySize ?? 0) > Capacity || place < 0 ? StringTable.GetStringTable(IntegrateEquipError7)
            : data.CalcSoulOrbCaseSameCount(orb.itemNo) >= limit ? StringTable.GetStringTable(IntegrateEquipError6, limit)
            : null;
        return Move(refusal, StringTable.GetStringTable(IntegrateEquipUI25, orb.fullName),
            dst => isExtra ? data.PutOnSoulOrbCaseEx(dst, orb.itemUniqueNo, place) : data.PutOnSoulOrbCase(dst, orb.itemUniqueNo, place));
    }

    IEnumerator TakeOut(Bag orb) => Move(
        data.soulOrbCaseCostItemCount < Constants.soulOrbCaseUnmarkCostCount ? StringTable.GetStringTable(IntegrateEquipError4, Price) : null,
        StringTable.GetStringTable(IntegrateEquipUI24, orb.fullName, Price),
        dst => isExtra
            ? data.TakeOffSoulOrbCaseEx(dst, data.GetSoulOrbExCaseIndex(orb.itemUniqueNo))
            : data.TakeOffSoulOrbCase(dst, data.GetSoulOrbCaseIndex(orb.itemUniqueNo)),
        StringTable.GetStringTable(IntegrateEquipError5), Slots.IndexOf(orb.itemUniqueNo));

    /// <param name="refusal">What stands against it, if anything.</param>
    /// <param name="question">What the player is asked, if he wants to be.</param>
    /// <param name="move">Does it.</param>
    /// <param name="shortRefusal">What is enough for somebody who does not want to be asked.</param>
    /// <param name="emptied">The place that becomes free, and stays chosen.</param>
    IEnumerator Move(string? refusal, string question, Func<Action<ServerApiResult>, IEnumerator> move, string? shortRefusal = null, int emptied = -1)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        if (refusal is not null && shortRefusal is not null && !_contentView.confirmCostToggle.IsOn)
        {
            InformTextWindow.ShowText(shortRefusal);
            yield break;
        }
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        var isMeant = !_contentView.confirmCostToggle.IsOn;
        var result = GAMEAPIRESULT_FAIL;
        if (!isMeant)
            yield return YesNoDialog.Create(yes => isMeant = yes, question, BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(move(answer => result = answer));
        if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Create(null, "", StringTable.SystemUI1);
        ShowLists();
        ShowRank();
        if (result == GAMEAPIRESULT_OK && emptied >= 0)
            _contentView.RightList.SelectItem(-emptied - 1, true);
    }
}
