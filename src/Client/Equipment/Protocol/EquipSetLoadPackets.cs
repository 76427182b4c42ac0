using static EquipListResponsePacket;

/// <summary>Asks what belongs to a set of equipment.</summary>
public sealed class EquipSetLoadRequest(int setNo) : RequestPacket
{
    public int setNo = setNo;

    public override void Body(Codec c) => c.I32(ref setNo);
}

/// <summary>The items of a set, by their single numbers. Mounts and orbs belong to no set.</summary>
public sealed class EquipSetLoadResponse : ResponsePacket
{
    public readonly long[] equipItemList = new long[(int)EquipParts.Max];
    public readonly long[] avatarItemList = new long[(int)AvatarParts.Max];

    /// <summary>Empty as long as the player gave none.</summary>
    public string? setName = "";

    public override void Body(Codec c)
    {
        SavedEquipment.Body(c, equipItemList, avatarItemList);
        if (c.More())
            c.Str8(ref setName);
    }
}
