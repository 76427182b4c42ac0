/*
 * Checks the 3D character preview and the rules for combining a new item with worn equipment.
 * Wardrobe supplies the items, and Open builds a window with the parts the viewer works with.
 * PreviewStart loads a character over some frames, PreviewUpdate changes its clothes and
 * PreviewEnd removes it. Body reads the resulting mesh, whose vertex count is three times the id
 * of the garment and so tells what is worn.
 */
using GELM.Preview;
using static EquipSite;
using static Wardrobe;

public sealed class AvatarViewerTests : WindowTest
{
    readonly Wardrobe _wardrobe;

    public AvatarViewerTests() => _wardrobe = new();

    public override void Dispose()
    {
        base.Dispose();
        _wardrobe.Dispose();
    }

    static T Open<T>() where T : AvatarViewer, new()
    {
        var window = new SceneObject("window", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true);
        window.Rect.SizeDelta = new(400, 600);
        // The image and the panel are added before the viewer, so they are already there when it
        // starts.
        window.Add<RawImage>();
        window.Add<PreviewPanel>();
        var viewer = window.Add<T>();
        Step();
        return viewer;
    }

    // Returns the mesh of the character in the preview. The number of vertices shows which clothes the character wears.
    static Mesh? Body(AvatarViewer viewer) => viewer.PreviewPlayer?.avatarObject?.FindDeep("Hips")?.Get<MeshRenderer>()?.Mesh;

    [Fact]
    public void CharacterPreviewChangesClothesAndKeepsRotation()
    {
        var viewer = Open<CharaSelectAvatarViewer>();
        var look = new AvatarDisplay { tops_id_org = Coat, rightweapon_id_org = Sword, body_color = new(0, 1, 0) };
        var task = viewer.PreviewStart(look);
        Step(2);
        Assert.Equal((true, true, 3 * Coat), (task.Succeeded, viewer.ModelLoadEnd, Body(viewer)!.VertexCount));
        Assert.True(viewer.PreviewPlayer!.charAnim!.IsPlayingClip("cm_standby"));
        Assert.True(viewer.PreviewPlayer.isSheathe);

        viewer.space.Rotate(0.2f);
        var turned = viewer.space.modelRoot.LocalAngles;
        look.tops_id_org = 0;
        look.bottoms_id_org = Boots;
        var before = Body(viewer)!;
        viewer.PreviewUpdate(look);
        Step(2);
        // The clothes have changed and the old mesh is destroyed, but the model keeps the angle it
        // was turned to.
        Assert.Equal((3 * Boots, false, turned), (Body(viewer)!.VertexCount, before.Exists(), viewer.space.modelRoot.LocalAngles));
    }

    [Fact]
    public void CharacterPreviewShowsNewestLookAndIsRemovedOnClosing()
    {
        var viewer = Open<AvatarViewer>();
        viewer.PreviewStart(new AvatarDisplay { tops_id_org = Coat });
        // Started before the first look has loaded; the later look has to win.
        viewer.PreviewStart(new AvatarDisplay { tops_id_org = Gown });
        Step(2);
        Assert.Equal(3 * Gown, Body(viewer)!.VertexCount);
        viewer.PreviewEnd();
        Step(2);
        Assert.Null(viewer.PreviewPlayer);
        viewer.PreviewStart(new AvatarDisplay { tops_id_org = Coat });
        Step(2);
        Assert.True(viewer.previewModelObj!.ActiveInHierarchy);
        viewer.Object.Destroy();
        Step(3);
        // The preview's space and player must go with the window, although the test destroys just
        // the viewer's object.
        Assert.Null(Scenes.FindComponent<PreviewSpace>());
        Assert.Null(Scenes.FindComponent<AvatarPreviewPlayer>());
    }

    /// <summary>
    /// Columns are the worn look, the new item, its site and the expected look. A suit removes cap
    /// and boots, and a coat or a cap removes the suit. A shield leaves the sword in place but
    /// replaces the bow with the spare weapon. The gown also sets sex_no to 1 and brings boots.
    /// </summary>
    public static TheoryData<AvatarDisplay, int, EquipSite, AvatarDisplay> Wearing => new()
    {
        { new() { tops_id_org = Coat }, Boots, Bottoms, new() { tops_id_org = Coat, bottoms_id_org = Boots } },
        { new() { tops_id_org = Coat }, Gown, Tops, new() { sex_no = 1, tops_id_org = Gown, bottoms_id_org = Boots } },
        { new() { rightweapon_id_org = Bow }, Shield, LeftHand, new() { rightweapon_id_org = Spare, leftweapon_id_org = Shield } },
        { new() { rightweapon_id_org = Sword }, Shield, LeftHand, new() { rightweapon_id_org = Sword, leftweapon_id_org = Shield } },
        { new() { head_id_org = Cap, bottoms_id_org = Boots }, Suit, Tops, new() { tops_id_org = Suit } },
        { new() { tops_id_org = Suit }, Coat, Tops, new() { tops_id_org = Coat } },
        { new() { tops_id_org = Suit }, Cap, Head, new() { head_id_org = Cap } },
        { new() { acce3_id_org = 777 }, Ring, Accessory1, new() { acce1_id_org = Ring } },
    };

    [Theory, MemberData(nameof(Wearing))]
    public void PreviewCombinesNewItemWithWornEquipment(AvatarDisplay worn, int item, EquipSite site, AvatarDisplay expected)
    {
        var viewer = Open<AvatarViewer>();
        viewer.BaseAvatar = worn;
        // Fields that a row does not name are compared as well, so an item left on another site
        // makes the test fail.
        Assert.Equivalent(expected, viewer.CreateEquipChangeAvatar(item, site), strict: true);
        Assert.Equal(site, viewer.GetEquipSite(GlobalResources.instance.itemData.Find(item)!));
    }

    [Fact]
    public void AccessoriesHaveNoCharacterPreview() =>
        Assert.Null(Open<AvatarViewer>().PreviewStart(GlobalResources.instance.itemData.Find(Ring)!));
}
