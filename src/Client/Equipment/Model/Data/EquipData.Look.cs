using static GELM.IntegrateEquip.EquipPart;

namespace GELM.IntegrateEquip;

public partial class EquipData
{
    /// <summary>ID of the item that is visible in an equipment slot: the costume, or otherwise the real equipment.</summary>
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

    /// <summary>Appearance of the player's own character with its current equipment and costumes.</summary>
    public AvatarDisplay CurrentEquipAvatarDisplay()
    {
        var look = PlayerController.inst.avatarDisplay;
        var covered = META.CompositeEquipToEquipParts(GlobalResources.instance.itemData.Find(GetAvatarItemNo(AvatarTop)));
        look.SetEquipItemIds(Of(AvatarHead), GetAvatarItemNo(AvatarTop), Of(AvatarBottom), 0, GetAvatarItemNo(AvatarLeftWeapon),
            Of(AvatarAccessory1), Of(AvatarAccessory2), Of(AvatarAccessory3), Of(AvatarAccessory4),
            Of(AvatarAccessory5), Of(AvatarAccessory6), Of(AvatarAccessory7), Of(AvatarAccessory8));
        // Sets the right hand last, because a two-handed weapon also clears the left hand.
        look.SetEquipItemId(GetAvatarItemNo(AvatarRightWeapon), EquipSite.RightHand);
        return look;

        int Of(EquipPart part) => covered.Contains(part) ? 0 : GetAvatarItemNo(part);
    }

    int Shown(EquipPart costume, EquipPart worn) => GetItemNoInCurrentTry(costume) ?? GetItemNoInCurrentEquipSet(worn);
}
