// Sounds that come from places in the field. Their number is limited, since too many at once are only noise.
public partial class SoundManager
{
    const int maxSeNum = 10;
    const int maxSameSeNum = 3;
    const float maxSeDistanceMax = 25;
    const float sqrSeDistanceMax = maxSeDistanceMax * maxSeDistanceMax;

    /// <summary>Metres from the player's own character within which a sound counts as its own.</summary>
    const float ownReach = 0.5f;

    /// <summary>Seconds within which equal sounds count as one, because nobody hears them separately.</summary>
    const double echoTime = 0.12;

    readonly List<SoundController> soundCtrlList = [];

    public bool isSoundPlayMax => soundCtrlList.Count >= maxSeNum;

    public bool IsSameSoundPlayMax(string clipName) => soundCtrlList.Count(sound => sound.Exists() && sound.clipName == clipName) >= maxSameSeNum;

    // Twelve characters who strike at once would only be louder than one, and take the sources of all other sounds.
    bool IsEcho(string clipName) =>
        soundCtrlList.Exists(sound => sound.Exists() && sound.clipName == clipName && Clock.Now < sound.calledAt + echoTime);

    /// <summary>
    /// Plays a sound at a place. Returns its controller, by which it can be stopped, or null if the sound was not in memory yet.
    /// </summary>
    public SoundController? AddSound(string clipName, Vector3 position, float delay = 0)
    {
        SoundController? added = null;
        AddSound(sound => added = sound, clipName, position, delay);
        return added;
    }

    /// <summary>Plays a sound at a place. A repeated sound plays until it is removed.</summary>
    public void AddSound(Action<SoundController>? callback, string clipName, Vector3 position, float delay = 0, bool isLoopPlay = false) =>
        Add(clipName, position, sound =>
        {
            sound.isLoop = isLoopPlay;
            callback?.Invoke(sound);
        }, (sound, clip) => sound.CallSound(clip, position, delay, soundConfig.seVolume, maxSeDistanceMax));

    /// <summary>Plays a sound equally on both sides, for characters in windows.</summary>
    public void AddSound2D(Action<SoundController>? callback, string clipName, Vector3 position, float delay = 0) =>
        Add(clipName, position, sound => callback?.Invoke(sound), (sound, clip) => sound.CallSound2D(clip, position, delay, soundConfig.seVolume));

    /// <summary>
    /// Plays a sound at the player's own character while it works, as when crafting, since otherwise only a window would show it.
    /// </summary>
    public static void AddWorkSound(string clipName)
    {
        if (instance.Exists() && PlayerController.inst.Exists())
            instance.AddSound(static sound => sound.Vary(0.05f), clipName, PlayerController.inst.Transform.Position);
    }

    public void RemoveSound(SoundController? sound)
    {
        if (sound is null || !soundCtrlList.Remove(sound))
            return;
        if (sound.Exists())
            sound.Object.Destroy();
    }

    void Add(string clipName, Vector3 position, Action<SoundController> callback, Action<SoundController, AudioClip> play)
    {
        if (!NetManager.inst.Exists() || !NetManager.inst.isLogin || audioListenerTransform is not { } ears || soundConfig.isMuteSe)
            return;
        GetAudioClipWithLoad(loaded =>
        {
            var distance = Vector3.DistanceSquared(ears.Position, position);
            if (loaded.clip is not { } clip || isSoundPlayMax || IsSameSoundPlayMax(clip.Name) || distance > sqrSeDistanceMax
                || distance > ownReach * ownReach && IsEcho(clip.Name))
                return;
            if (Templates.Create("Sound/AudioSourcePrefab", Object)?.Get<SoundController>() is not { } sound)
                return;
            play(sound, clip);
            soundCtrlList.Add(sound);
            callback(sound);
        }, clipName);
    }

    void RemoveSilentSounds()
    {
        for (var i = soundCtrlList.Count - 1; i >= 0; i--)
        {
            var sound = soundCtrlList[i];
            if (sound.Exists() && sound.isSePlaying)
                continue;
            soundCtrlList.RemoveAt(i);
            if (sound.Exists())
                sound.Object.Destroy();
        }
    }
}
