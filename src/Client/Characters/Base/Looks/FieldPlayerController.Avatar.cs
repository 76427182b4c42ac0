using static FieldPlayerController.ActionAnimationType;

// The character's visible model.
public partial class FieldPlayerController
{
    /// <summary>Number of requested models. It identifies the newest request, because only that model is shown.</summary>
    public int avatarGenerateIndex;

    /// <summary>Categories of the equipped weapons, and categories of the visible weapons.</summary>
    public byte rightEquipWeaponType = AvatarUtilBase.defaultWeaponCategory, leftEquipWeaponType, dualEquipWeaponType;
    public byte rightAvatarWeaponType = AvatarUtilBase.defaultWeaponCategory, leftAvatarWeaponType, dualAvatarWeaponType;

    public AvatarDisplay avatarDisplay = new();
    public StashAvatar stashAvatar { get; } = new();

    /// <summary>The character's own appearance, even while another one is shown.</summary>
    public AvatarDisplay ownAvatarDisplay => stashAvatar.prev_avatar ?? avatarDisplay;

    /// <summary>The character's model; null until the first one is loaded.</summary>
    public SceneObject? avatarObject { get; private set; }

    /// <summary>Component that plays the model's animations.</summary>
    public Animator? charAnim { get; private set; }

    public bool charAnimEnable
    {
        get => charAnim is { Enabled: true };
        set => charAnim?.Enabled = value;
    }

    /// <summary>Frequently used bones, cached to avoid searching for them.</summary>
    public Transform? masterBone { get; private set; }
    public Transform? viewModelTrans { get; private set; }
    public Transform? rightWeaponTrans { get; private set; }
    public Transform? leftWeaponTrans { get; private set; }

    public Renderer? viewModelRenderer { get; private set; }
    public bool IsModelRender => viewModelRenderer.Exists() && viewModelRenderer.Enabled;
    public GraphicConfig.QualityType currentGraphicQuality { get; private set; }

    /// <summary>Returns the first bone of the model with this name; null if there is none.</summary>
    public Transform? getBone(string name) => avatarObject.Exists() ? avatarObject.FindDeep(name)?.Transform : null;

    /// <summary>Replaces the character's model.</summary>
    public virtual void SetAvatar(SceneObject model, AvatarDisplay? display, GraphicConfig.QualityType quality,
        bool addAnimation = true, FixedAvatarType fixedType = FixedAvatarType.None)
    {
        TakeOff(avatarObject);
        avatarDisplay = display ?? new();
        fixedAvatarType = fixedType;
        if (!isFixedAvatar)
            ProfileIcon.OutdateFace(playerNo);
        currentGraphicQuality = quality;
        Wear(model);
        LearnJump(addAnimation);
        BeginStanding();
        if (isSheathe)
        {
            SheatheWeapon(isRight: false);
            SheatheWeapon(isRight: true);
        }
        else
            SheatheCancel();
        if (isHiding)
            ChangeModelRendererForHide(true);
    }

    protected void Wear(SceneObject model)
    {
        avatarObject = model;
        model.SetParent(Object, keepWorld: false);
        model.Transform.Place(Vector3.Zero, Quaternion.Identity, new(1 + ScaleAdd));
        charAnim = model.GetBelow<Animator>() ?? model.Add<Animator>();
        viewModelTrans = getBone(avatargen.boneName_Hips);
        rightWeaponTrans = getBone(avatargen.boneName_RightWeapon);
        leftWeaponTrans = getBone(avatargen.boneName_LeftWeapon);
        rightWeaponObj = null;
        leftWeaponObj = null;
        viewModelRenderer = viewModelTrans?.Object.Get<Renderer>() ?? model.GetBelow<Renderer>();
        masterBone = (charAnim.Object.Find(Skeleton.Master) ?? new(Skeleton.Master, charAnim.Object)).Transform;
        _awaited = null;
        UpdateDetail();
        PlaceModel();
        if (!isRendering)
            CommonUtilBase.RenderChange(Object, false);
        FadeWhatIsNew();
    }

    /// <summary>Applies the detail levels that the player has chosen for this type of character and for mounts.</summary>
    public void UpdateDetail()
    {
        // Does nothing before the first map is loaded, because characters then exist only as previews in windows.
        if (!SceneManager.inst.Exists())
            return;
        var graphics = SceneManager.inst.graphicConfig;
        AvatarUtil.SetDetail(avatarObject, graphics.GetAvatarQuality(this));
        AvatarUtil.SetDetail(mountParam?.gameObject, graphics.quality_Monster);
    }

    static void TakeOff(SceneObject? model)
    {
        if (!model.Exists())
            return;
        AvatarUtil.UnloadAvatar(model);
        model.SetParent(null, keepWorld: false);
        model.Destroy();
    }

    // The repeating animation of a jump starts when the character stops rising.
    void LearnJump(bool addAnimation)
    {
        var row = GetSysMotion(JumpBegin);
        if (row is null || !charAnim.Exists())
            return;
        if (addAnimation && !charAnim.Has(row.motion_name) && !IsMonsterShaped)
        {
            var animator = charAnim;
            MotionManager.instance.GetAnimationClip(clip =>
            {
                if (clip is null || !animator.Exists())
                    return;
                animator.Add(clip, row.motion_name);
                jumpUpAnimTime = clip.Length;
            }, row);
        }
        jumpUpAnimTime = charAnim[row.motion_name]?.Length ?? jumpUpAnimTime;
    }

    void BeginStanding()
    {
        if (isDead)
            AnimPlayWrapper(GetSysMotion(DeadDown));
        else if (!isMounted && emotionEle is { loopFlag: true } emotion)
        {
            EmotionInit();
            StartEmotion(emotion);
        }
        else
        {
            EmotionInit();
            SetStandbyAnimation();
        }
    }
}
