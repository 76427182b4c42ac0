using System.Collections;

// Sounds of the field stay in memory until the next one.
public partial class SoundManager
{
    // Without a clip: it is on its way.
    readonly Dictionary<string, (AudioClip? clip, bool isLoop)> audioClipCache = [];

    /// <summary>The sound of a path if it was loaded before; else none, and it is loaded for the next time.</summary>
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
        // The field may have changed in the meantime.
        if (!audioClipCache.Remove(clipName) || clip is null)
            callback(default);
        else
            callback(audioClipCache[clipName] = (clip, clip.IsLoop));
    }
}
