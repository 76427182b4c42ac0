using System.Collections;

/// <summary>Plays what characters say. Nobody has a voice yet.</summary>
public sealed partial class VoiceSoundManager
{
    static VoiceSoundManager? _instance;

    /// <summary>The account's voices are known.</summary>
    public static bool isAlreadyGet { get; private set; }

    public static VoiceSoundManager GetInstance() => _instance ??= new();

    public static IEnumerator SettingReleaseVoiceList()
    {
        yield return NetManager.inst.ExchangePacket<AccountVoiceListResponsePacket>(reply =>
        {
            GameSystem.inst.voiceReleaseDatas.SetReleaseList(reply.voice_id!);
            isAlreadyGet = true;
        }, new AccountVoiceListRequestPacket());
    }

    public static void AllUnLoad()
    {
    }
}
