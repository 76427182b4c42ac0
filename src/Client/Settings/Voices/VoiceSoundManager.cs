/// <summary>Plays the voices of characters. It has a cache of voice lines and a limited number of audio sources.</summary>
public sealed partial class VoiceSoundManager
{
    /// <summary>Character ID for voice lines without a speaker, which are heard everywhere.</summary>
    public const int EXCEPTION_PLAYER_NUMBER = -1;

    /// <summary>ID of the voice pack for characters without a voice.</summary>
    public const string NONE_VOICEPACK = "NONE_VOICE";

    static VoiceSoundManager? m_Instance;

    readonly SceneObject m_VoiceObject = new(nameof(VoiceSoundManager), SoundManager.instance.Exists() ? SoundManager.instance.Object : null);
    readonly int MAX_PLAY_COUNT = Constants.maxVoicePlayCount;
    readonly int MAX_RESOURCE_COUNT = Constants.maxVoiceResourceCount;
    readonly float DELETE_SHORT_TIME = Constants.voiceDeleteTime;
    readonly float DELETE_INTERVAL = Constants.voiceDeleteInterval;
    readonly byte DELAY_BITSHIFT = Constants.voiceDelayBitShift;

    /// <summary>Distances in metres within which voices are heard, one for each value of the player's setting.</summary>
    readonly float[] earshotRanges = Constants.earshot;

    bool _isAlreadyGet;

    int MASKBIT => (1 << DELAY_BITSHIFT) - 1;

    /// <summary>Whether the server has sent the list of voice lines that the account may use.</summary>
    public static bool isAlreadyGet => GetInstance()._isAlreadyGet;

    static ConstData Constants => GlobalResources.instance.constData;

    public static VoiceConfig voiceConfig => SceneManager.inst.voiceConfig;

    static bool IsSilent => voiceConfig.isMuteVoice || MathF.Abs(voiceConfig.voiceVolume) <= 0.001f;

    public static VoiceSoundManager GetInstance() => m_Instance is { } known && known.m_VoiceObject.Exists() ? known : m_Instance = new();

    /// <summary>Requests the list of voice lines that the account may use.</summary>
    public static TaskHandle SettingReleaseVoiceList() => CommonApi.AccountVoiceList(voices =>
    {
        GameSystem.inst.voiceReleaseDatas.SetReleaseList(voices);
        GetInstance()._isAlreadyGet = true;
    });

    static string KeyOf(string keyOrPath) => Path.GetFileNameWithoutExtension(keyOrPath);
}
