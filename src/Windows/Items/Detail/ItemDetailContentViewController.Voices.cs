/*
 * Plays a random voice of an item when the sound button is pressed, with the music lowered
 * meanwhile. PlayVoiceTask downloads the voices on the first play, fades the music down, waits for
 * the voice to end and fades back up. The field bgmVolume carries the state between plays: null
 * means that nothing was played yet, and otherwise it is the volume to return to.
 */
using System.Collections;
using static VoiceSoundManager;

// Lets the player hear what comes with an item, while the music waits.
public sealed partial class ItemDetailContentViewController
{
    const float QuietMusic = 0.1f, MusicStep = 0.05f;

    /// <summary>As loud as the music was before; none until something was heard.</summary>
    float? bgmVolume;
    AudioSource? audioSource;

    static SoundConfig? Sound => SceneManager.inst.Exists() ? SceneManager.inst.soundConfig : null;

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // The task that fades the music back may not have finished when the page is closed, so the
        // voice is stopped and the volume set back at once.
        if (bgmVolume is not { } volume)
            return;
        if (audioSource.Exists())
            audioSource.Stop();
        Sound?.bgmVolume = volume;
    }

    void VoiceSetting(ItemElement item)
    {
        view.soundButton.Object.Active = true;
        view.soundButton.OnClick.Add(() => StartTask(PlayVoiceTask(item)));
    }

    IEnumerator PlayVoiceTask(ItemElement element)
    {
        // Disabled until the end, so that a second press cannot start another fade against this
        // one.
        view.soundButton.Interactable = false;
        if (bgmVolume is null)
            yield return CommonUtilBase.WhileConnecting(DownloadVoiceResource(element.itemNo));
        // Stored once and kept, so a later play cannot take a lowered volume for the normal one.
        var volume = bgmVolume ??= Sound?.bgmVolume ?? 0;
        if (GlobalResources.instance.voiceSettingsData.GetRandomVoicePath(element.itemNo) is { Length: > 0 } path)
        {
            yield return FadeBGMTask(QuietMusic * volume);
            // Drops the source of the previous voice, so that the loop below only watches the new
            // one.
            audioSource = null;
            var (speaker, place) = PlayerController.inst.Exists()
                ? (PlayerController.inst.playerNo, PlayerController.inst.Transform.Position)
                : (EXCEPTION_PLAYER_NUMBER, default);
            Play_CallBack(source => audioSource = source, path, speaker, place, delay: 0, isDelaySet: false, isSample: true);
            while (audioSource is { IsPlaying: true })
                yield return null;
            yield return FadeBGMTask(volume);
        }
        view.soundButton.Interactable = true;
    }

    static IEnumerator DownloadVoiceResource(int itemNumber)
    {
        foreach (var voice in GlobalResources.instance.voiceData.FindAssembles(itemNumber) ?? [])
            yield return DownloadResourceCoroutine(voice.voicePath, voice.packId, DELETE_TYPE.SHORT);
    }

    static IEnumerator FadeBGMTask(float end)
    {
        while (Sound is { } sound && sound.bgmVolume != end)
        {
            // The step is clamped to the target, so the volume ends exactly on it and the loop can
            // stop on equality. From 1 down to 0.1 takes about 18 frames.
            sound.bgmVolume = end < sound.bgmVolume ? Math.Max(end, sound.bgmVolume - MusicStep) : Math.Min(end, sound.bgmVolume + MusicStep);
            yield return null;
        }
    }
}
