/*
 * Swaps the character's model for a mount's model and swaps it back when the ride ends.
 * StartMountTask loads and clones the mount, then MountUp stores the character's model and weapons
 * in the ride and seats that model on the mount; EndMountTask takes them out again. The field
 * mountParam ties these steps together: it is set before loading begins and cleared first when the
 * ride ends. Work that finishes late compares it with its own ride and gives up if they differ.
 */
using System.Collections;

// Riding: the mount's model replaces the character's model, which then sits on the mount.
public partial class FieldPlayerController
{
    /// <summary>Fraction of a character's height while it is sitting.</summary>
    const float Seated = 0.8f;

    /// <summary>The current ride, from the player's request to its end; null if there is none.</summary>
    public MountParam? mountParam { get; protected set; }
    /// <summary>
    /// True as soon as the request is made, so also while the mount's mesh is still loading and the
    /// character is still standing.
    /// </summary>
    public bool isMounted => mountParam is not null;

    /// <summary>Position of the name tag: just above the head, whether the character is standing or riding.</summary>
    public Vector3 headPosition
    {
        get
        {
            var place = Transform.Position;
            var height = tall * (1 + ScaleAdd);
            // X and Z come from the character, only Y from the seated model. With tall 1.8 and
            // ScaleAdd 0.5 the height is 2.7, so the tag is 2.7 above the feet when standing and
            // 2.16 above the rider's origin when riding. While the mount is loading, playerObject
            // is null and the standing height applies.
            return mountParam?.playerObject is { IsDestroyed: false } rider
                ? place with { Y = rider.Transform.Position.Y + height * Seated } : place with { Y = place.Y + height };
        }
    }

    /// <summary>
    /// Returns null, and leaves a current ride as it is, if the id is unknown.
    /// </summary>
    public TaskHandle? StartMount(int mountId, bool immediate = false) =>
        GlobalResources.instance.mountData.Find(mountId) is { } mount ? StartMount(mount, immediate) : null;

    public TaskHandle StartMount(MountElement mount, bool immediate = false) => StartTask(StartMountTask(mount, immediate));
    public TaskHandle? EndMount(bool immediate = false) => isMounted ? StartTask(EndMountTask(immediate)) : null;
    public virtual void ResetMount() => EndMount(immediate: true);

    protected virtual IEnumerator StartMountTask(MountElement mount, bool immediate)
    {
        // EndMountTask takes the ride to undo from mountParam, so it has to run before the field
        // receives the new ride.
        EndMount(immediate: true);
        mountParam = new(mount);
        var ride = mountParam;
        var registry = SceneManager.mobManager;
        if (registry.GetMountMesh(mount.modelPath) is null)
            yield return registry.LoadMountResourceToCache(mount.modelPath);
        // Stops here if the ride has ended in the meantime, or another one has begun.
        if (mountParam != ride)
            yield break;
        // The mesh can still be missing after loading. The character's model has not been touched
        // yet, so clearing the field is enough to undo the request.
        if (registry.GetMountMesh(mount.modelPath) is not { } mesh)
        {
            mountParam = null;
            yield break;
        }
        // A clone, because EndMountTask destroys the ride's object while the registry's mesh must
        // remain for later rides.
        ride.gameObject = mesh.Clone();
        UpdateDetail();
        // May be null if the model has no such node. MountUp then seats the rider on the mount's
        // root, and EndMountTask uses the character's own position.
        ride.jointTransform = ride.gameObject.FindDeep(MountExec.MountPositionName)?.Transform;
        ride.animation = ride.gameObject.GetBelow<Animator>();
        RaiseDust();
        if (!immediate)
            SceneManager.soundManager.AddSound("Sound/315_SADDLE", Transform.Position);
        MountUp(ride);
    }

    /// <summary>Shows the dust and wind effects of a ride. They are removed when the map changes.</summary>
    public void RaiseDust()
    {
        if (mountParam is not { gameObject: not null } ride)
            return;
        // The effect is handed over in a callback, possibly after the ride has ended, so Take
        // decides whether it is kept.
        EffectManager.instance.StartEffect(effect => ride.dustEffect = Take(effect, ride), MountExec.MoveDustEffectID, 1);
        EffectManager.instance.StartEffect(effect => ride.windEffect = Take(effect, ride), MountExec.MoveWindEffectID, 1);
    }

