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

    /// <summary>Whether it only stands in a window.</summary>
    public virtual bool IsAvatarPrview => false;

    /// <summary>Nobody can ride yet.</summary>
    public bool isMounted => false;

    public void StartMount(MountElement mount)
    {
    }

    public void EndMount()
    {
    }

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
