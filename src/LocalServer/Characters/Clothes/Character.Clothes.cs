namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Unique IDs of the equipment that the character wears, by body part.</summary>
    public Dictionary<EquipListResponsePacket.EquipParts, long> Worn = [];

    /// <summary>
    /// Unique IDs of the costume items worn over the equipment, by body part. A costume that covers several parts is listed only for the
    /// upper body.
    /// </summary>
    public Dictionary<EquipListResponsePacket.AvatarParts, long> Costume = [];

    /// <summary>Saved sets of equipment and costumes, by ID.</summary>
    public Dictionary<int, SavedSet> Sets = [];
}

public sealed record SavedSet(string Name, long[] Equipment, long[] Costume);
