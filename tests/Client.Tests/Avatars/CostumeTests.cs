/*
 * Dresses the player's character from server-style data and checks that costumes change its looks
 * while the real weapon still decides the weapon type. The constructor adds costume items that
 * borrow the models of the wardrobe's ordinary items. The test then links worn slots to items by
 * their unique numbers, as SetAvatarTask expects.
 */
using static ItemElement;
using static Wardrobe;

public sealed class CostumeTests : FieldTest
{
    const int CostumeBow = 11, OldRing = 12;

    readonly Wardrobe _wardrobe = new();

    public CostumeTests() => GlobalResources.instance.itemData.Fill(
        new ItemElement { itemNo = Sword, itemKind = NewItemKind.WEAPON, itemsubKind = NewItemSubKind.SWORD, dualEquip = true, modelPath = $"item/{Sword}" },
        new ItemElement { itemNo = CostumeBow, itemKind = NewItemKind.AVATAR_WEAPON, itemsubKind = NewItemSubKind.TWO_HAND_BOW, modelPath = $"item/{Bow}" },
        new ItemElement { itemNo = OldRing, itemKind = NewItemKind.AVATAR_ARMOR, itemsubKind = NewItemSubKind.ACCESSORY, modelPath = $"item/{Ring}" });

    public override void Dispose()
    {
        base.Dispose();
        _wardrobe.Dispose();
    }

    [Fact]
    public void CostumeWeaponChangesLooksButNotWeaponUsedInFight()
    {
        // The end time lies in the past, so this ring must not be worn even though slot and bag
        // agree on it.
        GlobalResources.instance.itemData.Find(OldRing)!.endTime = new(2001, 1, 1);
        var worn = new EquipListResponsePacket();
        worn.inEquipItemList[(int)EquipListResponsePacket.EquipParts.Right] = 101;
        worn.avatarItemList[(int)EquipListResponsePacket.AvatarParts.Right] = 111;
        worn.avatarItemList[(int)EquipListResponsePacket.AvatarParts.Accessory1] = 112;
        InventoryListResponsePacket.Bag[] bag = [new() { itemUniqueNo = 101, itemNo = Sword }, new() { itemUniqueNo = 112, itemNo = OldRing }];
        // Number 111 is found in the last list and not in the bag, so costumes must be looked up
        // in both.
        own.StartTask(AvatarUtil.SetAvatarTask(own, worn, bag, [new() { unique_id = 111, item_no = CostumeBow }]));
        GameLoop.Step();
        GameLoop.Step();
        Assert.Equal((CostumeBow, 0), (own.avatarDisplay.rightweapon_id_org, own.avatarDisplay.acce1_id_org));
        Assert.Equal(((byte)ItemUtil.GetWeaponCategory(Sword), (byte)ItemUtil.GetWeaponCategory(CostumeBow)), (own.rightEquipWeaponType, own.rightAvatarWeaponType));
        // Makes sure that the sword and the bow differ in category. Otherwise the check above
        // could not notice that the two types were swapped.
        Assert.NotEqual(own.rightEquipWeaponType, own.rightAvatarWeaponType);
    }
}
