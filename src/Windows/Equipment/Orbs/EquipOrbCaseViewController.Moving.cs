/*
 * Moves one orb into or out of the case being shown. PutIn and TakeOut work out a possible
 * refusal, a question and a request, and hand all three to Move, which goes through them in that
 * order and refills the lists after the request. A shared task block keeps a second move from
 * starting while one is under way.
 */
using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// What stands against it is said before anything is asked of the server.
public partial class EquipOrbCaseViewController
{
    const string taskBlockKey = "EquipOrbCaseView::taskBlockKey";

    IEnumerator PutIn(Bag orb)
    {
        var (limit, place) = (Constants.soulOrbCaseSameItemLimit, isExtra ? data.emptySoulOrbExCaseIndex : data.emptySoulOrbCaseIndex);
        // The count is taken before the move: with a limit of 3, an orb passes while 2 equal ones
        // are in and is refused at 3. A negative place means that no slot is free.
        var refusal = UsedCapacity + (orb.itemElement?.caseCapacitySize ?? 0) > Capacity || place < 0 ? StringTable.GetStringTable(IntegrateEquipError7)
            : data.CalcSoulOrbCaseSameCount(orb.itemNo) >= limit ? StringTable.GetStringTable(IntegrateEquipError6, limit)
            : null;
        return Move(refusal, StringTable.GetStringTable(IntegrateEquipUI25, orb.fullName),
            dst => isExtra ? data.PutOnSoulOrbCaseEx(dst, orb.itemUniqueNo, place) : data.PutOnSoulOrbCase(dst, orb.itemUniqueNo, place));
    }

    /// <summary>
    /// The slot index is looked up inside the lambda, thus only once the move is meant.
    /// </summary>
    IEnumerator TakeOut(Bag orb) => Move(
        data.soulOrbCaseCostItemCount < Constants.soulOrbCaseUnmarkCostCount ? StringTable.GetStringTable(IntegrateEquipError4, Price) : null,
        StringTable.GetStringTable(IntegrateEquipUI24, orb.fullName, Price),
        dst => isExtra
            ? data.TakeOffSoulOrbCaseEx(dst, data.GetSoulOrbExCaseIndex(orb.itemUniqueNo))
            : data.TakeOffSoulOrbCase(dst, data.GetSoulOrbCaseIndex(orb.itemUniqueNo)));

    IEnumerator Move(string? refusal, string question, Func<Action<ServerApiResult>, IEnumerator> move)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var block = taskBlockGroup.Block(taskBlockKey);
        if (refusal is not null)
        {
            yield return OkDialog.Create(null, "", refusal);
            yield break;
        }
        // Starting from failure makes a request that never answers count as failed. With the
        // toggle off, the move is meant without asking.
        var (isMeant, result) = (!_contentView.confirmCostToggle.IsOn, GAMEAPIRESULT_FAIL);
        if (!isMeant)
            yield return YesNoDialog.Create(yes => isMeant = yes, question, BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(move(answer => result = answer));
        if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Create(null, "", StringTable.SystemUI1);
        ShowLists();
    }
}
