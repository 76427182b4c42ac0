// Emotions as the previews play them. Their motions are not loaded yet, so the character stands meanwhile.
public partial class FieldPlayerController
{
    public EmotionElement? emotionEle { get; protected set; }
    public virtual EffectController? m_emotion_effect { get; set; }

    public bool isEmotioning { get; protected set; }
    public bool isEmotionEnding { get; protected set; }

    /// <summary>Whether the loop of an emotion runs, which other actions may end.</summary>
    public bool isEmotionBreakUsable { get; set; }

    /// <summary>When the motion that plays now is over, in unscaled time.</summary>
    public double emotionEndTime { get; set; }

    public bool isLoopEmotioning => emotionEle is { loopFlag: true };

    public virtual void StartEmotion(EmotionElement? emotion)
    {
        if (isEmotioning || emotion is null)
            return;
        (emotionEle, isEmotioning, isEmotionEnding) = (emotion, true, !emotion.loopFlag);
        emotionEndTime = Clock.Now + emotion.motion1_playTime;
    }

    public virtual void EndEmotion()
    {
        if (!isEmotioning || isEmotionEnding && isLoopEmotioning)
            return;
        if (isLoopEmotioning)
            (isEmotionEnding, emotionEndTime) = (true, Clock.Now);
        else
            EmotionInit();
    }

    /// <summary>Goes from the opening of an emotion into its loop.</summary>
    public void LoopEmotion() => isEmotionBreakUsable = true;

    /// <summary>Whether one of its motions is heard.</summary>
    public bool HasEmotionSound(EmotionElement emotion) => false;

    public void EmotionInit()
    {
        emotionEle = null;
        isEmotioning = isEmotionEnding = isEmotionBreakUsable = false;
    }
}
