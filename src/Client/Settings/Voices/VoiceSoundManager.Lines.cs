using System.Collections;

// Cache of loaded voice lines.
public sealed partial class VoiceSoundManager
{
    const string Folder = "voice/";
    const int PackLetters = 3;

    readonly List<ResourceData> m_Resource = [];

    /// <summary>IDs of the voice packs of which at least one line has been loaded.</summary>
    readonly List<string> m_LoadedPackId = [];
    double m_DeleteCheckTime;

    public enum DELETE_TYPE
    {
        /// <summary>The voice line stays in memory until it is unloaded explicitly.</summary>
        NONE,

        /// <summary>The voice line is unloaded when it has not been used for a while.</summary>
        SHORT,
        LONG,
    }

    sealed record ResourceData(string key, string packId, AudioClip clip, DELETE_TYPE deleteType, float delay)
    {
        public double lifeTime;
    }

    public static bool IsResourceCheck(string path) => GetInstance().Find(KeyOf(path)) is not null;

    /// <summary>Adds a loaded voice line to the cache.</summary>
    public static void LoadVoice(AudioClip clip, double lifeTime, DELETE_TYPE deleteType, string keyOrPath, string packId, float delay) =>
        GetInstance().Keep(new(KeyOf(keyOrPath), packId, clip, deleteType, delay) { lifeTime = lifeTime });

    public static void AllUnLoad() => GetInstance().m_Resource.Clear();

    /// <summary>
    /// Loads a single voice line. If no deletion type is given, the line stays in memory unless there are already many lines.
    /// </summary>
    public static IEnumerator DownloadResourceCoroutine(string path, string packId, DELETE_TYPE? deleteType = null)
    {
        if (GetInstance().m_Resource.Count <= GetInstance().MAX_RESOURCE_COUNT && packId != NONE_VOICEPACK && path.Length > 0)
            yield return DownloadResource(path, packId, deleteType);
    }

    /// <summary>Starts to load all voice lines of a speaker, one per frame.</summary>
    public static IEnumerator DownloadResourcePackCoroutine(string packId)
    {
        if (!GlobalResources.instance.voiceSettingsData.CheckVoiceId(packId))
            yield break;
        foreach (var voice in GlobalResources.instance.voiceData.FindPack(packId))
        {
            SoundManager.instance.StartTask(DownloadResourceCoroutine(voice.voicePath, packId, voice.resident ? DELETE_TYPE.NONE : null));
            yield return null;
        }
    }

    public static void DownloadResourcePack(string packId)
    {
        foreach (var path in GlobalResources.instance.voiceData.FindFilePaths(packId))
            DownloadResource(path, packId);
    }

    public static TaskHandle DownloadResource(string path, string packId, DELETE_TYPE? deleteType = null) =>
        AssetBundleManager.instance.LoadAssetBundleObject((_, sound) =>
    {
        var manager = GetInstance();
        if (sound is AudioClip clip)
            LoadVoice(clip, Clock.Now + manager.DELETE_SHORT_TIME,
                deleteType ?? (manager.m_Resource.Count >= manager.MAX_PLAY_COUNT ? DELETE_TYPE.SHORT : DELETE_TYPE.NONE), path, packId, delay: 0);
    }, path);

    /// <summary>Unloads voice lines that have not been used for a while.</summary>
    public void DeleteResourceCheck()
    {
        if (Clock.Now <= m_DeleteCheckTime)
            return;
        m_Resource.RemoveAll(voice => voice.deleteType == DELETE_TYPE.SHORT && voice.lifeTime < Clock.Now);
        m_DeleteCheckTime = Clock.Now + DELETE_INTERVAL;
    }

    ResourceData? Find(string key) => m_Resource.Find(voice => voice.key == key);

    void Keep(ResourceData voice)
    {
        if (Find(voice.key) is not null)
            return;
        if (!m_LoadedPackId.Contains(voice.packId))
            m_LoadedPackId.Add(voice.packId);
        m_Resource.Add(voice);
    }
}
