using static EquipListResponsePacket;

/// <summary>Keeps items as a set.</summary>
public sealed class EquipSetSaveRequest : RequestPacket
{
    public int setNo;
    public long[] equipItemList = new long[(int)EquipParts.Max];
    public long[] avatarItemList = new long[(int)AvatarParts.Max];
    public string? setName = "";

    /// <param name="setNo">From 1.</param>
    /// <param name="setName">Its name.</param>
    /// <param name="equipItemList">What is worn in each place; a shorter list leaves the others empty.</param>
    /// <param name="avatarItemList">The same for the costume.</param>
    public EquipSetSaveRequest(int setNo, string setName, long[]? equipItemList, long[]? avatarItemList)
    {
        this.setNo = setNo;
        this.setName = setName;
        equipItemList?.CopyTo(this.equipItemList, 0);
        avatarItemList?.CopyTo(this.avatarItemList, 0);
    }

    public override void Body(Codec c)
    {
        c.I32(ref setNo);
        // What a server reads into has been through no constructor.
        equipItemList ??= new long[(int)EquipParts.Max];
        avatarItemList ??= new long[(int)AvatarParts.Max];
        SavedEquipment.Body(c, equipItemList, avatarItemList);
        c.Str8(ref setName);
    }
}

public sealed class EquipSetSaveResponse : ResultResponsePacket;
