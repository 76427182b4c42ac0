using static FieldPlayerController.ActionAnimationType;

// Characters sheathe their weapons after standing idle for a while, and draw them for their next action.
public partial class FieldPlayerController
{
    public const float sheatheMaxTime = 3;

    static readonly Vector3 Mirrored = new(-1, 1, 1);

    protected double sheatheCountStartTime = double.NegativeInfinity;
    double sheatheStartTime;
    float sheatheRightWeaponHideTime = 0.4f, sheatheLeftWeaponHideTime = 0.4f, sheatheMotionLength = 0.8f;
    bool isSheatheCount, isSheathMotion, isRightWeaponsheathe, isLeftWeaponsheathe;

    public bool isSheathe { get; private set; }

    SheatheSettingsElement? SheatheRow =>
        GlobalResources.instance.sheatheSettingsData.Find(rightAvatarWeaponType, leftAvatarWeaponType, dualAvatarWeaponType);

    public void SetSheatheCount(double startTime)
    {
        if (!IsMonsterShaped)
        {
            isSheatheCount = true;
            sheatheCountStartTime = startTime;
        }
    }

    /// <summary>Starts the animation in which the weapons are sheathed.</summary>
    public void SheatheMotionPlay()
    {
        if (IsMonsterShaped)
            return;
        isSheatheCount = false;
        isSheathMotion = true;
        sheatheStartTime = Clock.Now;
        var row = Find(rightAvatarWeaponType, dualAvatarWeaponType, "close");
        AnimCrossFadeWrapper(row);
        if (row is not null && charAnim?[row.motion_name] is { } motion)
            sheatheMotionLength = motion.Length;
        if (SheatheRow is not { sheath_datas: [var right, var left] })
            return;
        sheatheRightWeaponHideTime = right.set_start_time;
        sheatheLeftWeaponHideTime = left.set_start_time;
        isLeftWeaponsheathe |= left.storage_name.Length == 0 || left.set_start_time <= 0;
    }

    /// <summary>Moves a weapon from the hand to its sheath. Weapons without a sheath stay in the hand.</summary>
    public void SheatheWeapon(bool isRight)
    {
        if (IsMonsterShaped)
            return;
        FindWeaponObject();
        if (isRight)
            isRightWeaponsheathe = true;
        else
            isLeftWeaponsheathe = true;
        if ((isRight ? rightWeaponObj : leftWeaponObj) is not { IsDestroyed: false } weapon
            || SheatheRow?.sheath_datas[isRight ? 0 : 1] is not { storage_name.Length: > 0 } place || getBone(place.storage_name) is not { } bone)
            return;
        weapon.SetParent(bone.Object, keepWorld: false);
        weapon.Transform.Place(place.set_position, Angles.ToRotation(place.set_rotation), isRight ? Vector3.One : Mirrored);
    }

    /// <summary>
    /// Resets the idle time. If a weapon is already sheathed, the sheathing animation is finished; otherwise it is cancelled.
    /// </summary>
    public void SheatheCountCancel()
    {
        if (IsMonsterShaped)
            return;
        isSheatheCount = false;
        if (!isSheathMotion)
            return;
        // An empty left hand always counts as sheathed, so it is ignored here.
        if (isRightWeaponsheathe || isLeftWeaponsheathe && leftWeaponObj.Exists())
            FinishSheathing();
        else
            SheatheCancel();
    }

    /// <summary>Puts the sheathed weapons back into the hands.</summary>
    public void SheatheCancel()
    {
        if (IsMonsterShaped)
            return;
        if (!isHiding)
        {
            if (isRightWeaponsheathe || isLeftWeaponsheathe)
                FindWeaponObject();
            TakeInHand(ref isRightWeaponsheathe, rightWeaponObj, rightWeaponTrans, Vector3.One);
            TakeInHand(ref isLeftWeaponsheathe, leftWeaponObj, leftWeaponTrans, Mirrored);
        }
        isSheathe = false;
        isSheatheCount = false;
        isSheathMotion = false;
    }

    /// <summary>Sheathes the weapons at once, without an animation.</summary>
    protected void PutWeaponsAway()
    {
        SheatheWeapon(isRight: true);
        SheatheWeapon(isRight: false);
        isSheathe = true;
        isSheathMotion = false;
        AnimCrossFadeWrapper(GetSysMotion(Standby), 0);
    }

    protected bool IsPuttingAway => isSheathMotion;

    protected void StartSheatheCount()
    {
        if (!isSheathe && !isSheatheCount && !isHiding && charAnimEnable)
            SetSheatheCount(Clock.Now);
    }

    void UpdateSheatheCount()
    {
        if (isSheatheCount && isEmotioning)
            SheatheCountCancel();
        if (isSheatheCount && Clock.Now > sheatheCountStartTime + sheatheMaxTime)
            SheatheMotionPlay();
    }

    /// <summary>Whether the character is sheathing its weapons. It cannot do anything else meanwhile.</summary>
    protected bool UpdateSheathing()
    {
        if (!isSheathMotion && (!isSheathe || isRightWeaponsheathe && isLeftWeaponsheathe))
            return false;
        if (!isRightWeaponsheathe && Clock.Now > sheatheStartTime + sheatheRightWeaponHideTime)
            SheatheWeapon(isRight: true);
        if (!isLeftWeaponsheathe && Clock.Now > sheatheStartTime + sheatheLeftWeaponHideTime)
            SheatheWeapon(isRight: false);
        if (isSheathMotion && Clock.Now > sheatheStartTime + sheatheMotionLength)
            FinishSheathing();
        return true;
    }

    void FinishSheathing()
    {
        isSheathe = true;
        isSheathMotion = false;
        AnimCrossFadeWrapper(GetSysMotion(Standby));
    }

    static void TakeInHand(ref bool isAway, SceneObject? weapon, Transform? hand, Vector3 scale)
    {
        if (isAway && weapon.Exists() && hand is { Object.IsDestroyed: false })
        {
            weapon.SetParent(hand.Object, keepWorld: false);
            weapon.Transform.Place(Vector3.Zero, Quaternion.Identity, scale);
        }
        isAway = false;
    }
}
