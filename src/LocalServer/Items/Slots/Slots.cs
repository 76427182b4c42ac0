/*
 * Handles requests to open a slot of a piece of gear, set a bead into it or take one out. The
 * constructor passes them to Improvement.Run, which calls Open, SetIn or TakeOut with the gear,
 * and wraps the result code in a reply. OpenSlots counts the usable slots, while the Slots array
 * holds the contents by position, with null for an empty place. The two are separate, so a place
 * in the array may exist before its slot is open.
 */
using Equip;
using static ItemElement.NewItemSubKind;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Unlocks the slots of gear. Puts beads, which give bonuses, into the slots and takes them out.</summary>
public sealed class Slots : Feature
{
    public Slots(Server server) : base(server)
    {
        OnPlayer<WeaponSlotLockReleaseRequest>((player, request) => Improvement.Run(player, request.wepon_uid, costs: null,
            improvement => Open(improvement, request.slot_unlock_item_no), result => new WeaponSlotLockReleaseResponse { result = result }));
        OnPlayer<WeaponSlotInstallingRequest>((player, request) =>
        {
            // A bead that has gained levels differs from others of its kind, so the client sends its unique ID.
            AmountStackInfo[] named = request.institem_uid == 0 ? [] : [new(request.institem_uid, 1)];
            // A positive insitem_no means setting a bead in. Otherwise the request is about taking
            // one out.
            Improvement.Run(player, request.wepon_uid, named, improvement => request.insitem_no > 0 ? SetIn(improvement, request) : TakeOut(improvement, request),
                result => new WeaponSlotInstallingResponse { result = result });
        });
    }

    /// <summary>
    /// The number of stones grows with the gear's item level: a rate of 2 and level 30 give 60.
    /// </summary>
    int Stones(Improvement improvement) => Server.Tables.constData.slotStoneItemUnlockCostRate * improvement.Kind.itemLv;

    ServerApiResult Open(Improvement improvement, int key)
    {
        if (improvement.Item.OpenSlots >= improvement.Kind.slot_cap)
            return GAMEAPIRESULT_ITEM_SLOT_FULL;
        improvement.Item.OpenSlots++;
        return improvement.Pay(key, SLOT_UNLOCK, Server.Tables.constData.slotStoneItemNo, Stones(improvement));
    }

    ServerApiResult SetIn(Improvement improvement, WeaponSlotInstallingRequest request)
    {
        var item = improvement.Item;
        // Makes room for the slot limit of this kind, but never less than the item already holds,
        // or CopyTo would throw.
        var contents = new SlotContent?[Math.Max(improvement.Kind.slot_cap, item.Slots.Length)];
        item.Slots.CopyTo(contents, 0);
        var free = Array.IndexOf(contents, null);
        // Slots fill from the left. With contents [bead, null, null] and one open slot, free is 1,
        // which is not below 1, so the gear counts as full. A free of -1 means that no place is
        // empty.
        if (Server.Tables.constData.enableSoulOrbCase || free < 0 || free >= item.OpenSlots)
            return GAMEAPIRESULT_ITEM_SLOT_FULL;
        if (Server.Tables.itemData.Find(request.insitem_no) is not { } kind || !EquipUpgradeUtil.CheckSlotItemAttach(kind, improvement.Kind))
            return GAMEAPIRESULT_INVAILD_COSTITEM;
        if (improvement.Materials is [var (orb, _)])
        {
            // The client names the bead twice, by kind and by unique ID, and both must agree.
            if (orb.No != kind.itemNo)
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            // A growing bead takes its unique ID, level and experience along, which TakeOut needs
            // to restore it. Others are stored by kind alone.
            contents[free] = kind.isGrowSoulOrb ? new(orb.No, orb.Uid, orb.OrbLevel, orb.OrbExp) : new(orb.No);
        }
        else
        {
            // Beads that can grow must be specified by their unique ID, so that the same bead can be taken out again.
            if (kind.isGrowSoulOrb)
                return GAMEAPIRESULT_INVAILD_COSTITEM;
            if (!improvement.Use(kind.itemNo, 1))
                return GAMEAPIRESULT_TOO_LOW_COSTITEM;
            contents[free] = new(kind.itemNo);
        }
        item.Slots = contents;
        return GAMEAPIRESULT_OK;
    }

    ServerApiResult TakeOut(Improvement improvement, WeaponSlotInstallingRequest request)
    {
        var at = Array.FindIndex(improvement.Item.Slots,
            content => content is not null && content.No == request.removeitem_no && content.Uid == request.remove_slotitem_uid);
        // Taking out uses up no named materials, so a request that has some is refused.
        if (improvement.Materials.Count > 0 || at < 0 || Server.Tables.itemData.Find(request.removeitem_no) is not { } kind)
            return GAMEAPIRESULT_INVAILD_PARAMETER;
        var content = improvement.Item.Slots[at]!;
        improvement.Item.Slots[at] = null;
        // A bead without a unique ID is handed back as a new item of its kind. One with an ID gets
        // back the same ID, level and experience.
        if (content.Uid == 0)
            improvement.Gains.Add((kind, 1));
        else
            improvement.Returned.Add(new() { Uid = content.Uid, No = content.No, OrbLevel = content.OrbLevel, OrbExp = content.OrbExp });
        return Server.Tables.constData.enableSoulOrbCase && request.remove_slotitem_no == Server.Tables.constData.slotStoneItemNo
            ? GAMEAPIRESULT_OK
            : improvement.Pay(request.remove_slotitem_no, SLOT_DETACH, Server.Tables.constData.slotStoneItemNo, Stones(improvement));
    }
}
