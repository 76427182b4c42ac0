using System.Collections;

// Cache of sounds. They stay in memory until the player enters another map.
public partial class SoundManager
{
    // Sounds by their paths. The clip is null while the sound is being loaded.
    readonly Dictionary<string, (AudioClip? clip, bool isLoop)> audioClipCache = [];

    /// <summary>
    /// Returns the sound with this path if it is in memory. Otherwise returns null, and starts loading the sound for the next time.
    /// </summary>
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
        // Drops the loaded sound if the player has entered another map in the meantime.
        if (!audioClipCache.Remove(clipName) || clip is null)
            callback(default);
        else
            callback(audioClipCache[clipName] = (clip, clip.IsLoop));
    }
}
