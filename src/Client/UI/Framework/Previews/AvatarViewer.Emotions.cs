namespace GELM.Preview;

// Gestures and mounts in the preview of a character. Gestures repeat until they are reset.
public partial class AvatarViewer
{
    const float QuietBgm = 0.1f;

    EmotionElement? emotionEle;
    bool isOnce;
    MountElement? mountElement;
    float emotionEndDelay = 2, emotionStartDelay = 2, bgmVolume;
    double nextEmotionStartTime, nextEmotionEndTime;

    /// <summary>Whether the requested gesture has started; also true if no gesture is requested.</summary>
    public bool isEmotioning => !PreviewPlayer.Exists() || emotionEle is null || PreviewPlayer.isEmotioning;

    /// <summary>Whether the character sits on the requested mount; also true if no mount is requested.</summary>
    public bool isMounted => !PreviewPlayer.Exists() || mountElement is null || PreviewPlayer.isMounted;

    static SoundConfig? liveSound => SceneManager.inst.Exists() ? SceneManager.inst.soundConfig : null;

    public void StartEmotion(int emotionNo)
    {
        PreviewStart(previewSetting);
        if (GlobalResources.instance.emotionData.Find(emotionNo) is not { } emotion)
            return;
        emotionEle = emotion;
        isOnce = false;
        nextEmotionStartTime = Clock.Now + emotionStartDelay;
        SetBgmVolume(PreviewPlayer!.HasEmotionSound(emotion) ? QuietBgm : 1);
    }

    /// <summary>Lets the character make a gesture once, as a reaction to the player.</summary>
    public void Gesture(int emotionNo)
    {
        if (!PreviewPlayer.Exists() || GlobalResources.instance.emotionData.Find(emotionNo) is not { } emotion)
            return;
        ResetEmotion();
        emotionEle = emotion;
        isOnce = true;
        nextEmotionStartTime = Clock.Now;
    }

    public void ResetEmotion()
    {
        if (PreviewPlayer.Exists() && PreviewPlayer.charAnim.Exists() && PreviewPlayer.isEmotioning)
            StandAgain(PreviewPlayer);
        emotionEle = null;
    }

    public void StartMount(int mountNo)
    {
        if (GlobalResources.instance.mountData.Find(mountNo) is not { } mount)
            return;
        var setting = previewSetting;
        if (GlobalResources.instance.previewSettingData.Find(mount.previewId) is { } row)
        {
            setting = setting.Clone();
            setting.Take(row);
        }
        PreviewStart(setting);
        mountElement = mount;
    }

    public void ResetMount()
    {
        if (PreviewPlayer.Exists() && PreviewPlayer.isMounted)
            PreviewPlayer.EndMount();
        mountElement = null;
    }

    protected override void OnUpdate()
    {
        if (!PreviewPlayer.Exists() || !PreviewPlayer.charAnim.Exists())
            return;
        if (emotionEle is not null)
            UpdateEmotion(PreviewPlayer, emotionEle);
        if (mountElement is not null && PreviewPlayer is { isLoading: false, isMounted: false })
            PreviewPlayer.StartMount(mountElement);
    }

    void UpdateEmotion(AvatarPreviewPlayer player, EmotionElement emotion)
    {
        var now = Clock.Now;
        if (!player.isEmotioning)
        {
            if (player.isLoading || now < nextEmotionStartTime)
                return;
            nextEmotionEndTime = now + emotion.motion1_playTime + emotionEndDelay;
            player.StartEmotion(emotion);
            return;
        }
        if (player.isLoopEmotioning)
        {
            if (!player.isEmotionBreakUsable && now > player.emotionEndTime)
                player.LoopEmotion();
            if (!player.isEmotionEnding && now > nextEmotionEndTime)
                player.EndEmotion();
        }
        if (player.isEmotionEnding && now > player.emotionEndTime)
        {
            StandAgain(player);
            nextEmotionStartTime = now + emotionStartDelay;
            if (isOnce)
                emotionEle = null;
        }
    }

    static void StandAgain(AvatarPreviewPlayer player)
    {
        player.EmotionInit();
        player.DoIdling();
    }

    // Sets the music to a fraction of its normal volume. It is quieter while a gesture with a sound is shown.
    void SetBgmVolume(float share)
    {
        if (liveSound is { } sound && sound.bgmVolume != bgmVolume * share)
            sound.bgmVolume = bgmVolume * share;
    }
}
