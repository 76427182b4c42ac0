// Removes items that no longer exist in the tables from the appearance of the characters, or replaces them by default ones, so that the
// characters can still be shown.
public sealed partial class CharacterSelectControl
{
    static void RepairLooks(ChrAvatar2ResponsePacket looks)
    {
        var tables = GlobalResources.instance;
        var usual = AvatarUtilBase.GetDefaultAvatar(looks.inSex_no) ?? new();

        looks.inHead_no = Known(looks.inHead_no);
        looks.inTops_no = Known(looks.inTops_no);
        looks.inBottoms_no = Known(looks.inBottoms_no);
        looks.inRightweapon_no = Known(looks.inRightweapon_no);
        looks.inLeftweapon_no = Known(looks.inLeftweapon_no);

        looks.avatarHead_no = Known(looks.avatarHead_no, usual.head_id_org);
        looks.avatarTops_no = Known(looks.avatarTops_no, usual.tops_id_org);
        looks.avatarBottoms_no = Known(looks.avatarBottoms_no, usual.bottoms_id_org);
        looks.avatarRightweapon_no = Known(looks.avatarRightweapon_no, usual.rightweapon_id_org);
        looks.avatarLeftweapon_no = Known(looks.avatarLeftweapon_no, usual.leftweapon_id_org);

        looks.avatarAccessoryA_no = Known(looks.avatarAccessoryA_no);
        looks.avatarAccessoryB_no = Known(looks.avatarAccessoryB_no);
        looks.avatarAccessoryC_no = Known(looks.avatarAccessoryC_no);
        looks.avatarAccessoryD_no = Known(looks.avatarAccessoryD_no);
        looks.avatarAccessoryE_no = Known(looks.avatarAccessoryE_no);
        looks.avatarAccessoryF_no = Known(looks.avatarAccessoryF_no);
        looks.avatarAccessoryG_no = Known(looks.avatarAccessoryG_no);
        looks.avatarAccessoryH_no = Known(looks.avatarAccessoryH_no);

        if (tables.charaFaceTypeList.Find(looks.inFace_no) is null)
            looks.inFace_no = usual.face_id_org;
        if (tables.charaHairTypeList.Find(looks.inHair_no) is null)
            looks.inHair_no = usual.hair_id_org;
        if (tables.charaSkinColorList.Find(looks.inBody_color_no) is null)
            looks.inBody_color_no = usual.body_color_id_org;
        if (tables.charaHairColorList.Find(looks.inHair_color_no) is null)
            looks.inHair_color_no = usual.hair_color_id_org;

        // An item ID of 0 is kept, because it means that no costume is worn and the armour is visible.
        int Known(int itemNo, int instead = 0) => itemNo == 0 || tables.itemData.Find(itemNo) is not null ? itemNo : instead;
    }
}
