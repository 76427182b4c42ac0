/// <summary>The character that is being logged in.</summary>
public partial struct PlayerInfo
{
    public int PlayerNo;
    public int JobNo;
    public byte CountryNumber;
    public short Lv;
    public string? CharaName;
    public int SexNo;
    public int Face;
    public int HairStyle;
    public int EquipTop;
    public int EquipBottom;
    public int HairColor;
    public int BodyColor;
    public int EquipWeapon1;
    public int EquipWeapon2;
    public int EquipCap;
    public int mapNo;
    public int avatarHead_no;
    public int avatarTops_no;
    public int avatarBottoms_no;
    public int avatarRightweapon_no;
    public int avatarLeftweapon_no;
    public int avatarAccessoryA_no;
    public int avatarAccessoryB_no;
    public int avatarAccessoryC_no;
    public int avatarAccessoryD_no;
    public int avatarAccessoryE_no;
    public int avatarAccessoryF_no;
    public int avatarAccessoryG_no;
    public int avatarAccessoryH_no;
}
