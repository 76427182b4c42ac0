/// <summary>Request to equip a saved set. If neither flag is set, both its equipment and its costume are equipped.</summary>
public sealed class EquipSetEquipRequest(int setNo, bool isEquipOnly = false, bool isAvatarOnly = false) : RequestPacket
{
    public int setNo = setNo;
    public bool isEquipOnly = isEquipOnly, isAvatarOnly = isAvatarOnly;

    public override void Body(Codec c)
    {
        c.I32(ref setNo);
        c.Bool(ref isEquipOnly);
        c.Bool(ref isAvatarOnly);
    }
}

public sealed class EquipSetEquipResponse : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Items that could not be equipped, with the reasons.</summary>
    public List<EquipSetEquipFailInfo>? failList = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (c.More())
            c.List32(ref failList, (c, ref fail) => fail.Body(c));
    }
}

public struct EquipSetEquipFailInfo
{
    public EquipIndex eqIndex;
    public bool isAvatar;
    public EquipNgReason ngReason;

    public enum EquipIndex
    {
        Index_Top = 0, Index_Bottoms = 1, Index_Caps = 4, Index_Accessory1 = 5, Index_Accessory2 = 6, Index_Weapon1 = 7, Index_Weapon2 = 8,
        Index_Accessory3 = 9, Index_Accessory4 = 10, Index_Accessory5 = 11, Index_Accessory6 = 12, Index_Accessory7 = 13, Index_Accessory8 = 14,
    }

    public enum EquipNgReason
    {
        NgReason_Invalid, NgReason_Level, NgReason_Job, NgReason_ReleaseCharaNo, NgReason_SexType, NgReason_ItemSubType, NgReason_DualEquip,

        /// <summary>The costume stays in the wardrobe because the bag is full.</summary>
        NgReason_NoRoom,
    }

    public void Body(Codec c)
    {
        c.I32(ref eqIndex);
        c.Bool(ref isAvatar);
        c.I32(ref ngReason);
    }

    public override readonly string ToString() => $"eqIndex({(isAvatar ? "Avatar" : "Equip")}):{eqIndex} isAvatar:{isAvatar} ngReason:{ngReason}";
}
