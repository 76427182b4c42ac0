using static FieldPlayerController.ActionAnimationType;

// Gestures. Some are played once; others have an opening animation, a repeating one and a closing one.
public partial class FieldPlayerController
{
    const float ObjectReach = 2;

    bool m_isMimesisEndCall;

    public EmotionElement? emotionEle { get; protected set; }
    public virtual EffectController? m_emotion_effect { get; set; }

    public int emotionID { get; private set; }

    /// <summary>Random number that selects the opening effect of a gesture, so that all clients show the same effect.</summary>
    public int emotion_effect_random_value { get; set; }

    public bool isEmotioning { get; protected set; }
    public bool isEmotionEnding { get; protected set; }

    /// <summary>Whether other actions may interrupt the gesture.</summary>
    public bool isEmotionBreakUsable { get; set; }

    /// <summary>Time at which the gesture's current animation ends, in unscaled time.</summary>
    public double emotionEndTime { get; set; }

    public bool isLoopEmotioning => emotionEle is { loopFlag: true };

    public virtual void StartEmotion(EmotionElement? emotion)
    {
        if (isEmotioning && charAnim.Exists() && charAnim.IsPlayingClip(GetAnimationName(Standby)))
            isEmotioning = false;
        if (isEmotioning || emotion is null)
            return;
        moveDirection = Vector3.Zero;
        if (!emotion.weapon_Disp || !isSheathe)
            WeaponDispChange(false);
        if (charAnim.Exists())
            charAnim.Stop();
        InitWeaponTrans();
        emotionEndTime = Clock.Now + Play(emotion, emotion.motion_type1, emotion.motion1_playTime);
        isEmotionEnding = !emotion.loopFlag;
        if (isEmotionEnding)
            AnimCrossFadeQueuedWrapper(GetSysMotion(Standby));
        emotionEle = emotion;
        SitDown(emotion.action_tag_name);
        if (emotion.GetRandomStartEffect(emotion_effect_random_value) is { } effect)
            EffectManager.instance.StartEffect(made => TakeEffect(made, emotion), effect.effect_id, effect.play_time);
        isEmotioning = true;
    }

    public virtual void EndEmotion()
    {
        EmotionEffectInit();
        if (!isEmotioning || emotionEle is not { } emotion || emotion.loopFlag && isEmotionEnding)
            return;
        if (!emotion.loopFlag)
        {
            AnimCrossFadeWrapper(GetSysMotion(Standby));
            EmotionInit();
        }
        else if (IsMob)
            OnEndMimesisEmotion();
        else
        {
            emotionEndTime = Clock.Now + Play(emotion, emotion.motion_type3, emotion.motion3_playTime);
            isEmotionEnding = true;
            AnimCrossFadeQueuedWrapper(GetSysMotion(Standby));
        }
    }

    /// <summary>Ends the gesture at once, without its closing animation.</summary>
    public void EmotionInit()
    {
        // Shows the weapons again, even if the character is currently invisible or has sheathed them during the gesture.
        if (emotionEle is not null)
            WeaponDispChange(true);
        emotionEle = null;
        isEmotioning = false;
        isEmotionEnding = false;
        isEmotionBreakUsable = false;
        EmotionEffectInit();
    }

    public void EmotionEffectInit()
    {
        if (m_emotion_effect is not null)
            EffectManager.instance.RemoveEffect(m_emotion_effect);
        m_emotion_effect = null;
    }

    /// <summary>Switches from the opening animation of a gesture to the repeating one.</summary>
    public void LoopEmotion()
    {
        InitWeaponTrans();
        AnimCrossFadeWrapper(FindEmotionMotion(emotionEle!, emotionEle!.motion_type2));
        isEmotionBreakUsable = true;
    }

    protected SysmotionElement? FindEmotionMotion(EmotionElement emotion, string type) => emotion.weapon_category != 0
        ? Find(SysmotionData.ALL_WEAPON_CATEGORY, 0, type)
        : Find(rightAvatarWeaponType, dualAvatarWeaponType, type);

    void UpdateEmotion()
    {
        if (emotionEle is not { } emotion)
            return;
        if (emotion.loopFlag && !isEmotionBreakUsable && !isEmotionEnding && Clock.Now > emotionEndTime)
        {
            if (IsMob)
                OnMimesisEmotioning();
            else
                LoopEmotion();
        }
        if (!isEmotionEnding)
            return;
        isEmotionBreakUsable |= Clock.Now > emotionEndTime - emotion.break_time;
        if (Clock.Now > emotionEndTime && !(IsMob && charAnim is { IsPlaying: true }))
            EmotionInit();
    }

    /// <summary>Plays an animation of a gesture and returns its length in seconds.</summary>
    float Play(EmotionElement emotion, string type, float usualLength)
    {
        var row = FindEmotionMotion(emotion, type);
        AnimPlayWrapper(row);
        return row is not null && charAnim?[row.motion_name] is { } motion ? motion.Length : usualLength;
    }

    void SitDown(string tag)
    {
        // Searches for the chair at the destination of another player, because that player may still be walking to it.
        var place = IsOPC ? moveToPos : Transform.Position;
        if (tag.Length > 0 && ObjectManager.IsChair(tag) && SceneManager.objectManager.GetNearPosObject(place, ObjectReach, tag, this) is { } chair)
            SetMoveImmediate(ObjectManager.GetSitdownChairPosition(chair), chair.WorldAngles);
    }

    void TakeEffect(EffectController? effect, EmotionElement emotion)
    {
        if (effect is null)
            return;
        if (!this.Exists() || m_emotion_effect is not null || emotionEle?.emotion_no != emotion.emotion_no)
        {
            EffectManager.instance.RemoveEffect(effect);
            return;
        }
        effect.Object.SetParent(Object, keepWorld: false);
        effect.Transform.Place(Vector3.Zero, Quaternion.Identity, effect.Transform.LocalScale);
        effect.autoDestroy = !emotion.loopFlag;
        m_emotion_effect = effect;
    }
}
