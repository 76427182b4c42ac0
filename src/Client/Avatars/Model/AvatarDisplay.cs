using static EquipListResponsePacket;

/// <summary>The look of a character: its body and the items that show on it.</summary>
public class AvatarDisplay : TableSetMember
{
    public int sex_no;
    public int face_id_org;
    public int hair_id_org;
    public int head_id_org;
    public int tops_id_org;
    public int bottoms_id_org;
    public int rightweapon_id_org;
    public int leftweapon_id_org;
    public int acce1_id_org, acce2_id_org, acce3_id_org, acce4_id_org, acce5_id_org, acce6_id_org, acce7_id_org, acce8_id_org;

    public bool isPrevModel;

    int? _aura_id;

    public Color body_color { get; set; } = Color.White;
    public Color hair_color { get; set; } = Color.White;

    public int body_color_id_org
    {
        get;
        set
        {
            field = value;
            body_color = ColorOf(tables.charaSkinColorList, value);
        }
    }

    public int hair_color_id_org
    {
        get;
        set
        {
            field = value;
            hair_color = ColorOf(tables.charaHairColorList, value);
        }
    }

    /// <summary>Shows once the character has reached the highest level.</summary>
    public int aura_id_org { get => _aura_id ??= tables.constData.lvCounterStopAuraId; set => _aura_id = value; }

    public AvatarDisplay Clone() => (AvatarDisplay)MemberwiseClone();

    /// <summary>Takes over another look, but for its aura.</summary>
    public void set(AvatarDisplay x)
    {
        sex_no = x.sex_no;
        face_id_org = x.face_id_org;
        hair_id_org = x.hair_id_org;
        isPrevModel = x.isPrevModel;
        body_color_id_org = x.body_color_id_org;
        hair_color_id_org = x.hair_color_id_org;
        SetEquipItemIds(x.head_id_org, x.tops_id_org, x.bottoms_id_org, x.rightweapon_id_org, x.leftweapon_id_org,
            x.acce1_id_org, x.acce2_id_org, x.acce3_id_org, x.acce4_id_org, x.acce5_id_org, x.acce6_id_org, x.acce7_id_org, x.acce8_id_org);
    }

    static Color ColorOf(CharacterColorData colors, int id) => (colors.Find(id) ?? colors.Find(0))?.color ?? Color.White;

    /// <summary>Puts an item on a site. A weapon for both hands empties the left one.</summary>
    public void SetEquipItemId(int itemId, EquipSite eqSite)
    {
        switch (eqSite)
        {
            case EquipSite.RightHand:
                rightweapon_id_org = itemId;
                if (itemId != 0 && tables.itemData.Find(itemId) is { } item && ItemData.IsTwoHanded(item))
                    leftweapon_id_org = 0;
                break;
            case EquipSite.LeftHand: leftweapon_id_org = itemId; break;
            case EquipSite.Head: head_id_org = itemId; break;
            case EquipSite.Tops: tops_id_org = itemId; break;
            case EquipSite.Bottoms: bottoms_id_org = itemId; break;
            case EquipSite.Accessory1: acce1_id_org = itemId; break;
            case EquipSite.Accessory2: acce2_id_org = itemId; break;
            case EquipSite.Accessory3: acce3_id_org = itemId; break;
            case EquipSite.Accessory4: acce4_id_org = itemId; break;
            case EquipSite.Accessory5: acce5_id_org = itemId; break;
            case EquipSite.Accessory6: acce6_id_org = itemId; break;
            case EquipSite.Accessory7: acce7_id_org = itemId; break;
            case EquipSite.Accessory8: acce8_id_org = itemId; break;
        }
    }

    public void SetEquipItemIds(
        int head, int tops, int bottoms, int right, int left,
        int acce1, int acce2, int acce3, int acce4, int acce5, int acce6, int acce7, int acce8)
    {
        head_id_org = head;
        tops_id_org = tops;
        bottoms_id_org = bottoms;
        rightweapon_id_org = right;
        leftweapon_id_org = left;
        acce1_id_org = acce1;
        acce2_id_org = acce2;
        acce3_id_org = acce3;
        acce4_id_org = acce4;
        acce5_id_org = acce5;
        acce6_id_org = acce6;
        acce7_id_org = acce7;
        acce8_id_org = acce8;
    }

    // A look is made from what a message says; the chooser decides between the costume and what is worn below it.

    public AvatarDisplay()
    {
    }

    public AvatarDisplay(
        int sex, int face, int hair, int head, int tops, int bottoms, int bodyColor, int hairColor, int right, int left,
        int acce1, int acce2, int acce3, int acce4, int acce5, int acce6, int acce7, int acce8)
    {
        sex_no = sex;
        face_id_org = face;
        hair_id_org = hair;
        body_color_id_org = bodyColor;
        hair_color_id_org = hairColor;
        SetEquipItemIds(head, tops, bottoms, right, left, acce1, acce2, acce3, acce4, acce5, acce6, acce7, acce8);
    }

    public AvatarDisplay(PlayerInfo info, Func<int, int, int> availableCheck) : this(
        info.SexNo, info.Face, info.HairStyle, availableCheck(info.avatarHead_no, info.EquipCap),
        availableCheck(info.avatarTops_no, info.EquipTop), availableCheck(info.avatarBottoms_no, info.EquipBottom),
        info.BodyColor, info.HairColor,
        availableCheck(info.avatarRightweapon_no, info.EquipWeapon1), availableCheck(info.avatarLeftweapon_no, info.EquipWeapon2),
        availableCheck(info.avatarAccessoryA_no, 0), availableCheck(info.avatarAccessoryB_no, 0),
        availableCheck(info.avatarAccessoryC_no, 0), availableCheck(info.avatarAccessoryD_no, 0),
        availableCheck(info.avatarAccessoryE_no, 0), availableCheck(info.avatarAccessoryF_no, 0),
        availableCheck(info.avatarAccessoryG_no, 0), availableCheck(info.avatarAccessoryH_no, 0))
    {
    }

