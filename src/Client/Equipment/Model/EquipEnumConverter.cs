/*
 * Looks slots up in three fixed tables in which the position of an entry is the numeric value of
 * an enum. One direction reads the table by index, and the opposite direction searches it for the
 * entry. The order of the entries therefore carries the meaning, and inserting or moving one
 * changes the result for those after it.
 */
using static EquipListResponsePacket;
using static EquipPutOnRequestPacket;

/// <summary>Converts equipment slots between the different IDs that windows, the server and requests use for them.</summary>
public static class EquipEnumConverter
{
    /// <summary>
    /// Indexed by EquipSite. For example, position 11 is JobRing1, and position 25 has no equipment
    /// part.
    /// </summary>
    static readonly EquipParts[] parts =
    [
        EquipParts.Right, EquipParts.Left, EquipParts.Head, EquipParts.Top, EquipParts.Under, EquipParts.Accessory1, EquipParts.Accessory2, EquipParts.MOUNT,
        EquipParts.Accessory3, EquipParts.Accessory4, EquipParts.AccessoryEx, EquipParts.JobRing1, EquipParts.JobRing2, EquipParts.JobRing3, EquipParts.JobRing4,
        EquipParts.JobRing5, EquipParts.Pierce1, EquipParts.Pierce2, EquipParts.Necklace1, EquipParts.Bracelet1, EquipParts.Bracelet2, EquipParts.Anklet1,
        EquipParts.Anklet2, EquipParts.Crown1, EquipParts.Belt1, EquipParts.None, EquipParts.Jewel,
    ];

    /// <summary>
    /// Indexed by EquipParts, whose order differs from that of the table above: position 14 is
    /// Pierce1 here but JobRing4 there, and the last two job rings follow the belt.
    /// </summary>
    static readonly EquipPoint[] points =
    [
        EquipPoint.RightWeapon, EquipPoint.LeftWeapon, EquipPoint.Auto, EquipPoint.Auto, EquipPoint.Auto, EquipPoint.Accessory1, EquipPoint.Accessory2, EquipPoint.Auto,
        EquipPoint.Accessory3, EquipPoint.Accessory4, EquipPoint.AccessoryEx, EquipPoint.JobRing1, EquipPoint.JobRing2, EquipPoint.JobRing3, EquipPoint.Pierce1,
        EquipPoint.Pierce2, EquipPoint.Necklace1, EquipPoint.Bracelet1, EquipPoint.Bracelet2, EquipPoint.Anklet1, EquipPoint.Anklet2, EquipPoint.Crown1,
        EquipPoint.Belt1, EquipPoint.JobRing4, EquipPoint.JobRing5, EquipPoint.Auto,
    ];

    /// <summary>
    /// Indexed by AvatarParts. Each site occurs once, so the search by site is unambiguous.
    /// </summary>
    static readonly (EquipSite site, EquipPoint point)[] Costumes =
    [
        (EquipSite.Tops, EquipPoint.Auto), (EquipSite.Bottoms, EquipPoint.Auto), (EquipSite.Head, EquipPoint.Auto),
        (EquipSite.RightHand, EquipPoint.RightWeapon), (EquipSite.LeftHand, EquipPoint.LeftWeapon),
        (EquipSite.Accessory1, EquipPoint.Accessory1), (EquipSite.Accessory2, EquipPoint.Accessory2), (EquipSite.Accessory3, EquipPoint.Accessory3),
        (EquipSite.Accessory4, EquipPoint.Accessory4), (EquipSite.Accessory5, EquipPoint.AccessoryEx), (EquipSite.Accessory6, EquipPoint.JobRing1),
        (EquipSite.Accessory7, EquipPoint.JobRing2), (EquipSite.Accessory8, EquipPoint.JobRing3),
    ];

    /// <summary>
    /// None needs its own case, because the search would find the gap at position 25 and return
    /// that as a site.
    /// </summary>
    public static EquipSite EquipPartsToEquipSite(EquipParts equipParts) =>
        equipParts == EquipParts.None ? EquipSite.None : (EquipSite)Array.IndexOf(parts, equipParts);

    public static EquipParts EquipSiteToEquipParts(EquipSite equipSite) => At(parts, (int)equipSite, EquipParts.None);

    public static EquipPoint EquipPartsToEquipPoint(EquipParts equipParts) => At(points, (int)equipParts, EquipPoint.Auto);

    public static EquipSite AvatarPartsToEquipSite(AvatarParts avatarParts) => At(Costumes, (int)avatarParts, (EquipSite.None, default)).site;

    /// <summary>
    /// A site without a costume, such as that of the necklace, is not found and gives the value -1.
    /// </summary>
    public static AvatarParts EquipSiteToAvatarParts(EquipSite equipSite) => (AvatarParts)Array.FindIndex(Costumes, part => part.site == equipSite);

    /// <summary>
    /// Outside the table the result is the point with the value 0, whereas EquipPartsToEquipPoint
    /// names Auto for that case.
    /// </summary>
    public static EquipPoint AvatarPartsToEquipPoint(AvatarParts avatarParts) => At(Costumes, (int)avatarParts, default).point;

    /// <summary>
    /// Equipment slot of an additional accessory. The first three job rings have separate slots; all others count as the fifth accessory.
    /// </summary>
    public static EquipSite AccessoryExtendPartsToEquipSite(AccessoryExtendParts part) => EquipSite.Accessory5 + Ring(part);

    /// <summary>
    /// The enum value itself is the distance from Accessory5, so a job ring with the value 2 lands
    /// two sites after it.
    /// </summary>
    static int Ring(AccessoryExtendParts part) => part is >= AccessoryExtendParts.JobRing1 and <= AccessoryExtendParts.JobRing3 ? (int)part : 0;

    /// <summary>
    /// Enum values cast to an index can be negative or too large; both give the fallback instead of
    /// an exception.
    /// </summary>
    static T At<T>(T[] table, int at, T otherwise) => at >= 0 && at < table.Length ? table[at] : otherwise;
}
