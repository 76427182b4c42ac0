/*
 * Builds an appearance from the different messages that describe a character. Each message
 * constructor maps its own field names to one common parameter order and chains to the constructor
 * that takes plain numbers, which stores the body and passes the items to SetEquipItemIds. For
 * head, tops, bottoms and both hands, the callback gets the costume number and the number of the
 * gear below it; for accessories the second number is 0. Contest entries keep their items in
 * arrays, where Seen replaces a missing array or element with 0 before it asks the callback.
 */
using static EquipListResponsePacket;

// A look is made from what a message says; the chooser decides between the costume and what is worn below it.
public partial class AvatarDisplay
{
    /// <summary>
    /// Leaves the item numbers at 0 and looks nothing up in the tables. The values can be filled in
    /// later with set, SetBody or SetEquipItemIds.
    /// </summary>
    public AvatarDisplay()
    {
    }

    /// <summary>
    /// The parameters are all of type int, so the compiler does not notice swapped arguments. Body
    /// color and hair color stand between bottoms and the right hand. Assigning the two color IDs
    /// runs their setters, which look up the colors, so the tables must be available by now.
    /// </summary>
    public AvatarDisplay(
        int sex, int face, int hair, int head, int tops, int bottoms, int bodyColor, int hairColor, int right, int left,
        int acce1, int acce2, int acce3, int acce4, int acce5, int acce6, int acce7, int acce8)
    {
        (sex_no, face_id_org, hair_id_org, body_color_id_org, hair_color_id_org) = (sex, face, hair, bodyColor, hairColor);
        // Both hands are stored as given, even if the right one holds a two-handed weapon.
        SetEquipItemIds(head, tops, bottoms, right, left, acce1, acce2, acce3, acce4, acce5, acce6, acce7, acce8);
    }

    /// <summary>
    /// The callback runs thirteen times, before the new object's fields are set, so it can rely
    /// only on its two arguments. With costume tops 500 over gear 120 it is called with (500, 120),
    /// and its result becomes tops_id_org. EquipWeapon1 is the right hand and EquipWeapon2 the left
    /// one.
    /// </summary>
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

    /// <summary>
    /// The avatar fields hold the costume and the in fields the gear below it. The costume has to
    /// be the first argument, because the callback tells the two apart only by position.
    /// </summary>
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

    /// <summary>
    /// This message names the head slot cap; it supplies the head argument. Body and hair colors
    /// are passed on directly, without the callback.
    /// </summary>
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

    /// <summary>
    /// Here the fields without a prefix are the gear, and those with the avatar prefix are the
    /// costume. Accessories A to H fill acce1 to acce8 in that order.
    /// </summary>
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
