using static EquipListResponsePacket;

/// <summary>
/// Reads and writes the unique IDs of the items in a saved set. The equipment slots are in the order in which they were added to the game.
/// </summary>
static class SavedEquipment
{
    static readonly (EquipParts[] worn, AvatarParts[] costume)[] Groups =
    [
        ([EquipParts.Top, EquipParts.Under, EquipParts.Head, EquipParts.Right, EquipParts.Left,
            EquipParts.Accessory1, EquipParts.Accessory2, EquipParts.Accessory3, EquipParts.Accessory4],
        [AvatarParts.Top, AvatarParts.Under, AvatarParts.Head, AvatarParts.Right, AvatarParts.Left,
            AvatarParts.Accessory1, AvatarParts.Accessory2, AvatarParts.Accessory3, AvatarParts.Accessory4]),
        ([EquipParts.AccessoryEx, EquipParts.JobRing1, EquipParts.JobRing2, EquipParts.JobRing3],
        [AvatarParts.Accessory5, AvatarParts.Accessory6, AvatarParts.Accessory7, AvatarParts.Accessory8]),
        ([EquipParts.Pierce1, EquipParts.Pierce2, EquipParts.Necklace1, EquipParts.Bracelet1, EquipParts.Bracelet2, EquipParts.Anklet1, EquipParts.Anklet2], []),
        ([EquipParts.Crown1, EquipParts.Belt1], []),
        ([EquipParts.JobRing4, EquipParts.JobRing5], []),
        ([EquipParts.ElementAccessory], []),
        ([EquipParts.Accessory6, EquipParts.Accessory7, EquipParts.Accessory8, EquipParts.Accessory9, EquipParts.Accessory10,
            EquipParts.Accessory11, EquipParts.Accessory12], []),
    ];

    /// <summary>Older messages may end before any group of equipment slots. The remaining slots then stay empty.</summary>
    public static void Body(Codec c, long[] worn, long[] costume)
    {
        foreach (var group in Groups)
        {
            if (!c.More())
                return;
            foreach (var part in group.worn)
                c.I64(ref worn[(int)part]);
            foreach (var part in group.costume)
                c.I64(ref costume[(int)part]);
        }
    }
}