    public AvatarDisplay(ChrAvatarLook look, Func<int, int, int> availableCheck) : this(
        look.inSex_no, look.inFace_no, look.inHair_no, availableCheck(look.avatarHead_no, look.inHead_no),
        availableCheck(look.avatarTops_no, look.inTops_no), availableCheck(look.avatarBottoms_no, look.inBottoms_no),
        look.inBody_color_no, look.inHair_color_no,
        availableCheck(look.avatarRightweapon_no, look.inRightweapon_no), availableCheck(look.avatarLeftweapon_no, look.inLeftweapon_no),
        availableCheck(look.avatarAccessoryA_no, 0), availableCheck(look.avatarAccessoryB_no, 0),
        availableCheck(look.avatarAccessoryC_no, 0), availableCheck(look.avatarAccessoryD_no, 0),
        availableCheck(look.avatarAccessoryE_no, 0), availableCheck(look.avatarAccessoryF_no, 0),
        availableCheck(look.avatarAccessoryG_no, 0), availableCheck(look.avatarAccessoryH_no, 0))
    {
    }

    public AvatarDisplay(CharacterLooksInfoResponsePacket look, Func<int, int, int> availableCheck) : this(
        look.sex_no, look.face_no, look.hair_no, availableCheck(look.avatar_cap_no, look.equip_cap_no),
        availableCheck(look.avatar_top_no, look.equip_top_no), availableCheck(look.avatar_bottom_no, look.equip_bottom_no),
        look.body_color_no, look.hair_color_no,
        availableCheck(look.avatar_right_weapon_no, look.equip_right_weapon_no), availableCheck(look.avatar_left_weapon_no, look.equip_left_weapon_no),
        availableCheck(look.avatar_accessoryA_no, 0), availableCheck(look.avatar_accessoryB_no, 0),
        availableCheck(look.avatar_accessoryC_no, 0), availableCheck(look.avatar_accessoryD_no, 0),
        availableCheck(look.avatar_accessoryE_no, 0), availableCheck(look.avatar_accessoryF_no, 0),
        availableCheck(look.avatar_accessoryG_no, 0), availableCheck(look.avatar_accessoryH_no, 0))
    {
    }

    public AvatarDisplay(DeleteChrListResponse.DeleteCharacterInfo info, Func<int, int, int> availableCheck) : this(
        info.sex_no, info.face_no, info.hair_no, availableCheck(info.avatarHead_no, info.head_no),
        availableCheck(info.avatarTops_no, info.tops_no), availableCheck(info.avatarBottoms_no, info.bottoms_no),
        info.body_color_no, info.hair_color_no,
        availableCheck(info.avatarRightweapon_no, info.rightweapon_no), availableCheck(info.avatarLeftweapon_no, info.leftweapon_no),
        availableCheck(info.avatarAccessoryA_no, 0), availableCheck(info.avatarAccessoryB_no, 0),
        availableCheck(info.avatarAccessoryC_no, 0), availableCheck(info.avatarAccessoryD_no, 0),
        availableCheck(info.avatarAccessoryE_no, 0), availableCheck(info.avatarAccessoryF_no, 0),
        availableCheck(info.avatarAccessoryG_no, 0), availableCheck(info.avatarAccessoryH_no, 0))
    {
    }

    /// <summary>The look with which somebody takes part in a contest.</summary>
    public AvatarDisplay(AvatarNiceEntryData entry, Func<int, int, int> availableCheck) : this(
        entry.genderTypeNo, entry.faceTypeNo, entry.hairTypeNo, Seen(entry, AvatarParts.Head, EquipParts.Head, availableCheck),
        Seen(entry, AvatarParts.Top, EquipParts.Top, availableCheck), Seen(entry, AvatarParts.Under, EquipParts.Under, availableCheck),
        entry.bodyColorNo, entry.hairColorNo,
        Seen(entry, AvatarParts.Right, EquipParts.Right, availableCheck), Seen(entry, AvatarParts.Left, EquipParts.Left, availableCheck),
        Seen(entry, AvatarParts.Accessory1, null, availableCheck), Seen(entry, AvatarParts.Accessory2, null, availableCheck),
        Seen(entry, AvatarParts.Accessory3, null, availableCheck), Seen(entry, AvatarParts.Accessory4, null, availableCheck),
        Seen(entry, AvatarParts.Accessory5, null, availableCheck), Seen(entry, AvatarParts.Accessory6, null, availableCheck),
        Seen(entry, AvatarParts.Accessory7, null, availableCheck), Seen(entry, AvatarParts.Accessory8, null, availableCheck))
    {
    }

    // Entries of short lists wear nothing that is known.
    static int Seen(AvatarNiceEntryData entry, AvatarParts costume, EquipParts? below, Func<int, int, int> availableCheck) =>
        availableCheck(entry.avatarItemNoS?.ElementAtOrDefault((int)costume) ?? 0, below is { } part ? entry.equipItemNoS?.ElementAtOrDefault((int)part) ?? 0 : 0);
}
