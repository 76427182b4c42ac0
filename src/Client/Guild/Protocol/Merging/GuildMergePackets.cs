using System.Runtime.CompilerServices;
using static PacketType;

static class GuildMergePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_MERGE_ASK, () => new GuildMergeAskRequestPacket(), () => new GuildMergeAskResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MERGE_ANSWER, () => new GuildMergeAnswerRequestPacket(), () => new GuildMergeAnswerResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MERGE_PROMPT, null, () => new GuildMergePromptResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MERGE_CHENGE_REQUEST_FLG,
            () => new GuildMergeChengeRequestFlgRequestPacket(), () => new GuildMergeChengeRequestFlgResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MERGE_RESULT_NOTIFIY, null, () => new GuildMergeResultNotifiyResponsePacket());
    }
}
