using static Wardrobe;

public sealed class LookTests : WindowTest
{
    readonly Wardrobe wardrobe = new();

    public override void Dispose()
    {
        base.Dispose();
        wardrobe.Dispose();
    }

    [Fact]
    public void AWeaponForBothHandsEmptiesTheLeftOne()
    {
        var look = new AvatarDisplay { leftweapon_id_org = Shield };
        look.SetEquipItemId(0, EquipSite.RightHand);
        look.SetEquipItemId(Sword, EquipSite.RightHand);
        Assert.Equal(Shield, look.leftweapon_id_org);
        look.SetEquipItemId(Bow, EquipSite.RightHand);
        Assert.Equal((Bow, 0), (look.rightweapon_id_org, look.leftweapon_id_org));
    }

    [Fact]
    public void ALookNamesTheModelsThatShowAndNoOthers()
    {
        var look = new AvatarDisplay { tops_id_org = Coat, bottoms_id_org = Boots, head_id_org = Cap, acce1_id_org = Ring, acce2_id_org = Ring, rightweapon_id_org = Sword, leftweapon_id_org = Shield };
        Assert.Equal([$"item/{Coat}", $"item/{Boots}", $"item/{Cap}", $"item/{Ring}", $"item/{Sword}", $"item/{Shield}"], AvatarUtil.GetResourceList(look, useLowQuality: false));

        // One suit covers everything; a bow leaves no hand for the shield.
        (look.tops_id_org, look.rightweapon_id_org) = (Suit, Bow);
        Assert.Equal([$"item/{Suit}_low", $"item/{Ring}_low", $"item/{Bow}_low"], AvatarUtil.GetResourceList(look, useLowQuality: true));
    }
}
