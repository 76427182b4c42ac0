/*
 * Holds the numbers that describe how a character looks, together with the colors derived from
 * them. The message constructors let a callback choose the visible item per slot, then chain to
 * the constructor that takes plain numbers, which in turn uses SetEquipItemIds. Assigning a color
 * ID looks the color up in the inherited tables, so these must be available whenever a color ID is
 * set, also during construction. Afterwards an appearance can be changed slot by slot, copied in
 * part with set or SetBody, or duplicated with Clone.
 */
using static EquipListResponsePacket;

/// <summary>Appearance of a character: the body, and the visible items that it wears.</summary>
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
    /// <summary>
    /// Unlike head, body and hand slots, accessories have no gear below them: the message
    /// constructors pass 0 as the second number to the callback.
    /// </summary>
    public int acce1_id_org, acce2_id_org, acce3_id_org, acce4_id_org, acce5_id_org, acce6_id_org, acce7_id_org, acce8_id_org;

    public bool isPrevModel;

    /// <summary>
    /// Null means that the aura has been neither read nor assigned yet. This differs from 0, which
    /// counts as an assigned ID.
    /// </summary>
    int? _aura_id;

    /// <summary>
    /// White applies until a color ID is assigned. Even ID 0 has to be assigned once before its
    /// color is looked up. Setting the color directly leaves the ID as it is, and the next
    /// assignment of the ID overwrites the color.
    /// </summary>
    public Color body_color { get; set; } = Color.White;
    public Color hair_color { get; set; } = Color.White;

    public int body_color_id_org
    {
        get;
        set
        {
            // The ID is kept even if the table lacks it, so the getter returns what was assigned
            // while the color comes from a fallback.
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
            // Looked up once per assignment. Later reads of hair_color do not touch the table.
            hair_color = ColorOf(tables.charaHairColorList, value);
        }
    }

    /// <summary>ID of the aura that characters of the highest level have.</summary>
    public int aura_id_org { get => _aura_id ??= tables.constData.lvCounterStopAuraId; set => _aura_id = value; }

    /// <summary>
    /// Copies the fields directly without running setters, so colors that were set by hand and an
    /// aura that was already read come along. Changing the numbers of the copy does not affect this
    /// object, but objects referenced by inherited fields are shared.
    /// </summary>
    public AvatarDisplay Clone() => (AvatarDisplay)MemberwiseClone();

    /// <summary>Copies all of another appearance except for its aura.</summary>
    public void set(AvatarDisplay x)
    {
        SetBody(x);
        isPrevModel = x.isPrevModel;
        // Goes past the two-handed rule, so the hands match the source exactly. The aura is left
        // out: this object keeps its own, or still reads the default later.
        SetEquipItemIds(x.head_id_org, x.tops_id_org, x.bottoms_id_org, x.rightweapon_id_org, x.leftweapon_id_org,
            x.acce1_id_org, x.acce2_id_org, x.acce3_id_org, x.acce4_id_org, x.acce5_id_org, x.acce6_id_org, x.acce7_id_org, x.acce8_id_org);
    }

    /// <summary>Copies only the body from another appearance. The worn items stay the same.</summary>
    public void SetBody(AvatarDisplay x)
    {
        sex_no = x.sex_no;
        face_id_org = x.face_id_org;
        hair_id_org = x.hair_id_org;
        // Copies the ID and not the color. The setter derives the color again from this object's
        // tables, so a color that was set directly on the source is not carried over.
        body_color_id_org = x.body_color_id_org;
        hair_color_id_org = x.hair_color_id_org;
    }

    /// <summary>
    /// Tries the ID, then entry 0, then white. If the table has 0 and 3, ID 7 gets the color of
    /// entry 0; with an empty table it gets white.
    /// </summary>
    static Color ColorOf(CharacterColorData colors, int id) => (colors.Find(id) ?? colors.Find(0))?.color ?? Color.White;

    /// <summary>Puts an item into an equipment slot. If it is a two-handed weapon, the left hand is emptied.</summary>
    public void SetEquipItemId(int itemId, EquipSite eqSite)
    {
        // Sites without a case are ignored, so the appearance stays unchanged for them.
        switch (eqSite)
        {
            case EquipSite.RightHand:
                rightweapon_id_org = itemId;
                // The check for 0 skips the table lookup for an emptied hand. An ID that is not in
                // the table counts as one-handed, so the left item remains.
                if (itemId != 0 && tables.itemData.Find(itemId) is { } item && ItemData.IsTwoHanded(item))
                    leftweapon_id_org = 0;
                break;
            // Does not look at the right hand. Setting left and then a two-handed right weapon
            // ends with left 0, while the reverse order keeps both.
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

    /// <summary>
    /// Overwrites all item slots at once, so a slot that should stay must be passed with its
    /// current number. Nothing is validated, and the left hand is kept beside a two-handed weapon.
    /// </summary>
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

    // Creates appearances from the server's messages. A callback selects the visible item for each slot: the costume, or the gear below it.

    public AvatarDisplay()
    {
    }

    /// <summary>
    /// The other constructors with parameters end up here, so a new field of the appearance needs a
    /// parameter here and a value in each of them. Callers should name the arguments, since they
    /// are all int and a swap would compile.
    /// </summary>
    public AvatarDisplay(
        int sex, int face, int hair, int head, int tops, int bottoms, int bodyColor, int hairColor, int right, int left,
        int acce1, int acce2, int acce3, int acce4, int acce5, int acce6, int acce7, int acce8)
    {
        sex_no = sex;
        face_id_org = face;
        hair_id_org = hair;
        // Goes through the property and not a field, because the setter also replaces the white
        // default of body_color.
        body_color_id_org = bodyColor;
        hair_color_id_org = hairColor;
        SetEquipItemIds(head, tops, bottoms, right, left, acce1, acce2, acce3, acce4, acce5, acce6, acce7, acce8);
    }

    /// <summary>
    /// The arguments are evaluated before any field of the new object is set. If the callback
    /// throws, no appearance is created. Its result is stored unchecked: for a costume head 0 and
    /// gear head 35 it receives (0, 35) and decides alone what is shown.
    /// </summary>
    public AvatarDisplay(PlayerInfo info, Func<int, int, int> availableCheck) : this(
        sex: info.SexNo, face: info.Face, hair: info.HairStyle, head: availableCheck(info.avatarHead_no, info.EquipCap),
        tops: availableCheck(info.avatarTops_no, info.EquipTop), bottoms: availableCheck(info.avatarBottoms_no, info.EquipBottom),
        bodyColor: info.BodyColor, hairColor: info.HairColor, right: availableCheck(info.avatarRightweapon_no, info.EquipWeapon1),
        left: availableCheck(info.avatarLeftweapon_no, info.EquipWeapon2), acce1: availableCheck(info.avatarAccessoryA_no, 0),
        acce2: availableCheck(info.avatarAccessoryB_no, 0), acce3: availableCheck(info.avatarAccessoryC_no, 0),
        acce4: availableCheck(info.avatarAccessoryD_no, 0), acce5: availableCheck(info.avatarAccessoryE_no, 0),
        acce6: availableCheck(info.avatarAccessoryF_no, 0), acce7: availableCheck(info.avatarAccessoryG_no, 0),
        acce8: availableCheck(info.avatarAccessoryH_no, 0))
    {
    }

    /// <summary>
    /// Each pair has to join the costume and the gear of the same slot. A mismatch would show up
    /// only when the callback chooses the gear.
    /// </summary>
    public AvatarDisplay(ChrAvatarLook look, Func<int, int, int> availableCheck) : this(
        sex: look.inSex_no, face: look.inFace_no, hair: look.inHair_no, head: availableCheck(look.avatarHead_no, look.inHead_no),
        tops: availableCheck(look.avatarTops_no, look.inTops_no), bottoms: availableCheck(look.avatarBottoms_no, look.inBottoms_no),
        bodyColor: look.inBody_color_no, hairColor: look.inHair_color_no,
        right: availableCheck(look.avatarRightweapon_no, look.inRightweapon_no),
        left: availableCheck(look.avatarLeftweapon_no, look.inLeftweapon_no), acce1: availableCheck(look.avatarAccessoryA_no, 0),
        acce2: availableCheck(look.avatarAccessoryB_no, 0), acce3: availableCheck(look.avatarAccessoryC_no, 0),
        acce4: availableCheck(look.avatarAccessoryD_no, 0), acce5: availableCheck(look.avatarAccessoryE_no, 0),
        acce6: availableCheck(look.avatarAccessoryF_no, 0), acce7: availableCheck(look.avatarAccessoryG_no, 0),
        acce8: availableCheck(look.avatarAccessoryH_no, 0))
    {
    }

    /// <summary>
    /// The cap fields of this message fill the head slot. Face, hair, sex and colors bypass the
    /// callback, as they have no costume counterpart here.
    /// </summary>
    public AvatarDisplay(CharacterLooksInfoResponsePacket look, Func<int, int, int> availableCheck) : this(
        sex: look.sex_no, face: look.face_no, hair: look.hair_no, head: availableCheck(look.avatar_cap_no, look.equip_cap_no),
        tops: availableCheck(look.avatar_top_no, look.equip_top_no),
        bottoms: availableCheck(look.avatar_bottom_no, look.equip_bottom_no), bodyColor: look.body_color_no,
        hairColor: look.hair_color_no, right: availableCheck(look.avatar_right_weapon_no, look.equip_right_weapon_no),
        left: availableCheck(look.avatar_left_weapon_no, look.equip_left_weapon_no),
        acce1: availableCheck(look.avatar_accessoryA_no, 0), acce2: availableCheck(look.avatar_accessoryB_no, 0),
        acce3: availableCheck(look.avatar_accessoryC_no, 0), acce4: availableCheck(look.avatar_accessoryD_no, 0),
        acce5: availableCheck(look.avatar_accessoryE_no, 0), acce6: availableCheck(look.avatar_accessoryF_no, 0),
        acce7: availableCheck(look.avatar_accessoryG_no, 0), acce8: availableCheck(look.avatar_accessoryH_no, 0))
    {
    }

    /// <summary>
    /// Works from the data of a deleted character in the same way. The unprefixed item numbers are
    /// the gear and go second.
    /// </summary>
    public AvatarDisplay(DeleteChrListResponse.DeleteCharacterInfo info, Func<int, int, int> availableCheck) : this(
        sex: info.sex_no, face: info.face_no, hair: info.hair_no, head: availableCheck(info.avatarHead_no, info.head_no),
        tops: availableCheck(info.avatarTops_no, info.tops_no), bottoms: availableCheck(info.avatarBottoms_no, info.bottoms_no),
        bodyColor: info.body_color_no, hairColor: info.hair_color_no,
        right: availableCheck(info.avatarRightweapon_no, info.rightweapon_no),
        left: availableCheck(info.avatarLeftweapon_no, info.leftweapon_no), acce1: availableCheck(info.avatarAccessoryA_no, 0),
        acce2: availableCheck(info.avatarAccessoryB_no, 0), acce3: availableCheck(info.avatarAccessoryC_no, 0),
        acce4: availableCheck(info.avatarAccessoryD_no, 0), acce5: availableCheck(info.avatarAccessoryE_no, 0),
        acce6: availableCheck(info.avatarAccessoryF_no, 0), acce7: availableCheck(info.avatarAccessoryG_no, 0),
        acce8: availableCheck(info.avatarAccessoryH_no, 0))
    {
    }

    /// <summary>Appearance of an entry in a costume contest.</summary>
    public AvatarDisplay(AvatarNiceEntryData entry, Func<int, int, int> availableCheck) : this(
        sex: entry.genderTypeNo, face: entry.faceTypeNo, hair: entry.hairTypeNo,
        head: Seen(entry, AvatarParts.Head, EquipParts.Head, availableCheck),
        tops: Seen(entry, AvatarParts.Top, EquipParts.Top, availableCheck),
        bottoms: Seen(entry, AvatarParts.Under, EquipParts.Under, availableCheck), bodyColor: entry.bodyColorNo,
        hairColor: entry.hairColorNo, right: Seen(entry, AvatarParts.Right, EquipParts.Right, availableCheck),
        left: Seen(entry, AvatarParts.Left, EquipParts.Left, availableCheck),
        acce1: Seen(entry, AvatarParts.Accessory1, null, availableCheck),
        acce2: Seen(entry, AvatarParts.Accessory2, null, availableCheck),
        acce3: Seen(entry, AvatarParts.Accessory3, null, availableCheck),
        acce4: Seen(entry, AvatarParts.Accessory4, null, availableCheck),
        acce5: Seen(entry, AvatarParts.Accessory5, null, availableCheck),
        acce6: Seen(entry, AvatarParts.Accessory6, null, availableCheck),
        acce7: Seen(entry, AvatarParts.Accessory7, null, availableCheck),
        acce8: Seen(entry, AvatarParts.Accessory8, null, availableCheck))
    {
    }

    // Selects the visible item for a slot. Short versions of the ranking contain neither gear nor costumes, so items can be missing.
    static int Seen(AvatarNiceEntryData entry, AvatarParts costume, EquipParts? below, Func<int, int, int> availableCheck) =>
        availableCheck(entry.avatarItemNoS?.ElementAtOrDefault((int)costume) ?? 0, below is { } part ? entry.equipItemNoS?.ElementAtOrDefault((int)part) ?? 0 : 0);
}
