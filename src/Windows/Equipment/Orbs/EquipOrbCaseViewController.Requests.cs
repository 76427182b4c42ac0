using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Moves soul orbs into a case and out of it. Tells the player about obstacles before asking the server.
public partial class EquipOrbCaseViewController
{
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

    /// <param name="refusal">Reason why the move is impossible; null if it is possible.</param>
    /// <param name="question">Question before the move, for players who want to be asked.</param>
    /// <param name="move">Sends the request.</param>
    /// <param name="shortRefusal">Shorter reason, for players who do not want to be asked.</param>
    /// <param name="emptied">Slot that becomes free and stays chosen; -1 for none.</param>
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
