using System.Collections;

/// <summary>A pet that follows a character.</summary>
public sealed partial class PetController : Component
{
    const string ANIM_STANDBY = "standby", ANIM_MOVE = "move";

    static readonly Vector3 normalPosOffset = new(-0.4f, 1.4f, -0.3f), mountPosOffset = new(-0.4f, 0.7f, -0.3f);

    /// <summary>Additional offset that keeps the pet's model away from the owner's large head and hair.</summary>
    static readonly Vector3 ElbowRoom = new(-0.26f, 0.04f, 0);

    static SceneObject? _spownPetRoot;

    Animator? petAnimation;
    SceneObject? petModel;
    List<Renderer> petRenderers = [];

    /// <summary>Character that the pet follows.</summary>
    public FieldPlayerController? ownerPlayerCtrler { get; private set; }

    /// <summary>Quality level of the requested pet model.</summary>
    public GraphicConfig.QualityType modelQuality { get; private set; }

    public PetsElement? petElement { get; private set; }

    /// <summary>Position of the pet relative to its owner.</summary>
    public Vector3 posOffset => ownerPlayerCtrler is { isMounted: true } ? mountPosOffset : normalPosOffset;

    /// <summary>Whether the pet is shown. When it appears, it is already beside its owner.</summary>
    public bool isVisible
    {
        get;
        set
        {
            field = value;
            petModel?.Active = value;
            if (value)
                UpdateState(isForce: true);
        }
    }

    /// <summary>Parent object of other players' pets. It is removed together with the map.</summary>
    static SceneObject spownPetRoot => _spownPetRoot.Exists() ? _spownPetRoot : _spownPetRoot = new("SpownPetRoot");

    /// <summary>Creates a pet that follows a character. The pet's model is loaded later.</summary>
    public static PetController? Create(FieldPlayerController? owner, PetsElement? pet, GraphicConfig.QualityType quality)
    {
        if (!owner.Exists() || pet is null)
            return null;
        var follower = new SceneObject(nameof(PetController)).Add<PetController>();
        follower.Init(owner, pet, quality);
        return follower;
    }

    /// <summary>Changes the kind of pet or the quality level of its model.</summary>
    public void Init(FieldPlayerController owner, PetsElement pet, GraphicConfig.QualityType quality)
    {
        ownerPlayerCtrler = owner;
        petElement = pet;
        modelQuality = quality;
        if (owner.IsOwnPC)
            Object.KeepAcrossScenes();
        else
            Object.SetParent(spownPetRoot, keepWorld: false);
        StartTask(LoadModel(pet, quality));
    }

    /// <summary>Sets the opacity of the pet, because it fades in and out together with its owner.</summary>
    public void SetAlpha(float alpha)
    {
        foreach (var renderer in petRenderers)
            renderer.Opacity = alpha;
    }

    public void PlayAnimation(string animName)
    {
        if (petAnimation.Exists() && petAnimation.Current?.Name != animName && petAnimation.Has(animName))
            petAnimation.CrossFade(animName);
    }

    protected override void OnLateUpdate()
    {
        if (!ownerPlayerCtrler.Exists())
            Object.Destroy();
        else if (isVisible)
            UpdateState(isForce: false);
    }

    protected override void OnDestroy() => DropModel();

    IEnumerator LoadModel(PetsElement pet, GraphicConfig.QualityType quality)
    {
        SceneObject? loaded = null;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, asset) => loaded = asset as SceneObject,
            pet.FullModelPath + SceneManager.inst.graphicConfig.LowPetSuffix, AssetBundleManager.LoadPriority.Normal, AssetBundleManager.CacheLifeTime.Scene);
        // Ignores the loaded model if the owner is gone or has chosen another pet in the meantime.
        if (loaded is null || !ownerPlayerCtrler.Exists() || petElement != pet || modelQuality != quality)
            yield break;
        DropModel();
        petModel = loaded.Clone(Object);
        AvatarUtil.SetDetail(petModel, quality);
        petModel.Transform.LocalPosition = ElbowRoom;
        petAnimation = petModel.GetBelow<Animator>();
        petRenderers = petModel.GetAllBelow<Renderer>();
        isVisible = ownerPlayerCtrler is { isRendering: true, isHiding: false };
    }

    void DropModel()
    {
        if (petModel.Exists())
        {
            AvatarUtil.UnloadAvatar(petModel);
            petModel.Destroy();
        }
        petModel = null;
        petAnimation = null;
        petRenderers = [];
    }
}
