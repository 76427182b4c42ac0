using System.Runtime.CompilerServices;
using static PacketType;

static class GuildPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_GUILD_MAKE_KBN, () => new GuildCreateRequest(), () => new GuildCreateRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_DELETE_KBN, () => new GuildDeleteRequest(), () => new GuildDeleteRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MEMBER_ADD_KBN, () => new GuildMemberAddRequest(), () => new GuildMemberAddRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_MEMBER_DEL_KBN, () => new GuildMemberRemoveRequest(), () => new GuildMemberRemoveRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_INFO_SET_KBN, () => new GuildInfoSetRequest(), () => new GuildInfoSetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_PERMISSION_SET_KBN, () => new GuildPermissionSetRequest(), () => new GuildPermissionSetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_PERMISSION_GET_KBN, () => new GuildPermissionGetRequest(), () => new GuildPermissionGetRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_CHENGE_MASTER_ASK, () => new GuildChangeMasterAskRequest(), () => new GuildChangeMasterAskResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_CHENGE_MASTER_ANS, () => new GuildChangeMasterAnsRequest(), () => new GuildChangeMasterAnsResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_SET_SUB_LEADER, () => new GuildSetSubLeaderRequest(), () => new GuildSetSubLeaderResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_IMAGE_UPLOADED, () => new GuildImageUploadedRequest(), () => new GuildImageUploadedRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_IMAGE_CANCEL_UPLOADED, () => new GuildImageCancelUploadedRequest(), () => new GuildImageCancelUploadedRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_CDN_PATH, () => new GuildCdnPathRequest(), () => new GuildCdnPathRespons());
        PacketRegistry.Add(PACKET_TYPE_GUILD_INVITE_ASK, () => new GuildInviteAskRequest(), () => new GuildInviteAskResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_INVITE_ANSWER, () => new GuildInviteAnswerRequest(), () => new GuildInviteAnswerResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_INVITE_PROMPT, null, () => new GuildInvitePromptResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_NAME_CHANGE, () => new GuildNameChangeRequestPacket(), () => new GuildNameChangeResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GUILD_INFO_GET_KBN, () => new GuildInfoGetRequest(), () => new GuildInfoGetRespons());
    }
}
