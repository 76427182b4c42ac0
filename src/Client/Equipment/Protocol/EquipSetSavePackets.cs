using static EquipListResponsePacket;

public sealed class EquipSetSaveRequest : RequestPacket
{
    public int setNo;
    public long[] equipItemList = new long[(int)EquipParts.Max];
    public long[] avatarItemList = new long[(int)AvatarParts.Max];
    public string? setName = "";

    /// <param name="setNo">Number of the set, starting at 1.</param>
    /// <param name="setName">Name of the set.</param>
    /// <param name="equipItemList">Unique ID of the item in each equipment slot. Slots beyond the end of the list stay empty.</param>
    /// <param name="avatarItemList">Unique ID of the costume in each costume slot. Slots beyond the end of the list stay empty.</param>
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
        // The server creates this object without calling its constructor, so the lists may be null when it reads a message.
        equipItemList ??= new long[(int)EquipParts.Max];
        avatarItemList ??= new long[(int)AvatarParts.Max];
        SavedEquipment.Body(c, equipItemList, avatarItemList);
        c.Str8(ref setName);
    }
}

public sealed class EquipSetSaveResponse : ResultResponsePacket;
