// After standing idle for a while, the character sheathes its weapon, and later starts gestures automatically.
public partial class PlayerController
{
    const double startInterval = 20;

    bool hasStandbyEmotions;
    double _idleSince;
    long _idleFrame;

    /// <summary>Sets whether the character starts gestures automatically while it is idle.</summary>
    public void UpdateStandbyEmotionController(bool enable) => hasStandbyEmotions = enable;

    void StandIdle()
    {
        DoIdling();
        if (!isSheathe)
        {
            StartSheatheCount();
            return;
        }
        if (Clock.Frame > _idleFrame + 1)
            _idleSince = Clock.Now;
        _idleFrame = Clock.Frame;
        if (Clock.Now - _idleSince <= startInterval)
            return;
        _idleSince = Clock.Now;
        if (hasStandbyEmotions && !isFixedAvatarMonster && NetManager.inst is { isLogin: true })
            StartStandbyEmotion();
    }

    void StartStandbyEmotion()
    {
        var tables = GlobalResources.instance;
        if (tables.standbyEmotionData.GetElement((byte)avatarDisplay.sex_no, GameRandom.Range(0, int.MaxValue)) is { } row
            && tables.emotionData.Find(row.emotionNo) is { } emotion)
            RequestEmotion(emotion);
    }
}
