using System.Collections;

// Sounds of a field stay in memory until the next field is entered.
public partial class SoundManager
{
    // Sounds by their path. The clip is null while it is being loaded.
    readonly Dictionary<string, (AudioClip? clip, bool isLoop)> audioClipCache = [];

    /// <summary>Sound with this path if it is in memory. Otherwise the result is null, and the sound is loaded for the next time.</summary>
    public AudioClip? GetAudioClip(string clipName)
    {
        AudioClip? clip = null;
        GetAudioClipWithLoad(loaded => clip = loaded.clip, clipName);
        return clip;
    }

    public TaskHandle GetAudioClipWithLoad(Action<(AudioClip? clip, bool isLoop)> callback, string clipName) => StartTask(LoadAudioClipInternal(callback, clipName));

    public void ResetSeCache() => audioClipCache.Clear();

    IEnumerator LoadAudioClipInternal(Action<(AudioClip? clip, bool isLoop)> callback, string clipName)
    {
        while (audioClipCache.TryGetValue(clipName, out var known))
        {
            if (known.clip is not null)
            {
                callback(known);
                yield break;
            }
            yield return null;
        }
        audioClipCache[clipName] = default;
        AudioClip? clip = null;
        yield return AssetBundleManager.instance.LoadAssetBundleObject((_, sound) => clip = sound as AudioClip, clipName,
            AssetBundleManager.LoadPriority.Height, AssetBundleManager.CacheLifeTime.Scene);
        // The player may have entered another field while the sound was loading.
        if (!audioClipCache.Remove(clipName) || clip is null)
            callback(default);
        else
            callback(audioClipCache[clipName] = (clip, clip.IsLoop));
    }
}
