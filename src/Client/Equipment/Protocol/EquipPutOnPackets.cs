public sealed partial class EquipPutOnRequestPacket(long uniqueNo, EquipPutOnRequestPacket.EquipPoint equipPoint, int setNo) : RequestPacket
{
    public long outUniqueNo = uniqueNo;
    public EquipPoint outEquipPoint = equipPoint;
    public bool outSkipChangeNotify;
    public bool is_rental_avatar;
    public int rental_item_no;

    /// <summary>Index of the equipment set, starting at 0.</summary>
    public int setNo = setNo;

    /// <summary>
    /// The fields must keep this order, because the message contains only their values. The set
    /// number comes last, although the constructor takes it right after the slot.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I64(ref outUniqueNo);
        c.I32(ref outEquipPoint);
        c.Bool(ref outSkipChangeNotify);
        c.Bool(ref is_rental_avatar);
        c.I32(ref rental_item_no);
        c.I32(ref setNo);
    }

    /// <summary>
    /// Sent as a number that follows from the position in this list, so new slots belong at the
    /// end. The numbers differ from EquipParts: RightWeapon is 3 here, but Right is 0 there, so a
    /// cast between them would pick the wrong slot.
    /// </summary>
    public enum EquipPoint
    {
        Auto,
        Accessory1, Accessory2,
        RightWeapon, LeftWeapon,
        Accessory3, Accessory4, AccessoryEx,
        JobRing1, JobRing2, JobRing3,
        Pierce1, Pierce2,
        Necklace1,
        Bracelet1, Bracelet2,
        Anklet1, Anklet2,
        Crown1, Belt1,
        JobRing4, JobRing5,
        Mount, Jewel, ElementAccessory,
        Accessory6, Accessory7, Accessory8, Accessory9, Accessory10, Accessory11, Accessory12,
    }
}

public sealed class EquipPutOnResponsePacket : ResponsePacket
{
    public PacketResult inResult;

    /// <summary>Unique ID of the item that is now in the equipment slot.</summary>
    public long inUniqueNo;

    /// <summary>
    /// The ID follows the one-byte result whatever that result is.
    /// </summary>
    public override void Body(Codec c)
    {
        c.U8(ref inResult);
        c.I64(ref inUniqueNo);
    }
}
