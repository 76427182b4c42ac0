/// <summary>Request to insert a bead (soul gem) into a free slot of an item, or to take one out.</summary>
public sealed class WeaponSlotInstallingRequest(long wepon_uid, int insitem_no, int removeitem_no, int remove_slotitem_no, long institem_uid, long remove_slotitem_uid)
    : RequestPacket
{
    public long wepon_uid = wepon_uid;

    /// <summary>Item ID of the bead to insert. Its unique ID is needed only if the bead has been improved.</summary>
    public int insitem_no = insitem_no;
    public long institem_uid = institem_uid;

    /// <summary>Item ID of the bead to take out, and item ID of the tool that is used up for it.</summary>
    public int removeitem_no = removeitem_no, remove_slotitem_no = remove_slotitem_no;
    public long remove_slotitem_uid = remove_slotitem_uid;

    public override void Body(Codec c)
    {
        c.I64(ref wepon_uid);
        c.I32(ref insitem_no);
        c.I32(ref removeitem_no);
        c.I32(ref remove_slotitem_no);
        c.I64(ref institem_uid);
        c.I64(ref remove_slotitem_uid);
    }
}

public sealed class WeaponSlotInstallingResponse : ResultResponsePacket;

/// <summary>Request to unlock the next slot of an item. Uses up items with the given ID.</summary>
public sealed class WeaponSlotLockReleaseRequest(long wepon_uid, int slot_unlock_item_no) : RequestPacket
{
    public long wepon_uid = wepon_uid;
    public int slot_unlock_item_no = slot_unlock_item_no;

    public override void Body(Codec c)
    {
        c.I64(ref wepon_uid);
        c.I32(ref slot_unlock_item_no);
    }
}

public sealed class WeaponSlotLockReleaseResponse : ResultResponsePacket;
