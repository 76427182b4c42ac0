using static ObjectManager;

// The own player's gestures. The server sends them back to everybody, and only then they begin here, too.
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

    /// <summary>Goes to the thing that a gesture needs, such as a chair.</summary>
    public void SendMoveObjectPos(EmotionElement emotion)
    {
        var tag = emotion.action_tag_name;
        if (tag.Length > 0 && SceneManager.objectManager.GetNearPosObject(Transform.Position, ThingReach, tag, this) is { } thing)
            NetManager.inst.SendMove(IsChair(tag) ? GetSitdownChairPosition(thing) : thing.Position, thing.WorldAngles);
    }

    /// <summary>Makes a gesture, or the picture that lies among them.</summary>
    public void Show(EmotionElement emotion)
    {
        if (emotion.emotion_no == GameConstants.emotionNo_Screenshot)
            CommonApi.StartScreenshot();
        else
            RequestEmotion(emotion);
    }

    /// <summary>Asks for a gesture as the player wishes it.</summary>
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

    /// <summary>Ends its gesture, if that may be ended now.</summary>
    public void BreakEmotion()
    {
        // A lasting one plays its end before it is over.
        if (!isEmotioning || !isEmotionBreakUsable || emotionEle is not { } emotion || emotion.loopFlag && isEmotionEnding)
            return;
        SendEndEmotion(emotion.loopFlag);
        SetEmotionEndFrom();
        radicon?.End();
        radicon = null;
    }

    // Players who come later see it, too, and where it happens.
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
