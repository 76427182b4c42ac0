/*
 * Replaces the thirteen item slots with what is worn now, by translating unique numbers into item
 * numbers, and leaves the body unchanged.
 */
using static EquipListResponsePacket;

public partial class AvatarDisplay
{
    /// <summary>Puts on what a character wears now. The worn things are named by their unique numbers.</summary>
    public void Wear(EquipListResponsePacket worn, IReadOnlyDictionary<long, int> itemNumbers)
    {
        // A unique number that the dictionary lacks gives 0, but a list too short for the slot
        // throws an exception.
        int Costume(AvatarParts part) => itemNumbers.GetValueOrDefault(worn.avatarItemList[(int)part]);
        // AvatarUtil.GetEquipId picks between costume and gear. Accessories skip it and use the
        // costume alone.
        int Of(AvatarParts costume, EquipParts part) =>
            AvatarUtil.GetEquipId(Costume(costume), itemNumbers.GetValueOrDefault(worn.inEquipItemList[(int)part]));
        SetEquipItemIds(Of(AvatarParts.Head, EquipParts.Head), Of(AvatarParts.Top, EquipParts.Top), Of(AvatarParts.Under, EquipParts.Under),
            Of(AvatarParts.Right, EquipParts.Right), Of(AvatarParts.Left, EquipParts.Left),
            Costume(AvatarParts.Accessory1), Costume(AvatarParts.Accessory2), Costume(AvatarParts.Accessory3), Costume(AvatarParts.Accessory4),
            Costume(AvatarParts.Accessory5), Costume(AvatarParts.Accessory6), Costume(AvatarParts.Accessory7), Costume(AvatarParts.Accessory8));
    }
}
