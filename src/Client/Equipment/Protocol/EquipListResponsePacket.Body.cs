/*
 * Defines the order in which equipped items, costume and cases pass through the codec. Body
 * handles the basic slots unconditionally, asks More before each later group, and finally lets
 * Cases continue with the same codec. A skipped group leaves its fields as they were, initially 0,
 * false or empty. Nothing in the message names a slot, so the order of the calls and the numbers
 * in the slot enums must stay as they are.
 */
using static EquipListResponsePacket.AvatarParts;

// Equipment slots that were added to the game later follow in groups at the end of the message.
public partial class EquipListResponsePacket
{
    public override void Body(Codec c)
    {
        Worn(c, EquipParts.Right, EquipParts.Accessory2);
        Costume(c, Top, Right);
        Worn(c, EquipParts.MOUNT, EquipParts.MOUNT);
        Costume(c, Left, Accessory2);
        c.I32(ref equipAccessoryCapacity);
        c.I32(ref avatarAccessoryCapacity);
        Worn(c, EquipParts.Accessory3, EquipParts.Accessory4);
        Costume(c, Accessory3, Accessory4);
        // Four pairs fill flags 0 to 3 and items 10 to 13. This works because both enums list
        // AccessoryEx or Accessory5 and the three job rings in the same order.
        Opened(c, is_available_equip_accessory, (int)AccessoryExtendParts.Accessory5, inEquipItemList, (int)EquipParts.AccessoryEx, 4);
        // The flags start at 0 although the items start at 9, so flag 0 belongs to the costume's
        // Accessory5, not to Top.
        Opened(c, is_available_avatar_accessory, 0, avatarItemList, (int)AvatarParts.Accessory5, 4);
        if (c.More())
            Opened(c, is_available_equip_exclusive_accessory, 0, inEquipItemList, (int)EquipParts.Pierce1, 7);
        if (c.More())
            Opened(c, is_available_equip_exclusive_accessory, 7, inEquipItemList, (int)EquipParts.Crown1, 2);
        if (c.More())
            Opened(c, is_available_equip_accessory, (int)AccessoryExtendParts.JobRing4, inEquipItemList, (int)EquipParts.JobRing4, 2);
        if (c.More())
            Worn(c, EquipParts.Jewel, EquipParts.Jewel);
        Cases(c);
    }

    void Cases(Codec c)
    {
        if (c.More())
        {
            Uids(c, ref crystalCaseAffectList);
            Uids(c, ref elementCaseAffectList);
            Uids(c, ref resistCaseAffectList);
        }
        if (c.More())
        {
            c.I32(ref crystalCaseCapacity);
            c.I32(ref elementCaseCapacity);
            c.I32(ref resistCaseCapacity);
        }
        if (c.More())
        {
            Uids(c, ref petCaseAffectList);
            c.I32(ref petCaseCapacity);
        }
        if (c.More())
            c.I64(ref takingPetUid);
        if (c.More())
            Worn(c, EquipParts.ElementAccessory, EquipParts.ElementAccessory);
        // Flags 6 to 12 belong to items 27 to 33, which is why both starting points are passed
        // separately.
        if (c.More())
            Opened(c, is_available_equip_accessory, (int)AccessoryExtendParts.Accessory6, inEquipItemList, (int)EquipParts.Accessory6, 7);
        if (c.More())
        {
            Uids(c, ref arousalCaseAffectList);
            Uids(c, ref limitOverCaseAffectList);
            Uids(c, ref refineCaseAffectList);
            c.I32(ref arousalCaseCapacity);
            c.I32(ref limitOverCaseCapacity);
            c.I32(ref refineCaseCapacity);
        }
        if (c.More())
        {
            Uids(c, ref soulOrbCaseAffectList);
            c.I32(ref soulOrbCaseCapacity);
        }
        if (!c.More())
            return;
        Uids(c, ref extraSoulOrbCaseAffectList);
        c.I32(ref extraSoulOrbCaseCapacity);
        c.I32(ref extraSoulOrbCaseAffectCount);
    }

    /// <summary>
    /// The last slot is included, hence the + 1: MOUNT to MOUNT is one item. The span refers to the
    /// array itself, so values that are read land directly in it.
    /// </summary>
    void Worn(Codec c, EquipParts first, EquipParts last) =>
        c.Each(inEquipItemList.AsSpan((int)first, last - first + 1), (c, ref uid) => c.I64(ref uid));

    void Costume(Codec c, AvatarParts first, AvatarParts last) =>
        c.Each(avatarItemList.AsSpan((int)first, last - first + 1), (c, ref uid) => c.I64(ref uid));

    static void Opened(Codec c, bool[] open, int firstOpen, long[] items, int firstItem, int count)
    {
        // Flag and item alternate for each slot; the flags do not come as a block of their own.
        for (var i = 0; i < count; i++)
        {
            c.Bool(ref open[firstOpen + i]);
            c.I64(ref items[firstItem + i]);
        }
    }

    static void Uids(Codec c, ref List<long>? uids) => c.List32(ref uids, (c, ref uid) => c.I64(ref uid));
}
