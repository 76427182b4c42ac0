using System.Collections;

/// <summary>A character that exists only as a preview in a window.</summary>
public class AvatarPreviewPlayer : FieldPlayerController
{
    static readonly Vector3 OutOfView = new(10000, -10000, -10000);

    int builds;
    bool m_destroyReq;
    Camera? previewCamera;

    /// <summary>Whether a model is still being built.</summary>
    public bool isLoading => builds > 0;

    public override bool IsAvatarPrview => true;

    /// <summary>Effect of a gesture. It faces the preview's camera.</summary>
    public override EffectController? m_emotion_effect
    {
        get => base.m_emotion_effect;
        set
        {
            base.m_emotion_effect = value;
            if (value.Exists())
                AvatarUtil.SetBillBoardCamera(previewCamera, value.Object);
        }
    }

    /// <summary>Shows an appearance. The coroutine ends when the model is complete.</summary>
    public virtual TaskHandle DisplayStart(AvatarDisplay? avatar, Camera? previewCamera)
    {
        this.previewCamera = previewCamera;
        SetupAvatarParam(avatar ?? new());
        // The coroutine does not run on this object, because it would stop if a window hides its preview while the model is being built.
        return CoroutineManager.Shared.StartTask(Display());
    }

    /// <summary>Hides the character at once, and destroys it as soon as no model is being built for it any more.</summary>
    public virtual void DestroyRequest()
    {
        Object.SetParent(null, keepWorld: false);
        Transform.LocalPosition = OutOfView;
        m_destroyReq = true;
    }

    /// <summary>Applies an appearance. A two-handed weapon in the right hand is replaced if the left hand also holds something.</summary>
    public void SetupAvatarParam(AvatarDisplay avatar)
    {
        avatarDisplay.set(avatar);
        avatarDisplay.isPrevModel = GELM.Preview.PreviewSpace.needsDaylight;
        if (avatar.leftweapon_id_org >= 1 && GlobalResources.instance.itemData.Find(avatar.rightweapon_id_org) is { dualEquip: false } right
            && ItemUtil.IsTwoHandWeapon(right.itemsubKind))
            avatarDisplay.rightweapon_id_org = GameConstants.DEFAULT_RIGHT_WEAPON_NO;
    }

    /// <summary>Gives the character a shadow, for previews that show the ground.</summary>
    public void CastShadow()
    {
        Init();
        CommonApiBase.SetLayer(Transform, MorvikLayerMask.inst.PREVIEW);
    }

    /// <summary>Whether one of the gesture's animations has a sound.</summary>
    public bool HasEmotionSound(EmotionElement emotion)
    {
        foreach (var type in (ReadOnlySpan<string>)[emotion.motion_type1, emotion.motion_type2, emotion.motion_type3])
        {
            if (FindEmotionMotion(emotion, type) is { soundPath.Length: > 0 })
                return true;
        }
        return false;
    }

    public TaskHandle StartMount(MountElement mount)
    {
        PutWeaponsAway();
        return StartMount(mount, immediate: true);
    }

    public TaskHandle? EndMount()
    {
        SheatheCancel();
        return EndMount(immediate: true);
    }

    public override void SetAvatar(SceneObject model, AvatarDisplay? display, Config.GraphicConfig.QualityType quality,
        bool addAnimation = true, FixedAvatarType fixedType = FixedAvatarType.None)
    {
        base.SetAvatar(model, display, quality, addAnimation, fixedType);
        CommonApiBase.SetLayer(model.Transform, MorvikLayerMask.inst.PREVIEW);
        if (fixedType == FixedAvatarType.Mount_Monster)
            AvatarUtil.SetPreviewShader(model);
        AvatarUtil.SetBillBoardCamera(previewCamera, model);
    }

    /// <summary>Sounds of previews have the same volume everywhere.</summary>
    protected override void AddMotionSound(Action<SoundController> done, SysmotionElement row) =>
        SceneManager.soundManager.AddSound2D(done, row.soundPath, PlayerController.inst.Transform.Position, row.soundDelay);

    protected override void OnStart()
    {
    }

    protected override void OnUpdate()
    {
        UpdateSysmotionSound();
        if (m_destroyReq && !isLoading)
            Object.Destroy();
    }

    protected override void OnLateUpdate()
    {
    }

    IEnumerator Display()
    {
        builds++;
        try
        {
            yield return AvatarUtil.SetAvatarTask(this, avatarDisplay, SceneManager.inst.Exists()
                ? SceneManager.inst.graphicConfig.GetPreviewAvatarQuality(this) : Config.GraphicConfig.QualityType.High);
        }
        finally
        {
            builds--;
        }
    }
}
