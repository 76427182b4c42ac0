using static EquipListResponsePacket;

public partial class AvatarDisplay
{
    public AvatarDisplay(ChrAvatarResponsePacket look, Func<int, int, int> availableCheck) : this(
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

    /// <summary>Puts on what a character wears now. The worn things are named by their unique numbers.</summary>
    public void Wear(EquipListResponsePacket worn, IReadOnlyDictionary<long, int> itemNumbers)
    {
        int Costume(AvatarParts part) => itemNumbers.GetValueOrDefault(worn.avatarItemList[(int)part]);
        int Of(AvatarParts costume, EquipParts part) =>
            AvatarUtil.GetEquipId(Costume(costume), itemNumbers.GetValueOrDefault(worn.inEquipItemList[(int)part]));
        SetEquipItemIds(Of(AvatarParts.Head, EquipParts.Head), Of(AvatarParts.Top, EquipParts.Top), Of(AvatarParts.Under, EquipParts.Under),
            Of(AvatarParts.Right, EquipParts.Right), Of(AvatarParts.Left, EquipParts.Left),
            Costume(AvatarParts.Accessory1), Costume(AvatarParts.Accessory2), Costume(AvatarParts.Accessory3), Costume(AvatarParts.Accessory4),
            Costume(AvatarParts.Accessory5), Costume(AvatarParts.Accessory6), Costume(AvatarParts.Accessory7), Costume(AvatarParts.Accessory8));
    }
}
