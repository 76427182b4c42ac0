public partial struct PlayerInfo
{
    public void SetInfo(ChrListResponsePacket.LoginCharacterInfo character) =>
        (PlayerNo, JobNo, CountryNumber, Lv, mapNo) =
        (character.inCharaNo, character.inJobNo, character.inCountryNo, character.inLv, character.inFieldNo);

    public void SetInfo(ChrAvatar2ResponsePacket looks)
    {
        (CharaName, SexNo, Face, HairStyle) = (looks.inName, looks.inSex_no, looks.inFace_no, looks.inHair_no);
        (BodyColor, HairColor) = (looks.inBody_color_no, looks.inHair_color_no);
        (EquipCap, EquipTop, EquipBottom) = (looks.inHead_no, looks.inTops_no, looks.inBottoms_no);
        (EquipWeapon1, EquipWeapon2) = (looks.inRightweapon_no, looks.inLeftweapon_no);
        (avatarHead_no, avatarTops_no, avatarBottoms_no) = (looks.avatarHead_no, looks.avatarTops_no, looks.avatarBottoms_no);
        (avatarRightweapon_no, avatarLeftweapon_no) = (looks.avatarRightweapon_no, looks.avatarLeftweapon_no);
        (avatarAccessoryA_no, avatarAccessoryB_no) = (looks.avatarAccessoryA_no, looks.avatarAccessoryB_no);
        (avatarAccessoryC_no, avatarAccessoryD_no) = (looks.avatarAccessoryC_no, looks.avatarAccessoryD_no);
        (avatarAccessoryE_no, avatarAccessoryF_no) = (looks.avatarAccessoryE_no, looks.avatarAccessoryF_no);
        (avatarAccessoryG_no, avatarAccessoryH_no) = (looks.avatarAccessoryG_no, looks.avatarAccessoryH_no);
    }
}
