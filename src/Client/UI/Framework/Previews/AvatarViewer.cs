namespace GELM.Preview;

/// <summary>Shows a character in a preview, optionally with other clothes, a repeating gesture or a mount.</summary>
public partial class AvatarViewer : BaseViewer
{
    public AvatarViewer() : this(new() { defaultCameraPos = new(0, 1.3f, -3) }) { }

    protected AvatarViewer(PreviewSpace.PreviewSetting usual) : base(usual) { }

    protected override string spacePath => "GELM/Preview/AvatarViewer";

    public virtual AvatarPreviewPlayer? PreviewPlayer { get; protected set; }

    /// <summary>Appearance of the character without the previewed items.</summary>
    public AvatarDisplay? BaseAvatar { get; set; }

    public PreviewSpace.PreviewSetting? defaultPreviewSetting { get; set; }

    /// <summary>Whether the model has been loaded; also true if there is no character to load.</summary>
    public bool ModelLoadEnd => !PreviewPlayer.Exists() || !PreviewPlayer.isLoading;

    public TaskHandle PreviewStart() => PreviewStart(previewSetting);

    public TaskHandle PreviewStart(PreviewSpace.PreviewSetting setting) => Start(setting, BaseAvatar);

    public TaskHandle PreviewStart(AvatarDisplay? avatar) => Start(previewSetting, avatar);

    public TaskHandle PreviewStart(int equipItemId, EquipSite eqSite) => Start(previewSetting, CreateEquipChangeAvatar(equipItemId, eqSite));

    public TaskHandle PreviewStart(int rightHand, int leftHand, int head, int tops, int bottoms,
        int acce1, int acce2, int acce3, int acce4, int acce5, int acce6, int acce7, int acce8) => Start(previewSetting, UpdatePreviewAvatarDisplay(
            [(rightHand, EquipSite.RightHand), (leftHand, EquipSite.LeftHand), (head, EquipSite.Head), (tops, EquipSite.Tops), (bottoms, EquipSite.Bottoms),
            (acce1, EquipSite.Accessory1), (acce2, EquipSite.Accessory2), (acce3, EquipSite.Accessory3), (acce4, EquipSite.Accessory4),
            (acce5, EquipSite.Accessory5), (acce6, EquipSite.Accessory6), (acce7, EquipSite.Accessory7), (acce8, EquipSite.Accessory8)]));

    /// <summary>Shows the character wearing an item. Returns null if the item cannot be worn.</summary>
    public TaskHandle? PreviewStart(ItemElement item)
    {
        if (!isEnableItemKind(item))
            return null;
        var site = GetEquipSite(item);
        return AccessorySites.Contains(site) && item.isArmor ? null : PreviewStart(item.itemNo, site);
    }

    /// <summary>Changes the appearance of the character without resetting the camera.</summary>
    public void PreviewUpdate(AvatarDisplay? avatar) => Show(avatar);

    public void PreviewEnd() => DestroyModel();

    /// <summary>Takes a picture of the character. The view in the panel stays unchanged.</summary>
    public Texture GetPreviewImage(int width, int height, bool isReset = false)
    {
        var camera = space.previewCamera;
        var shown = space.previewCamera.Target;
        var texture = new RenderTexture(width, height, "picture of a preview");
        camera.Target = texture;
        camera.Render();
        camera.Target = shown;
        var picture = UIUtil.CopyTexture(texture);
        texture.Destroy();
        return picture;
    }

    protected override void OnCreate()
    {
        var constants = GlobalResources.instance.constData;
        emotionEndDelay = constants.emotionEndTime;
        emotionStartDelay = constants.emotionStartTime;
        BaseAvatar = PlayerController.inst.Exists() ? PlayerController.inst.ownAvatarDisplay : null;
        bgmVolume = liveSound?.bgmVolume ?? 0;
    }

    protected override void OnDisable() => SetBgmVolume(1);

    protected override void OnDestroy()
    {
        DestroyModel();
        base.OnDestroy();
    }

    protected void PreviewStartSetup(PreviewSpace.PreviewSetting setting)
    {
        space.SetPreviewSetting(setting);
        space.ResetPreviewSpace();
        CheckPreviewObj();
        ResetEmotion();
        ResetMount();
    }

    protected virtual void CheckPreviewObj() => CheckPreviewObj<AvatarPreviewPlayer>();

    protected void CheckPreviewObj<T>() where T : AvatarPreviewPlayer, new()
    {
        // Shows the stage again, because the previous preview may have hidden it when it ended.
        space.modelRoot.Object.Active = true;
        if (PreviewPlayer.Exists())
            return;
        previewModelObj = new SceneObject("PreviewModel", space.modelRoot.Object);
        PreviewPlayer = previewModelObj.Add<T>();
    }

    TaskHandle Start(PreviewSpace.PreviewSetting setting, AvatarDisplay? avatar)
    {
        PreviewStartSetup(setting);
        return Show(avatar);
    }

    TaskHandle Show(AvatarDisplay? avatar)
    {
        CheckPreviewObj();
        return PreviewPlayer!.DisplayStart(avatar, space.previewCamera);
    }

    void DestroyModel()
    {
        if (!PreviewPlayer.Exists())
            return;
        space.modelRoot.Object.Active = false;
        PreviewPlayer.DestroyRequest();
        PreviewPlayer = null;
        previewModelObj = null;
    }
}
