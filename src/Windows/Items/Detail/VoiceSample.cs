using System.Collections;
using static VoiceSoundManager;

/// <summary>Plays the voice of an item, and lowers the volume of the music while it plays.</summary>
public sealed class VoiceSample : Component
{
    const float QuietMusic = 0.1f, MusicStep = 0.05f;

    /// <summary>Volume of the music before the voice was played; null if none was.</summary>
    float? bgmVolume;
    AudioSource? audioSource;
    int loadedItem;

    static SoundConfig? Sound => SceneManager.inst.Exists() ? SceneManager.inst.soundConfig : null;

    /// <param name="item">The item with the voice.</param>
    /// <param name="button">The pressed button, which is disabled until the voice has ended.</param>
    public void Play(ItemElement item, Button button) => StartTask(Speak(item, button));

    /// <summary>Stops the voice and restores the volume of the music.</summary>
    public void Stop()
    {
        if (audioSource.Exists())
            audioSource.Stop();
        if (bgmVolume is { } volume)
            Sound?.bgmVolume = volume;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Stop();
    }

    IEnumerator Speak(ItemElement item, Button button)
    {
        button.Interactable = false;
        if (loadedItem != item.itemNo)
            yield return CommonUtilBase.WhileConnecting(Download(item.itemNo));
        loadedItem = item.itemNo;
        var volume = bgmVolume ??= Sound?.bgmVolume ?? 0;
        if (GlobalResources.instance.voiceSettingsData.GetRandomVoicePath(item.itemNo) is { Length: > 0 } path)
        {
            yield return Fade(QuietMusic * volume);
            audioSource = null;
            var (speaker, place) = PlayerController.inst.Exists()
                ? (PlayerController.inst.playerNo, PlayerController.inst.Transform.Position)
                : (EXCEPTION_PLAYER_NUMBER, default);
            Play_CallBack(source => audioSource = source, path, speaker, place, delay: 0, isDelaySet: false, isSample: true);
            while (audioSource is { IsPlaying: true })
                yield return null;
            yield return Fade(volume);
        }
        bgmVolume = null;
        button.Interactable = true;
    }

    static IEnumerator Download(int itemNumber)
    {
        foreach (var voice in GlobalResources.instance.voiceData.FindAssembles(itemNumber) ?? [])
            yield return DownloadResourceCoroutine(voice.voicePath, voice.packId, DELETE_TYPE.SHORT);
    }

    static IEnumerator Fade(float end)
    {
        while (Sound is { } sound && sound.bgmVolume != end)
        {
            sound.bgmVolume = end < sound.bgmVolume ? Math.Max(end, sound.bgmVolume - MusicStep) : Math.Min(end, sound.bgmVolume + MusicStep);
            yield return null;
        }
    }
}
