public partial class AvatarDisplay
{
    /// <summary>Puts an item on a site. A weapon for both hands empties the left one.</summary>
    public void SetEquipItemId(int itemId, EquipSite eqSite)
    {
        // A site without a case changes nothing, and no error is raised.
        switch (eqSite)
        {
            case EquipSite.RightHand:
                rightweapon_id_org = itemId;
                // Only an item that is found in the table and is two-handed clears the left hand.
                // With 0 or an unknown ID, the left item stays.
                if (itemId != 0 && tables.itemData.Find(itemId) is { } item && ItemData.IsTwoHanded(item))
                    leftweapon_id_org = 0;
                break;
            // The right hand is not checked here. When both hands are set one by one, set the
            // right one first, or a two-handed weapon will remove the left item again.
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
    /// Stores the numbers exactly as given, without the two-handed rule of SetEquipItemId, so the
    /// caller decides whether the left hand is empty.
    /// </summary>
    public void SetEquipItemIds(
        int head, int tops, int bottoms, int right, int left,
        int acce1, int acce2, int acce3, int acce4, int acce5, int acce6, int acce7, int acce8)
    {
        (head_id_org, tops_id_org, bottoms_id_org, rightweapon_id_org, leftweapon_id_org) = (head, tops, bottoms, right, left);
        (acce1_id_org, acce2_id_org, acce3_id_org, acce4_id_org) = (acce1, acce2, acce3, acce4);
        (acce5_id_org, acce6_id_org, acce7_id_org, acce8_id_org) = (acce5, acce6, acce7, acce8);
    }
}
