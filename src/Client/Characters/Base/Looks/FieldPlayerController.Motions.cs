using static FieldPlayerController.ActionAnimationType;

// Chooses a character's animation for each action. Players and NPCs have animations for their sex and weapon; monsters have their own.
public partial class FieldPlayerController
{
    /// <summary>Length of the weapon's prefix in the names of animations, such as "sw_run".</summary>
    const int WeaponPrefix = 3;

    static readonly string[] motionTypes =
        ["", "standby", "walk", "run", "jumpa", "jumpb", "jumpc", "stepf", "dead", "deaddown", "knockback", "knockback", "revival"];

    static readonly SysmotionElement[] mobSysMotionDic =
        [.. new[] { "", "standby", "move", "move", "jumpa", "jumpb", "jumpc", "stepf", "dead", "dead", "damage", "damage", "" }
            .Select(name => new SysmotionElement { motion_name = name })];

    readonly SysmotionElement?[] _motions = new SysmotionElement?[motionTypes.Length];
    (int sex, byte weapon, byte dual, bool isSheathe, bool isKnown) _motionsFor;

    /// <summary>The most recently requested animation, while it is still loading.</summary>
    SysmotionElement? _awaited;

    /// <summary>The animation for an action; null if there is none.</summary>
    public SysmotionElement? GetSysMotion(ActionAnimationType action)
    {
        if (IsMonsterShaped)
            return mobSysMotionDic[(int)action];
        if (action is <= None or > Revival)
            return null;
        // Results are cached until the weapons change, because this method is called in every frame.
        var now = (avatarDisplay.sex_no, rightAvatarWeaponType, dualAvatarWeaponType, isSheathe, true);
        if (_motionsFor != now)
        {
            _motionsFor = now;
            for (var i = 1; i < _motions.Length; i++)
                _motions[i] = FindMotion((ActionAnimationType)i);
        }
        return _motions[(int)action];
    }

    public string GetAnimationName(ActionAnimationType action) => GetSysMotion(action)?.motion_name ?? "";
    public static string GetMobAnimationName(ActionAnimationType action) => mobSysMotionDic[(int)action].motion_name;

    /// <summary>Plays an animation from its beginning, once it is loaded.</summary>
    public void AnimPlayWrapper(SysmotionElement? row)
    {
        if (row is null)
            return;
        WithClip(row, () =>
        {
            charAnim!.Play(row.motion_name);
            StartMotionVoice(row);
        });
        PlaySysmotionSound(row);
    }

    /// <summary>Fades to an animation when the current one has ended.</summary>
    public void AnimCrossFadeQueuedWrapper(SysmotionElement? row, float? fadeTime = null)
    {
        if (row is null)
            return;
        WithClip(row, () =>
        {
            if (charAnim!.Current?.Name != row.motion_name)
                charAnim.Queue(row.motion_name, fadeTime ?? Animator.UsualFade);
            StartMotionVoice(row);
        });
        PlaySysmotionSound(row);
    }

    /// <summary>Fades to an animation, once it is loaded.</summary>
    public void AnimCrossFadeWrapper(SysmotionElement? row, float? fadeTime = null)
    {
        if (row is null || !charAnim.Exists())
            return;
        // Does nothing if the animation is already playing, because walking and standing characters request theirs in every frame.
        if (charAnim.Current is { IsPlaying: true } current && current.Name == row.motion_name)
            _awaited = null;
        else
            Begin(row, fadeTime);
    }

    public void AnimPlayWrapper(string name)
    {
        if (charAnim.Exists())
            charAnim.Play(name);
    }

    /// <summary>Fades to the animation with this name. If the model of a player or NPC lacks it, the animation is added.</summary>
    public void AnimCrossFadeWrapper(string name, float? fadeTime = null)
    {
        if (!charAnim.Exists())
            return;
        if (charAnim.Has(name) || IsMob)
            charAnim.CrossFade(name, fadeTime ?? Animator.UsualFade);
        else
            AnimCrossFadeWrapper(isSheathe
                ? Find(SysmotionData.ALL_WEAPON_CATEGORY, 0, name)
                : Find(rightEquipWeaponType, dualEquipWeaponType, name.Length > WeaponPrefix ? name[WeaponPrefix..] : name), fadeTime);
    }

    public void SetStandbyAnimation()
    {
        InitWeaponTrans();
        AnimPlayWrapper(GetSysMotion(Standby));
    }

    void Begin(SysmotionElement row, float? fadeTime) => WithClip(row, () =>
    {
        charAnim!.CrossFade(row.motion_name, fadeTime ?? Animator.UsualFade);
        StartMotionVoice(row);
    });

    SysmotionElement? FindMotion(ActionAnimationType action)
    {
        var type = motionTypes[(int)action];
        return isSheathe && action is >= Standby and <= JumpEnd
            ? Find(SysmotionData.ALL_WEAPON_CATEGORY, 0, "cm_" + type)
            : Find(rightAvatarWeaponType, dualAvatarWeaponType, type);
    }

    SysmotionElement? Find(byte weapon, byte dual, string type) =>
        GlobalResources.instance.sysMotionData.Find((byte)avatarDisplay.sex_no, weapon, dual, type);

    /// <summary>Calls back once an animation is loaded, unless another one has been requested by then.</summary>
    void WithClip(SysmotionElement row, Action play)
    {
        if (!charAnim.Exists() || row.motion_name.Length == 0)
            return;
        if (charAnim.Has(row.motion_name))
        {
            _awaited = null;
            play();
            return;
        }
        if (_awaited == row)
            return;
        _awaited = row;
        var animator = charAnim;
        MotionManager.instance.GetAnimationClip(clip =>
        {
            if (clip is null || !animator.Exists())
                return;
            animator.Add(clip, row.motion_name);
            if (_awaited != row || animator != charAnim)
                return;
            _awaited = null;
            play();
        }, row);
    }
}
