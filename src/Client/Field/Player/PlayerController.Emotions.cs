using static ObjectManager;

// Gestures of the player's own character. They begin when the server reports them to all players.
public partial class PlayerController
{
    const double emotionUpdateWaitTime = 10;
    const float ThingReach = 2;

    double emotionIdlingResTime;

    public void SendStartEmotion(EmotionElement emotion)
    {
        if (isMounted)
            return;
        NetManager.inst.SendPacket(new EmotionRequest(emotion.emotion_no, emotion.loopFlag, emotion_effect_random_value));
        emotionIdlingResTime = Clock.Now + emotionUpdateWaitTime;
    }

    public static void SendEndEmotion(bool loopFlag) => NetManager.inst.SendPacket(new EmotionRequest(0, loopFlag, 0));

    /// <summary>Moves the character to the object that a gesture needs, such as a chair.</summary>
    public void SendMoveObjectPos(EmotionElement emotion)
    {
        var tag = emotion.action_tag_name;
        if (tag.Length > 0 && SceneManager.objectManager.GetNearPosObject(Transform.Position, ThingReach, tag, this) is { } thing)
            NetManager.inst.SendMove(IsChair(tag) ? GetSitdownChairPosition(thing) : thing.Position, thing.WorldAngles);
    }

    /// <summary>Plays a gesture. One entry in the list of gestures takes a screenshot instead.</summary>
    public void Show(EmotionElement emotion)
    {
        if (emotion.emotion_no == GameConstants.emotionNo_Screenshot)
            CommonApi.StartScreenshot();
        else
            RequestEmotion(emotion);
    }

    /// <summary>Asks the server to play a gesture that the player has chosen.</summary>
    public void RequestEmotion(EmotionElement emotion)
    {
        if (!isGrounded || IsRreviving || isAnyActionNotEmotion)
            return;
        if (emotion.emotion_no == GameConstants.emotionNo_AvatarChange)
            StartChangeAvatarSet();
        SendMoveObjectPos(emotion);
        emotion_effect_random_value = GameRandom.Range(0, int.MaxValue);
        SendStartEmotion(emotion);
        SheatheCountCancel();
    }

    public override void SetEmotionStartFrom(int emotionNo, int effectRandomValue)
    {
        if (isAnyAction || isMounted)
            return;
        if (IsPuttingAway)
            SheatheCancel();
        emotion_effect_random_value = effectRandomValue;
        StartEmotion(GlobalResources.instance.emotionData.Find(emotionNo));
    }

    public override void SetEmotionEndFrom() => EndEmotion();

    public override void StartHitMotion()
    {
        if (!IsSuperArmor && isEmotioning && emotionEle is { } emotion)
            SendEndEmotion(emotion.loopFlag);
        base.StartHitMotion();
    }

    /// <summary>Ends the character's gesture, if it may be interrupted.</summary>
    public void BreakEmotion()
    {
        // A repeating gesture plays its closing animation before it ends.
        if (!isEmotioning || !isEmotionBreakUsable || emotionEle is not { } emotion || emotion.loopFlag && isEmotionEnding)
            return;
        SendEndEmotion(emotion.loopFlag);
        SetEmotionEndFrom();
        radicon?.End();
        radicon = null;
    }

    // Sends the gesture again from time to time, so that players who arrive later also see it, and at the right position.
    void ResendEmotion()
    {
        if (isEmotioning && moveFloor.onMoveFloor && IsReportDue)
            SendPosToNetwork(Transform.Position);
        if (!isEmotioning || emotionEle is not { loopFlag: true } emotion || Clock.Now <= emotionIdlingResTime)
            return;
        SendPosToNetwork(Transform.Position);
        SendStartEmotion(emotion);
    }
}
