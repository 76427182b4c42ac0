/// <summary>Plays what characters say: a few lines in memory, and sources that take turns.</summary>
public sealed partial class VoiceSoundManager
{
    /// <summary>Stands for no certain speaker: everybody hears it, wherever they are.</summary>
    public const int EXCEPTION_PLAYER_NUMBER = -1;

    /// <summary>The pack of those who say nothing.</summary>
    public const string NONE_VOICEPACK = "NONE_VOICE";

    static VoiceSoundManager? m_Instance;

    readonly SceneObject m_VoiceObject = new(nameof(VoiceSoundManager), SoundManager.instance.Exists() ? SoundManager.instance.Object : null);
    readonly int MAX_PLAY_COUNT = Constant("MaxVoicePlayCount", 32);
    readonly int MAX_RESOURCE_COUNT = Constant("MaxVoiceResourceCount", 52);
    readonly float DELETE_SHORT_TIME = Constant("DeleteTime", 30f);
    readonly float DELETE_INTERVAL = Constant("DeleteIntervalTime", 15f);
    readonly byte DELAY_BITSHIFT = Constant<byte>("DelayBitShift", 10);

    /// <summary>How far a voice is heard, for each choice of the settings.</summary>
    readonly float[] earshotRanges = GlobalResources.instance.constData.GetValue("Earshot", [10f, 10f, 10f]);

    bool _isAlreadyGet;

    int MASKBIT => (1 << DELAY_BITSHIFT) - 1;

    /// <summary>The account's voices are known.</summary>
    public static bool isAlreadyGet => GetInstance()._isAlreadyGet;

    public static VoiceConfig voiceConfig => SceneManager.inst.voiceConfig;

    static bool IsSilent => voiceConfig.isMuteVoice || MathF.Abs(voiceConfig.voiceVolume) <= 0.001f;

    public static VoiceSoundManager GetInstance() => m_Instance is { } known && known.m_VoiceObject.Exists() ? known : m_Instance = new();

    /// <summary>Asks the server which lines the account may use.</summary>
    public static TaskHandle SettingReleaseVoiceList() => CommonApi.AccountVoiceList(voices =>
    {
        GameSystem.inst.voiceReleaseDatas.SetReleaseList(voices);
        GetInstance()._isAlreadyGet = true;
    });

    static string KeyOf(string keyOrPath) => Path.GetFileNameWithoutExtension(keyOrPath);

    static T Constant<T>(string name, T usual) where T : struct, ISpanParsable<T> => GlobalResources.instance.constData.GetValue(name, usual);
}
