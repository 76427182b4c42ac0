using static EquipListResponsePacket;

public sealed class EquipSetLoadRequest(int setNo) : RequestPacket
{
    public int setNo = setNo;

    public override void Body(Codec c) => c.I32(ref setNo);
}

/// <summary>Unique IDs of the items in a saved set. Sets never contain mounts and orbs.</summary>
public sealed class EquipSetLoadResponse : ResponsePacket
{
    public readonly long[] equipItemList = new long[(int)EquipParts.Max];
    public readonly long[] avatarItemList = new long[(int)AvatarParts.Max];

    /// <summary>Name of the set; empty if the player has not named it.</summary>
    public string? setName = "";

    public override void Body(Codec c)
    {
        SavedEquipment.Body(c, equipItemList, avatarItemList);
        if (c.More())
            c.Str8(ref setName);
    }
}