    protected virtual IEnumerator EndMountTask(bool immediate)
    {
        var ride = mountParam;
        // Cleared before anything is restored, so that a waiting StartMountTask, a late effect or
        // a second EndMount sees that this ride is over.
        mountParam = null;
        // A ride that ends while its mesh is loading has not reached MountUp, so there is no model
        // to swap back.
        if (ride is null || fixedAvatarType != FixedAvatarType.Mount_Monster)
            yield break;
        // Read now, because the joint belongs to the mount's model, which is destroyed below.
        var saddle = ride.jointTransform?.Position ?? Transform.Position;
        avatarObject = null;
        stashAvatar.Pop(this);
        if (ride.playerObject.Exists())
        {
            SetAvatar(ride.playerObject, avatarDisplay, currentGraphicQuality, addAnimation: false);
            rightWeaponObj = ride.rightWeaponObj;
            leftWeaponObj = ride.leftWeaponObj;
            CommonUtilBase.RenderChange(ride.playerObject, isRendering && !isHiding);
        }
        // Kill sets isDead before it calls ResetMount, so a dying character is neither lifted to
        // the saddle nor made to stand idle.
        if (!isDead)
        {
            if (!immediate && Transform.Position.Y < saddle.Y)
            {
                Transform.Position = saddle;
                // Counts as a jump, so that UpdateJump lets the character drop from the saddle and
                // calls Land when it touches the ground.
                jumpCount = 1;
            }
            else
                DoIdling();
        }
        // Must follow the restoring above, because MountUp made the rider's model a child of this
        // object.
        ride.gameObject?.Destroy();
        EffectManager.instance.RemoveEffect(ride.dustEffect);
        EffectManager.instance.RemoveEffect(ride.windEffect);
    }

    void MountUp(MountParam ride)
    {
        EmotionInit();
        StopSkill(false);
        ResetInputType();
        StopDamageHitEffect();
        if (!isSheathe)
            SheatheCancel();
        // Starts while avatarObject is still the character's own model; the mount takes its place
        // below.
        StartEmotion(GlobalResources.instance.emotionData.Find(MountExec.MountPlayerEmotionID));
        WeaponDispChange(true);
        // EndMountTask restores the character from these three references.
        ride.playerObject = avatarObject;
        ride.rightWeaponObj = rightWeaponObj;
        ride.leftWeaponObj = leftWeaponObj;
        avatarObject = null;
        if (!stashAvatar.Has)
            stashAvatar.Stash(this);
        SetAvatar(ride.gameObject!, avatarDisplay, currentGraphicQuality, addAnimation: false, FixedAvatarType.Mount_Monster);
        ride.playerObject?.SetParent(ride.jointTransform?.Object ?? ride.gameObject, keepWorld: false);
        // The rider inherits the mount's scale, so its own is reset to one. With ScaleAdd 0.5,
        // keeping 1.5 on both would show the rider at 2.25.
        ride.playerObject?.Transform.Place(Vector3.Zero, Quaternion.Identity, Vector3.One);
        CommonUtilBase.RenderChange(ride.gameObject, isRendering && !isHiding);
    }

    EffectController? Take(EffectController? effect, MountParam ride)
    {
        if (effect is null)
            return null;
        // The character may be gone, or the ride over or replaced, by the time the effect arrives.
        // Nothing else would then remove it.
        if (!this.Exists() || mountParam != ride)
        {
            EffectManager.instance.RemoveEffect(effect);
            return null;
        }
        // The effect has to last for the whole ride; EndMountTask removes it.
        effect.autoDestroy = false;
        effect.Transform.LocalScale = new(ride.element.effectScale);
        effect.Object.SetParent(Object, keepWorld: false);
        return effect;
    }

    // Mounts raise dust only where their hooves touch dry ground.
    void UpdateMountEffect()
    {
        if (mountParam is null)
            return;
        var isSeen = isRendering && !isHiding && !_isWading;
        var isRunning = charAnim?.Current?.Name == GetAnimationName(ActionAnimationType.Run);
        foreach (var effect in (ReadOnlySpan<EffectController?>)[mountParam.dustEffect, mountParam.windEffect])
        {
            if (!effect.Exists())
                continue;
            effect.Object.Active = isSeen;
            foreach (var cloud in effect.particles)
            {
                // Acts only on a change, so that Play and Stop are not repeated in every frame.
                if (cloud.IsPlaying != isRunning)
                    Switch(cloud, isRunning);
            }
        }

        static void Switch(ParticleSystem cloud, bool isOn)
        {
            if (isOn)
                cloud.Play();
            else
                cloud.Stop();
        }
    }
}
