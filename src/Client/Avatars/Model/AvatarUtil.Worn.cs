using System.Collections;
using static CharacterEquipRentalAvatarListResponsePacket;
using static EquipListResponsePacket;
using static InventoryListResponsePacket;

// Creates appearances from gear and costumes. A costume hides the gear below it, but the character still fights with its real weapons.
public partial class AvatarUtil
{
    /// <summary>
    /// Shows a character in its current gear and costumes. If these are unknown, the character's appearance does not change.
    /// </summary>
    public static IEnumerator SetAvatarTask(FieldPlayerController targetPlayer, EquipListResponsePacket? eqInfo, Bag[] bag, IReadOnlyList<EquipAvatarList> rentalList)
    {
        var quality = SceneManager.inst.graphicConfig.GetAvatarQuality(targetPlayer);
        if (eqInfo is null)
        {
            if (!targetPlayer.isTransformed)
                yield return SetAvatarTask(targetPlayer, targetPlayer.avatarDisplay, targetPlayer.rightEquipWeaponType, targetPlayer.leftEquipWeaponType, quality);
            yield break;
        }
        int Worn(EquipParts part) => GetItemNo(eqInfo.inEquipItemList[(int)part], bag);
        int Costume(AvatarParts part) =>
            GetItemNo(eqInfo.avatarItemList[(int)part], bag) is not 0 and var own ? own : GetItemNo(eqInfo.avatarItemList[(int)part], rentalList);
        int Seen(AvatarParts costume, EquipParts? below = null) => GetEquipId(Costume(costume), below is { } part ? Worn(part) : 0);
        var look = targetPlayer.ownAvatarDisplay;
        look.SetEquipItemIds(
            Seen(AvatarParts.Head, EquipParts.Head), Seen(AvatarParts.Top, EquipParts.Top), Seen(AvatarParts.Under, EquipParts.Under),
            Seen(AvatarParts.Right, EquipParts.Right), Seen(AvatarParts.Left, EquipParts.Left),
            Seen(AvatarParts.Accessory1), Seen(AvatarParts.Accessory2), Seen(AvatarParts.Accessory3), Seen(AvatarParts.Accessory4),
            Seen(AvatarParts.Accessory5), Seen(AvatarParts.Accessory6), Seen(AvatarParts.Accessory7), Seen(AvatarParts.Accessory8));
        var right = (byte)ItemUtil.GetWeaponCategory(Worn(EquipParts.Right));
        var left = (byte)ItemUtil.GetLeftWeaponCategory(Worn(EquipParts.Left));
        yield return targetPlayer.isTransformed ? targetPlayer.ChangeBehindShape(look, right, left) : SetAvatarTask(targetPlayer, look, right, left, quality);
    }

    /// <summary>Returns the item ID of an item in the bag; 0 if the item is missing or has expired.</summary>
    public static int GetItemNo(long itemUID, Bag[] bag)
    {
        var at = itemUID == 0 ? -1 : Array.FindIndex(bag, item => item.itemUniqueNo == itemUID);
        return at >= 0 && bag[at].IsValidityItem(Now) ? bag[at].itemNo : 0;
    }

    /// <summary>Returns the item ID of a rented costume; 0 if it is not in the list.</summary>
    public static int GetItemNo(long uID, IReadOnlyList<EquipAvatarList> rentalList) =>
        uID == 0 ? 0 : rentalList.FirstOrDefault(costume => costume.unique_id == uID).item_no;
}
