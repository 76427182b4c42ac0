using System.Collections;

// Plays voice lines if the player's settings and the distance allow it.
public sealed partial class VoiceSoundManager
{
    const float SampleVolume = 0.5f, MinDistance = 3;

    readonly List<PlayData> m_PlayList = [];

    /// <summary>An audio source, and the character who last spoke through it.</summary>
    sealed class PlayData(AudioSource source)
    {
        public readonly AudioSource source = source;
        public int characterId;
    }

    /// <summary>A request to play a voice line. It is kept while the line is being loaded.</summary>
    readonly record struct Request(string key, int characterId, Vector3 position, float delay, bool isDelaySet, bool isSample);

    static int OwnNumber => PlayerController.inst.Exists() ? PlayerController.inst.playerNo : EXCEPTION_PLAYER_NUMBER;

    /// <summary>Plays a voice line of a character. Returns false if it cannot be heard.</summary>
    public static bool Play(string keyOrPath, int characterId, Vector3 position, float delay, bool isDelaySet) =>
        Play_CallBack(null, keyOrPath, characterId, position, delay, isDelaySet, isSample: false);

    /// <summary>Plays a voice line as a sample, even if the player has muted voices.</summary>
    public static bool Play_Sample(string keyOrPath, int characterId, Vector3 position, float delay, bool isDelaySet) =>
        Play_CallBack(null, keyOrPath, characterId, position, delay, isDelaySet, isSample: true);

    public static bool Play_CallBack(
        Action<AudioSource>? callback, string keyOrPath, int characterId, Vector3 position, float delay, bool isDelaySet, bool isSample) =>
        GetInstance().Play(callback, new(KeyOf(keyOrPath), characterId, position, delay, isDelaySet, isSample), mayLoad: true);

    public static bool IsVoicePlaying(string key, int characterId) => GetInstance().m_PlayList.Exists(play =>
        play.characterId == characterId && play.source.IsPlaying && play.source.Object.Name == key);

    bool Play(Action<AudioSource>? callback, Request request, bool mayLoad)
    {
        if (IsSilent && !request.isSample || request.key.Length == 0)
            return false;
        if (Find(request.key) is not { } voice)
        {
            if (mayLoad)
                LoadAndPlay(request);
            return false;
        }
        if (!MayBeHeard(request) || GetAudioSource(voice, request.characterId) is not { } source)
            return false;
        var range = earshotRanges[Math.Clamp((int)voiceConfig.earshot, 0, earshotRanges.Length - 1)];
        if (voice.deleteType == DELETE_TYPE.SHORT)
            voice.lifeTime = Clock.Now + DELETE_SHORT_TIME;
        var isOther = request.characterId != EXCEPTION_PLAYER_NUMBER && request.characterId != OwnNumber;
        if (isOther && Vector3.DistanceSquared(PlayerController.inst.Transform.Position, request.position) > range * range)
            return false;
        source.Transform.Position = request.position;
        source.Object.Name = voice.key;
        source.MinDistance = MinDistance;
        source.MaxDistance = range;
        source.SpatialBlend = isOther ? 1 : 0;
        source.Volume = request.isSample ? SampleVolume : voiceConfig.voiceVolume;
        source.Play(request.isDelaySet ? request.delay : voice.delay);
        callback?.Invoke(source);
        return true;
    }

    static bool MayBeHeard(Request request)
    {
        var speaker = request.characterId;
        return speaker == EXCEPTION_PLAYER_NUMBER || speaker == OwnNumber
            || (request.isSample ? VoiceConfig.VoiceLimitType.ME : voiceConfig.voiceLimitType) switch
            {
                VoiceConfig.VoiceLimitType.ALL => true,
                VoiceConfig.VoiceLimitType.PARTY => PartyManager.inst is { } party && party.IsPartyMember(speaker),
                _ => false,
            };
    }

    /// <summary>Loads a missing voice line from each pack to which it may belong, and then tries once more to play it.</summary>
    void LoadAndPlay(Request request)
    {
        if (request.key.Length < PackLetters)
            return;
        var letters = request.key[..PackLetters];
        foreach (var packId in m_LoadedPackId.FindAll(pack => pack.EndsWith(letters, StringComparison.Ordinal)))
            SoundManager.instance.StartTask(Run(packId));

        IEnumerator Run(string packId)
        {
            yield return DownloadResourceCoroutine($"{Folder}{letters}/{request.key}", packId);
            Play(null, request, mayLoad: false);
        }
    }

    /// <summary>
    /// Finds a free audio source for a voice line. Returns null if the character is already speaking the same line, or if too many
    /// characters are speaking.
    /// </summary>
    AudioSource? GetAudioSource(ResourceData voice, int characterId)
    {
        if (m_PlayList.Exists(play => play.characterId == characterId && play.source.IsPlaying && play.source.Clip == voice.clip))
            return null;
        var free = m_PlayList.Find(play => !play.source.IsPlaying);
        if (free is null)
        {
            if (m_PlayList.Count >= MAX_PLAY_COUNT)
                return null;
            free = new(new SceneObject(voice.key, m_VoiceObject).Add<AudioSource>());
            m_PlayList.Add(free);
        }
        free.source.Clip = voice.clip;
        free.characterId = characterId;
        return free.source;
    }
}
