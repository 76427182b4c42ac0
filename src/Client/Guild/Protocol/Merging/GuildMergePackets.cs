using System.Runtime.CompilerServices;
using static PacketType;

static class GuildMergePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildMergeAskRequestPacket, GuildMergeAskResponsePacket>(PACKET_TYPE_GUILD_MERGE_ASK);
        PacketRegistry.Add<GuildMergeAnswerRequestPacket, GuildMergeAnswerResponsePacket>(PACKET_TYPE_GUILD_MERGE_ANSWER);
        PacketRegistry.AddReply<GuildMergePromptResponsePacket>(PACKET_TYPE_GUILD_MERGE_PROMPT);
        PacketRegistry.Add<GuildMergeChengeRequestFlgRequestPacket, GuildMergeChengeRequestFlgResponsePacket>(
            PACKET_TYPE_GUILD_MERGE_CHENGE_REQUEST_FLG);
        PacketRegistry.AddReply<GuildMergeResultNotifiyResponsePacket>(PACKET_TYPE_GUILD_MERGE_RESULT_NOTIFIY);
    }
}
