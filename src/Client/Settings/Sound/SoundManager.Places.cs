// Sounds that come from positions in the game world. The number of simultaneous sounds is limited, because too many would only be noise.
public partial class SoundManager
{
    const int maxSeNum = 10;
    const int maxSameSeNum = 3;
    const float maxSeDistanceMax = 25;
    const float sqrSeDistanceMax = maxSeDistanceMax * maxSeDistanceMax;

    /// <summary>Distance in metres from the player's own character within which a sound counts as made by that character.</summary>
    const float ownReach = 0.5f;

    /// <summary>Seconds within which identical sounds are played only once, because nobody could hear them separately.</summary>
    const double echoTime = 0.12;

    readonly List<SoundController> soundCtrlList = [];

    public bool isSoundPlayMax => soundCtrlList.Count >= maxSeNum;

    public bool IsSameSoundPlayMax(string clipName) => soundCtrlList.Count(sound => sound.Exists() && sound.clipName == clipName) >= maxSameSeNum;

    // Whether an identical sound begins at the same moment. Otherwise many characters who strike at the same time would use up all audio
    // sources, and only be louder than one.
    bool IsEcho(string clipName, float delay) =>
        soundCtrlList.Exists(sound => sound.Exists() && sound.clipName == clipName && Math.Abs(Clock.Now + delay - sound.startsAt) < echoTime);

    /// <summary>
    /// Plays a sound at a position. Returns a controller with which the sound can be stopped, or null if the sound was not in memory yet.
    /// </summary>
    public SoundController? AddSound(string clipName, Vector3 position, float delay = 0)
    {
        SoundController? added = null;
        AddSound(sound => added = sound, clipName, position, delay);
        return added;
    }

    /// <summary>Plays a sound at a position. A looped sound plays until it is removed.</summary>
    public void AddSound(Action<SoundController>? callback, string clipName, Vector3 position, float delay = 0, bool isLoopPlay = false) =>
        Add(clipName, position, delay, sound =>
        {
            sound.isLoop = isLoopPlay;
            callback?.Invoke(sound);
        }, (sound, clip) => sound.CallSound(clip, position, delay, soundConfig.seVolume, maxSeDistanceMax));

    /// <summary>Plays a sound equally loudly on the left and right. This is for characters that are shown in windows.</summary>
    public void AddSound2D(Action<SoundController>? callback, string clipName, Vector3 position, float delay = 0) =>
        Add(clipName, position, delay, sound => callback?.Invoke(sound), (sound, clip) => sound.CallSound2D(clip, position, delay, soundConfig.seVolume));

    /// <summary>
    /// Plays a sound at the position of the player's own character. This is for work such as crafting, which is otherwise only visible in a
    /// window.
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

    void Add(string clipName, Vector3 position, float delay, Action<SoundController> callback, Action<SoundController, AudioClip> play)
    {
        if (!NetManager.inst.Exists() || !NetManager.inst.isLogin || audioListenerTransform is not { } ears || soundConfig.isMuteSe)
            return;
        GetAudioClipWithLoad(loaded =>
        {
            var distance = Vector3.DistanceSquared(ears.Position, position);
            if (loaded.clip is not { } clip || isSoundPlayMax || IsSameSoundPlayMax(clip.Name) || distance > sqrSeDistanceMax
                || distance > ownReach * ownReach && IsEcho(clip.Name, delay))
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
