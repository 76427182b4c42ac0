/*
 * Transfers the item numbers of a contest entry between a message and two arrays that are indexed
 * by EquipParts and AvatarParts. Each field lists slots in message order, and Parts walks such a
 * list, handing the array elements to the codec by reference. First creates the arrays if they are
 * null, so calling it first provides what the other methods need. Later covers the groups that a
 * message may end without.
 */
using static EquipListResponsePacket;

/// <summary>
/// Reads and writes the gear and costumes of a contest entry. Messages contain the equipment slots in the order in which they were added to
/// the game.
/// </summary>
static class ContestLook
{
    /// <summary>
    /// The order of the elements is the message layout. Moving one would put numbers into the wrong
    /// slots without any error.
    /// </summary>
    static readonly EquipParts[] FirstEquip =
    [
        EquipParts.Top, EquipParts.Under, EquipParts.Head, EquipParts.Right, EquipParts.Left,
        EquipParts.Accessory1, EquipParts.Accessory2, EquipParts.Accessory3, EquipParts.Accessory4,
    ];

    static readonly AvatarParts[] FirstAvatar =
    [
        AvatarParts.Top, AvatarParts.Under, AvatarParts.Head, AvatarParts.Right, AvatarParts.Left,
        AvatarParts.Accessory1, AvatarParts.Accessory2, AvatarParts.Accessory3, AvatarParts.Accessory4,
    ];

    static readonly EquipParts[] rings = [EquipParts.AccessoryEx, EquipParts.JobRing1, EquipParts.JobRing2, EquipParts.JobRing3];
    static readonly AvatarParts[] laterAvatar = [AvatarParts.Accessory5, AvatarParts.Accessory6, AvatarParts.Accessory7, AvatarParts.Accessory8];

    static readonly EquipParts[] Jewellery =
    [
        EquipParts.Pierce1, EquipParts.Pierce2, EquipParts.Necklace1, EquipParts.Bracelet1, EquipParts.Bracelet2, EquipParts.Anklet1, EquipParts.Anklet2,
    ];

    static readonly EquipParts[] Finery = [EquipParts.Crown1, EquipParts.Belt1];
    static readonly EquipParts[] LaterRings = [EquipParts.JobRing4, EquipParts.JobRing5];

    public static void First(Codec c, ref int[]? equip, ref int[]? avatar)
    {
        // Max is the array length so that enum values can serve as indexes. In a new array, slots
        // that are not transferred stay 0.
        Parts(c, equip ??= new int[(int)EquipParts.Max], FirstEquip);
        Parts(c, avatar ??= new int[(int)AvatarParts.Max], FirstAvatar);
    }

    public static void Rings(Codec c, int[] equip) => Parts(c, equip, rings);

    public static void LaterAvatar(Codec c, int[] avatar) => Parts(c, avatar, laterAvatar);

    public static void Later(Codec c, int[] equip)
    {
        foreach (var places in (EquipParts[][])[Jewellery, Finery, LaterRings])
        {
            // A message that ends after Jewellery leaves Crown1, Belt1, JobRing4 and JobRing5 as
            // they were.
            if (!c.More())
                return;
            Parts(c, equip, places);
        }
    }

    static void Parts<T>(Codec c, int[] items, T[] places) where T : struct, Enum
    {
        // A generic enum cannot be cast straight to int, hence Convert.
        foreach (var place in places)
            c.I32(ref items[Convert.ToInt32(place)]);
    }
}
