namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Unique numbers of the equipment that the character wears, by body part.</summary>
    public Dictionary<EquipListResponsePacket.EquipParts, long> Worn = [];

    /// <summary>
    /// Unique numbers of the costume worn over the equipment. A costume that covers several parts counts on the upper body alone.
    /// </summary>
    public Dictionary<EquipListResponsePacket.AvatarParts, long> Costume = [];

    /// <summary>Saved sets of equipment and costumes, by their numbers.</summary>
    public Dictionary<int, SavedSet> Sets = [];
}

public sealed record SavedSet(string Name, long[] Equipment, long[] Costume);
