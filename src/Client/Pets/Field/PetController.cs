using System.Collections;

/// <summary>The pet that follows a character.</summary>
public sealed class PetController : Component
{
    const string ANIM_STANDBY = "standby", ANIM_MOVE = "move";

    static readonly Vector3 normalPosOffset = new(-0.4f, 1.4f, -0.3f), mountPosOffset = new(-0.4f, 0.7f, -0.3f);

    /// <summary>Heads and hair are wide here: the model keeps clear of them.</summary>
    static readonly Vector3 ElbowRoom = new(-0.26f, 0.04f, 0);

    static SceneObject? _spownPetRoot;

    Animator? petAnimation;
    SceneObject? petModel;
    List<Renderer> petRenderers = [];

    /// <summary>The character that it follows.</summary>
    public FieldPlayerController? ownerPlayerCtrler { get; private set; }

    /// <summary>The quality in which its model was asked for.</summary>
    public GraphicConfig.QualityType modelQuality { get; private set; }

    public PetsElement? petElement { get; private set; }

    /// <summary>Where it goes beside its owner.</summary>
    public Vector3 posOffset => ownerPlayerCtrler is { isMounted: true } ? mountPosOffset : normalPosOffset;

    /// <summary>A pet that appears stands at its place already.</summary>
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

    /// <summary>Those of other players go with the field.</summary>
    static SceneObject spownPetRoot => _spownPetRoot.Exists() ? _spownPetRoot : _spownPetRoot = new("SpownPetRoot");

    /// <summary>Lets a pet follow somebody. Its model comes later.</summary>
    public static PetController? Create(FieldPlayerController? owner, PetsElement? pet, GraphicConfig.QualityType quality)
    {
        if (!owner.Exists() || pet is null)
            return null;
        var follower = new SceneObject(nameof(PetController)).Add<PetController>();
        follower.Init(owner, pet, quality);
        return follower;
    }

    /// <summary>Makes another pet of it, or the same one in another quality.</summary>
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

    /// <summary>How solid it is seen: it fades with its owner.</summary>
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
        // Meanwhile the owner may have gone, or taken out another one.
        if (loaded is null || !ownerPlayerCtrler.Exists() || petElement != pet || modelQuality != quality)
            yield break;
        DropModel();
        petModel = loaded.Clone(Object);
        AvatarUtil.SetDetail(petModel, quality);
        petModel.Transform.LocalPosition = ElbowRoom;
        petAnimation = petModel.GetBelow<Animator>();
        petRenderers = petModel.GetAllBelow<Renderer>();
        isVisible = ownerPlayerCtrler.isRendering;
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

    // How a pet keeps beside its owner.

    const float AtItsPlace = 0.001f, NearItsPlace = 0.25f * 0.25f, StandsStill = 0.010000001f;

    /// <summary>Nobody falls this far behind by himself: the owner was carried away.</summary>
    const float LeftBehind = 12 * 12;

    enum ActionState { Idle, MoveWait, Move, AdjustMove }

    ActionState actionState;

    /// <summary>Goes a step towards its place beside the owner, or all the way at once.</summary>
    public void UpdateState(bool isForce)
    {
        if (!ownerPlayerCtrler.Exists())
            return;
        // The rider sits higher than the ground on which the animal stands.
        var anchor = ownerPlayerCtrler.mountParam?.playerObject is { IsDestroyed: false } rider ? rider.Transform : ownerPlayerCtrler.Transform;
        var target = anchor.Position + Vector3.Transform(posOffset * (1 + ownerPlayerCtrler.ScaleAdd), anchor.Rotation);
        var way = target - Transform.Position;
        var distance = way.LengthSquared();
        if (isForce || distance > LeftBehind)
        {
            Transform.Position = target;
            Transform.Rotation = anchor.Rotation;
            return;
        }
        if (distance <= AtItsPlace && actionState == ActionState.Idle)
        {
            Rest();
            return;
        }
        if (distance < NearItsPlace && IsOwnerStill(ownerPlayerCtrler))
        {
            actionState = distance > AtItsPlace ? ActionState.AdjustMove : ActionState.Idle;
            Rest();
        }
        else if (actionState == ActionState.Idle)
        {
            actionState = ActionState.Move;
            restingSince = Clock.Now;
        }
        else
        {
            restingSince = Clock.Now;
            PlayAnimation(ANIM_MOVE);
        }
        Transform.Rotation = anchor.Rotation;
        if (actionState is ActionState.Move or ActionState.AdjustMove)
            Transform.Position += way * Math.Min((float)Clock.Delta * ownerPlayerCtrler.runSpeed, 1);
    }

    static bool IsOwnerStill(FieldPlayerController owner) =>
        !owner.isAnyActionNotEmotion && owner.moveDirection.X * owner.moveDirection.X + owner.moveDirection.Z * owner.moveDirection.Z < StandsStill;

    // What a pet does while there is nothing to do.

    const string ANIM_LOOK = "look", ANIM_SLEEP = "sleep", ANIM_JOY = "joy";

    /// <summary>Seconds between two looks around, for a look, without anything new until it falls asleep, and for its joy.</summary>
    const double LookEvery = 11, LookFor = 3, SleepAfter = 40, JoyFor = 3;

    double restingSince, joyUntil;

    /// <summary>Lets it be glad with its owner.</summary>
    public void Rejoice()
    {
        if (Clock.Now >= joyUntil)
            CallOut();
        joyUntil = Clock.Now + JoyFor;
        restingSince = Clock.Now;
    }

    /// <summary>All forms of a line have one voice, which grows deeper with them.</summary>
    void CallOut()
    {
        if (isVisible && petElement is { } pet && GlobalResources.instance.petsData.Find(pet.base_pet_no) is { } first && SceneManager.soundManager.Exists())
            SceneManager.soundManager.AddSound(sound => sound.Vary(0.05f, 1.23f - 0.13f * pet.rank), $"Sound/pet/{first.model_path}", Transform.Position);
    }

    void Rest()
    {
        if (ownerPlayerCtrler is { isEmotioning: true, isMounted: false, isLoopEmotioning: false })
            Rejoice();
        var resting = Clock.Now - restingSince;
        PlayAnimation(Clock.Now < joyUntil ? ANIM_JOY
            : resting > SleepAfter ? ANIM_SLEEP
            : resting % LookEvery > LookEvery - LookFor ? ANIM_LOOK
            : ANIM_STANDBY);
    }
}
