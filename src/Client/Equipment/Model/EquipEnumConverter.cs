using static EquipListResponsePacket;

/// <summary>The screens count the places of equipment otherwise than the server does.</summary>
public static class EquipEnumConverter
{
    static readonly EquipParts[] parts =
    [
        EquipParts.Right, EquipParts.Left, EquipParts.Head, EquipParts.Top, EquipParts.Under, EquipParts.Accessory1, EquipParts.Accessory2, EquipParts.MOUNT,
        EquipParts.Accessory3, EquipParts.Accessory4, EquipParts.AccessoryEx, EquipParts.JobRing1, EquipParts.JobRing2, EquipParts.JobRing3, EquipParts.JobRing4,
        EquipParts.JobRing5, EquipParts.Pierce1, EquipParts.Pierce2, EquipParts.Necklace1, EquipParts.Bracelet1, EquipParts.Bracelet2, EquipParts.Anklet1,
        EquipParts.Anklet2, EquipParts.Crown1, EquipParts.Belt1, EquipParts.None, EquipParts.Jewel,
    ];

    public static EquipParts EquipSiteToEquipParts(EquipSite equipSite) =>
        equipSite >= 0 && (int)equipSite < parts.Length ? parts[(int)equipSite] : EquipParts.None;
}
