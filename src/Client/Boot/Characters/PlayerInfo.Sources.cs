public partial struct PlayerInfo
{
    public void SetInfo(ChrListResponsePacket.LoginCharacterInfo character)
    {
        PlayerNo = character.inCharaNo;
        JobNo = character.inJobNo;
        CountryNumber = character.inCountryNo;
        Lv = character.inLv;
        mapNo = character.inFieldNo;
    }

    public void SetInfo(ChrAvatar2ResponsePacket looks)
    {
        CharaName = looks.inName;
        SexNo = looks.inSex_no;
        Face = looks.inFace_no;
        HairStyle = looks.inHair_no;
        BodyColor = looks.inBody_color_no;
        HairColor = looks.inHair_color_no;
        EquipCap = looks.inHead_no;
        EquipTop = looks.inTops_no;
        EquipBottom = looks.inBottoms_no;
        EquipWeapon1 = looks.inRightweapon_no;
        EquipWeapon2 = looks.inLeftweapon_no;
        avatarHead_no = looks.avatarHead_no;
        avatarTops_no = looks.avatarTops_no;
        avatarBottoms_no = looks.avatarBottoms_no;
        avatarRightweapon_no = looks.avatarRightweapon_no;
        avatarLeftweapon_no = looks.avatarLeftweapon_no;
        avatarAccessoryA_no = looks.avatarAccessoryA_no;
        avatarAccessoryB_no = looks.avatarAccessoryB_no;
        avatarAccessoryC_no = looks.avatarAccessoryC_no;
        avatarAccessoryD_no = looks.avatarAccessoryD_no;
        avatarAccessoryE_no = looks.avatarAccessoryE_no;
        avatarAccessoryF_no = looks.avatarAccessoryF_no;
        avatarAccessoryG_no = looks.avatarAccessoryG_no;
        avatarAccessoryH_no = looks.avatarAccessoryH_no;
    }
}
