using System.Runtime.CompilerServices;
using static PacketType;

static class VoicePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<AccountVoiceListRequestPacket, AccountVoiceListResponsePacket>(PACKET_TYPE_VOICE_LIST);
        NetManager.AddCommand("PlayVoice", args => SoundManager.instance.StartTask(VoiceSoundManager.PlayOpc(args.Seat(0), args.Int(1))));
    }
}

public partial class CommonApi
{
    /// <summary>Lets others hear what the own character says.</summary>
    public static void SendPlayVoice(int packedVoice) => GameCommandApi.RequestCommand("PlayVoice", packedVoice);
}
