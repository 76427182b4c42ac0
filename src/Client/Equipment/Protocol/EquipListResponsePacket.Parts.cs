public partial class EquipListResponsePacket
{
    /// <summary>Equipment slots, with their IDs on the server.</summary>
    public enum EquipParts
    {
        None = -1,
        Right = 0,
        Left = 1,
        Head = 2,
        Top = 3,
        Under = 4,
        Accessory1 = 5,
        Accessory2 = 6,
        MOUNT = 7,
        Accessory3 = 8,
        Accessory4 = 9,
        AccessoryEx = 10,
        JobRing1 = 11,
        JobRing2 = 12,
        JobRing3 = 13,
        Pierce1 = 14,
        Pierce2 = 15,
        Necklace1 = 16,
        Bracelet1 = 17,
        Bracelet2 = 18,
        Anklet1 = 19,
        Anklet2 = 20,
        Crown1 = 21,
        Belt1 = 22,
        JobRing4 = 23,
        JobRing5 = 24,
        Jewel = 25,
        ElementAccessory = 26,
        Accessory6 = 27,
        Accessory7 = 28,
        Accessory8 = 29,
        Accessory9 = 30,
        Accessory10 = 31,
        Accessory11 = 32,
        Accessory12 = 33,
        Max = 34,
    }

    /// <summary>Costume slots, with their IDs on the server.</summary>
    public enum AvatarParts
    {
        None = -1,
        Top = 0,
        Under = 1,
        Head = 2,
        Right = 3,
        Left = 4,
        Accessory1 = 5,
        Accessory2 = 6,
        Accessory3 = 7,
        Accessory4 = 8,
        Accessory5 = 9,
        Accessory6 = 10,
        Accessory7 = 11,
        Accessory8 = 12,
        Max = 13,
    }

    /// <summary>Parts of a character's body that belong to its appearance.</summary>
    public enum OtherParts { Hair = 0, Faice = 1, HairColor = 2, SkinColor = 3 }

    /// <summary>Slots for additional accessories and job rings. They are unlocked one after the other.</summary>
    public enum AccessoryExtendParts
    {
        None = -1,
        Accessory5 = 0,
        JobRing1 = 1,
        JobRing2 = 2,
        JobRing3 = 3,
        JobRing4 = 4,
        JobRing5 = 5,
        Accessory6 = 6,
        Accessory7 = 7,
        Accessory8 = 8,
        Accessory9 = 9,
        Accessory10 = 10,
        Accessory11 = 11,
        Accessory12 = 12,
        Max = 13,
    }

    /// <summary>Slots that accept only one type of jewellery.</summary>
    public enum ExclusiveAccessoryExtendParts
    {
        None = -1,
        Pierce1 = 0,
        Pierce2 = 1,
        Necklace1 = 2,
        Bracelet1 = 3,
        Bracelet2 = 4,
        Anklet1 = 5,
        Anklet2 = 6,
        Crown1 = 7,
        Belt1 = 8,
        Max = 9,
    }
}
