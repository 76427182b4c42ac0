// Monsters that are disguised as another object until a player comes near.
public partial class FieldPlayerController
{
    static readonly EmotionElement Mimesis = new() { emotion_no = 1, loopFlag = true, motion_type1 = "mimicry1", motion_type2 = "mimicry2", motion_type3 = "mimicry3" };

    public static EmotionElement? GetMimesisEmotionElement(int emotionNo) => emotionNo == Mimesis.emotion_no ? Mimesis : null;

    public void SetMobEmotion(int emotionNo)
    {
        if (emotionNo > 0)
            StartMimesisEmotion(emotionNo);
        else
            EndMimesisEmotion();
    }

    public void StartMimesisEmotion(int emotionNo)
    {
        if (isEmotioning || GetMimesisEmotionElement(emotionNo) is not { } row)
            return;
        emotionID = emotionNo;
        emotionEle = row;
        isEmotionEnding = false;
        // A monster that has just appeared is already disguised, so it skips the animation in which it hides.
        AnimPlayWrapper(m_isMimesisEndCall ? row.motion_type1 : row.motion_type2);
        isEmotioning = true;
    }

    public void EndMimesisEmotion() => EndEmotion();

    void OnMimesisEmotioning()
    {
        if (charAnim is { IsPlaying: true })
            return;
        AnimCrossFadeWrapper(Mimesis.motion_type2);
        isEmotionBreakUsable = true;
    }

    void OnEndMimesisEmotion()
    {
        isEmotionEnding = true;
        m_isMimesisEndCall = true;
        AnimPlayWrapper(Mimesis.motion_type3);
        emotionEndTime = Clock.Now + (charAnim?[Mimesis.motion_type3]?.Length ?? Mimesis.motion3_playTime);
    }
}
