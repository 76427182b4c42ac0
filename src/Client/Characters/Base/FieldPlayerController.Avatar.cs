public partial class FieldPlayerController
{
    /// <summary>Counts the models that were asked for; only the newest is put on.</summary>
    public int avatarGenerateIndex;

    /// <summary>Kinds of the weapons that are seen.</summary>
    public byte rightAvatarWeaponType, leftAvatarWeaponType, dualAvatarWeaponType;

    /// <summary>The model, none before the first is there.</summary>
    public SceneObject? avatarObject { get; private set; }

    /// <summary>Plays the model's motions.</summary>
    public Animator? charAnim { get; private set; }

    /// <summary>Kinds of the weapons that are worn.</summary>
    public byte rightEquipWeaponType, leftEquipWeaponType, dualEquipWeaponType;

    public AvatarDisplay avatarDisplay = new();

    /// <summary>The bones, and those of them that are asked for often.</summary>
    public Transform? masterBone { get; protected set; }
    public Transform? viewModelTrans { get; protected set; }
    public Transform? rightWeaponTrans { get; protected set; }
    public Transform? leftWeaponTrans { get; protected set; }
    public SceneObject? rightWeaponObj { get; protected set; }
    public SceneObject? leftWeaponObj { get; protected set; }
    public Renderer? viewModelRenderer { get; protected set; }
    public bool IsModelRender => viewModelRenderer.Exists() && viewModelRenderer.Enabled;

    /// <summary>The first bone of a name.</summary>
    public Transform? getBone(string name) => avatarObject?.FindDeep(name)?.Transform;

    /// <summary>Puts on a model in place of the one before.</summary>
    public virtual void SetAvatar(SceneObject model)
    {
        if (avatarObject.Exists())
            avatarObject.Destroy();
        model.SetParent(Object, keepWorld: false);
        model.Transform.Place(Vector3.Zero, Quaternion.Identity, Vector3.One);
        (avatarObject, charAnim) = (model, model.GetBelow<Animator>() ?? model.Add<Animator>());
        _seenRotation = Transform.Rotation;
        if (IsMob)
            PlayMotion(_isRunning);
        else
            StartTask(LearnMotions(charAnim));
    }
}
