namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The unique numbers of the items that it wears.</summary>
    public Dictionary<EquipListResponsePacket.EquipParts, long> Worn = [];

    /// <summary>The costume over that. What covers several parts lies on its top alone.</summary>
    public Dictionary<EquipListResponsePacket.AvatarParts, long> Costume = [];

    /// <summary>What it keeps to be worn later, by the numbers of the sets.</summary>
    public Dictionary<int, SavedSet> Sets = [];
}

public sealed record SavedSet(string Name, long[] Equipment, long[] Costume);
