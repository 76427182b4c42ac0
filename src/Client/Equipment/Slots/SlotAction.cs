using System.Collections;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Inserts beads (soul gems), takes them out, or unlocks slots, one after the other. Asks the player once for all of them, and tells the
/// player if the bag is full. The callbacks receive the items for which it worked, or null if the player cancelled.
/// </summary>
public static class SlotAction
{
    /// <param name="result">Receives the beads that were inserted.</param>
    /// <param name="equipment">Equipment with the slots.</param>
    /// <param name="orbs">Beads to insert, each as a separate entry.</param>
    public static IEnumerator SlotItemAttachTask(Action<List<Bag>?> result, Bag equipment, List<Bag> orbs) =>
        Repeat(result, ItemBagMenuUI31, orbs, (answer, orb, _) => CommonApi.WeaponSlotInstalling(answer, equipment.itemUniqueNo, orb.itemNo, OwnNumber(orb)));

    /// <param name="result">Receives the beads that were taken out.</param>
    /// <param name="equipment">Equipment with the slots.</param>
    /// <param name="orbs">Beads to take out, as returned by <see cref="GetSlottedSoulOrbs"/>.</param>
    /// <param name="tools">Tools, each as a separate entry, and at least as many as beads. One is used up for each bead.</param>
    public static IEnumerator DetachTask(Action<List<Bag>?> result, Bag equipment, List<Bag> orbs, List<Bag> tools) =>
        Repeat(result, ItemBagMenuUI30, orbs, (answer, orb, used) => Detach(answer, equipment, orb, tools[used].itemNo));

    /// <param name="result">Receives the tools that were used up.</param>
    /// <param name="equipment">Equipment whose slots are unlocked.</param>
    /// <param name="keys">One tool for each slot.</param>
    public static IEnumerator UnlockTask(Action<List<Bag>?> result, Bag equipment, List<Bag> keys) =>
        Repeat(result, ItemBagMenuUI29, keys, (answer, key, _) => CommonApi.WeaponSlotLockRelease(answer, equipment.itemUniqueNo, key.itemNo));

    public static TaskHandle Detach(Action<ServerApiResult> answer, Bag equipment, Bag orb, int toolNo) =>
        CommonApi.WeaponSlotUninstalling(answer, equipment.itemUniqueNo, orb.itemNo, toolNo, OwnNumber(orb));

    /// <summary>
    /// Calls back with the beads (soul gems) in an item's slots, in the form of bag items. Beads without a unique ID get a negative one.
    /// </summary>
    public static IEnumerator GetSlottedSoulOrbs(Action<List<Bag>> result, Bag target)
    {
        var orbs = new List<Bag>();
        if (target.itemElement is { isWeapon: true })
            yield return CommonUtil.GetWeaponUniqueInfo(target.itemUniqueNo, (_, info) => AddFrom(info));
        else if (target.itemElement is { isArmor: true })
            yield return CommonUtil.GetClothUniqueInfo(target.itemUniqueNo, (_, info) => AddFrom(info));
        result(orbs);

        void AddFrom(ItemInfoEquipmentResponsePacket info)
        {
            for (var i = 0; i < info.slot_item_no?.Length; i++)
            {
                var uid = info.slot_item_uid?.ElementAtOrDefault(i) ?? 0;
                if (GlobalResources.instance.itemData.IsExist(info.slot_item_no[i]))
                    orbs.Add(new()
                    {
                        itemNo = info.slot_item_no[i],
                        // The negative IDs start at -2, because -1 means "none" in lists.
                        itemUniqueNo = uid != 0 ? uid : -2 - i,
                        itemCount = 1,
                        growSoulOrbData = info.growSoulOrbDataDic.GetValueOrDefault(uid),
                    });
            }
        }
    }

    /// <summary>Tells the player that nothing was selected.</summary>
    public static OkDialog TellNothingChosen() => OkDialog.Tell(ItemBagMenuUI22, ItemBagMenuUI23);

    /// <summary>Sends the requests one after the other until the bag is full. Other failures do not stop the remaining requests.</summary>
    public static IEnumerator DoAll(Action<List<Bag>> result, List<Bag> pieces, Func<Action<ServerApiResult>, Bag, int, TaskHandle> send)
    {
        var done = new List<Bag>();
        var isFull = false;
        yield return CommonUtilBase.WhileConnecting(SendAll());
        if (isFull)
            yield return OkDialog.Tell(ItemDetailUI46, ItemDetailUI50);
        else if (done.Count == 0)
            yield return OkDialog.Tell(ItemDetailUI46, BlackListReportUI9);
        result(done);

        IEnumerator SendAll()
        {
            foreach (var piece in pieces)
            {
                var code = GAMEAPIRESULT_FAIL;
                yield return send(answer => code = answer, piece, done.Count);
                if (code == GAMEAPIRESULT_OK)
                    done.Add(piece);
                isFull = code is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER;
                if (isFull)
                    yield break;
            }
        }
    }

    static IEnumerator Repeat(Action<List<Bag>?> result, StringTable.TableData question, List<Bag> pieces, Func<Action<ServerApiResult>, Bag, int, TaskHandle> send)
    {
        var isMeant = false;
        if (pieces.Count == 0)
            yield return TellNothingChosen();
        else
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(question), BackgroundType.Tint);
        if (isMeant)
            yield return DoAll(result, pieces, send);
        else
            result(null);
    }

    static long OwnNumber(Bag orb) => orb.growSoulOrbData.isGrowSoulOrb ? orb.itemUniqueNo : 0;
}
