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
    /// <summary>Sends a voice line of the player's own character to other players.</summary>
    public static void SendPlayVoice(int packedVoice) => GameCommandApi.RequestCommand("PlayVoice", packedVoice);
}
