/*
 * Checks how a character's look turns into visible objects: which items exclude each other, which
 * models get loaded, where light effects are attached, and which shader the preview uses. The
 * wardrobe supplies the item numbers and their data. The first two tests need only an
 * AvatarDisplay, while the others build small trees of scene objects and compare parents, scale or
 * materials afterwards.
 */
using static Wardrobe;

public sealed class LookTests : WindowTest
{
    readonly Wardrobe _wardrobe;

    /// <summary>
    /// Created in the constructor body so that it comes after the base constructor. A field
    /// initializer would run before it.
    /// </summary>
    public LookTests() => _wardrobe = new();

    public override void Dispose()
    {
        base.Dispose();
        _wardrobe.Dispose();
    }

    [Fact]
    public void TwoHandedWeaponRemovesLeftHandItem()
    {
        var look = new AvatarDisplay { leftweapon_id_org = Shield };
        // Neither an empty right hand, given as 0, nor the one-handed sword may clear the shield.
        // Only the bow sets the left hand to 0.
        look.SetEquipItemId(0, EquipSite.RightHand);
        look.SetEquipItemId(Sword, EquipSite.RightHand);
        Assert.Equal(Shield, look.leftweapon_id_org);
        look.SetEquipItemId(Bow, EquipSite.RightHand);
        Assert.Equal((Bow, 0), (look.rightweapon_id_org, look.leftweapon_id_org));
    }

    [Fact]
    public void OnlyVisibleEquipmentModelsAreLoaded()
    {
        var look = new AvatarDisplay
        {
            tops_id_org = Coat, bottoms_id_org = Boots, head_id_org = Cap, acce1_id_org = Ring, acce2_id_org = Ring,
            rightweapon_id_org = Sword, leftweapon_id_org = Shield,
        };
        // The ring is worn in both accessory slots but listed once, so no model is loaded twice.
        Assert.Equal([$"item/{Coat}", $"item/{Boots}", $"item/{Cap}", $"item/{Ring}", $"item/{Sword}", $"item/{Shield}"],
            AvatarUtil.GetResourceList(look, useLowQuality: false));

        // The suit covers all other clothes, and the bow needs both hands, so no shield is visible.
        look.tops_id_org = Suit;
        look.rightweapon_id_org = Bow;
        Assert.Equal([$"item/{Suit}_low", $"item/{Ring}_low", $"item/{Bow}_low"], AvatarUtil.GetResourceList(look, useLowQuality: true));
    }

    // The lights of a weapon stay attached to it and are mirrored in the left hand. The lights of clothes are attached to the bones that
    // they name.
    [Fact]
    public void EquipmentLightEffectsStayAttachedToTheirPart()
    {
        var body = new SceneObject("body");
        var hips = new SceneObject("Hips", body);
        var hand = new SceneObject("LeftWeapon", body);
        var rig = body.Add<Rig>();
        var blade = new SceneObject("blade");
        var sparks = new SceneObject("efc_180", blade);
        AvatarUtil.SetLeftWeapon(rig, blade, Sword);
        // A scale of -1 along X mirrors the blade for the left hand.
        Assert.Equal((hand, -1f), (blade.Parent, blade.Transform.LocalScale.X));
        Assert.Equal(180, sparks.Transform.WorldAngles.Z, 0.1);

        var lights = new SceneObject("efc");
        var glow = new SceneObject("glow", new SceneObject("Hips", lights));
        var lost = new SceneObject("lost", new SceneObject("Tail", lights));
        AvatarUtil.SetEffectToBone(rig, lights);
        // The glow moves from the effect's own Hips object to the bone of that name in the body.
        // The body has no Tail, so the lost light keeps its old parent.
        Assert.Equal((hips, "Tail"), (glow.Parent, lost.Parent!.Name));
    }

    [Fact]
    public void PreviewWindowUsesDaylightShaderForCharactersOnly()
    {
        var model = new SceneObject("model");
        var renderer = model.Add(new MeshRenderer { SharedMaterials = [new("skin") { Shader = MorvikShaders.Usual }, new("rock") { Shader = "Color" }] });
        CommonApi.ChangePreviewShader(model);
        // Only the material with the usual character shader is changed. The other keeps its
        // shader, although both belong to one renderer.
        Assert.Equal(["Shaders/charashader/MOR_chara_PrevModel", "Color"], renderer.Materials.Select(material => material.Shader));
    }
}
