using static GELM.IntegrateEquip.EquipPart;

namespace GELM.IntegrateEquip;

public partial class EquipData
{
    /// <summary>Item that is visible in a place: the costume, or else the equipment below it.</summary>
    public int GetAvatarItemNo(EquipPart part) => part switch
    {
        RightWeapon or AvatarRightWeapon => Shown(AvatarRightWeapon, RightWeapon),
        LeftWeapon or AvatarLeftWeapon => Shown(AvatarLeftWeapon, LeftWeapon),
        ArmorHead or AvatarHead => Shown(AvatarHead, ArmorHead),
        ArmorTop or AvatarTop => Shown(AvatarTop, ArmorTop),
        ArmorBottom or AvatarBottom => Shown(AvatarBottom, ArmorBottom),
        >= AvatarAccessory1 and <= AvatarAccessory8 => GetItemNoInCurrentEquipSet(part),
        _ => 0,
    };

    /// <summary>Appearance of the player's own character with the equipment and costumes that it wears now.</summary>
    public AvatarDisplay CurrentEquipAvatarDisplay()
    {
        var look = PlayerController.inst.avatarDisplay;
        var covered = META.CompositeEquipToEquipParts(GlobalResources.instance.itemData.Find(GetAvatarItemNo(AvatarTop)));
        look.SetEquipItemIds(Of(AvatarHead), GetAvatarItemNo(AvatarTop), Of(AvatarBottom), 0, GetAvatarItemNo(AvatarLeftWeapon),
            Of(AvatarAccessory1), Of(AvatarAccessory2), Of(AvatarAccessory3), Of(AvatarAccessory4),
            Of(AvatarAccessory5), Of(AvatarAccessory6), Of(AvatarAccessory7), Of(AvatarAccessory8));
        // A two-handed weapon also clears the left hand, so it must be set last.
        look.SetEquipItemId(GetAvatarItemNo(AvatarRightWeapon), EquipSite.RightHand);
        return look;

        int Of(EquipPart part) => covered.Contains(part) ? 0 : GetAvatarItemNo(part);
    }

    int Shown(EquipPart costume, EquipPart worn) => GetItemNoInCurrentTry(costume) ?? GetItemNoInCurrentEquipSet(worn);
}
