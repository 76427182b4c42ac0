using System.Runtime.CompilerServices;
using static PacketType;

static class GuildPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<GuildCreateRequest, GuildCreateRespons>(PACKET_TYPE_GUILD_MAKE_KBN);
        PacketRegistry.Add<GuildDeleteRequest, GuildDeleteRespons>(PACKET_TYPE_GUILD_DELETE_KBN);
        PacketRegistry.Add<GuildMemberAddRequest, GuildMemberAddRespons>(PACKET_TYPE_GUILD_MEMBER_ADD_KBN);
        PacketRegistry.Add<GuildMemberRemoveRequest, GuildMemberRemoveRespons>(PACKET_TYPE_GUILD_MEMBER_DEL_KBN);
        PacketRegistry.Add<GuildInfoSetRequest, GuildInfoSetRespons>(PACKET_TYPE_GUILD_INFO_SET_KBN);
        PacketRegistry.Add<GuildPermissionSetRequest, GuildPermissionSetRespons>(PACKET_TYPE_GUILD_PERMISSION_SET_KBN);
        PacketRegistry.Add<GuildPermissionGetRequest, GuildPermissionGetRespons>(PACKET_TYPE_GUILD_PERMISSION_GET_KBN);
        PacketRegistry.Add<GuildChangeMasterAskRequest, GuildChangeMasterAskResponse>(PACKET_TYPE_GUILD_CHENGE_MASTER_ASK);
        PacketRegistry.Add<GuildChangeMasterAnsRequest, GuildChangeMasterAnsResponse>(PACKET_TYPE_GUILD_CHENGE_MASTER_ANS);
        PacketRegistry.Add<GuildSetSubLeaderRequest, GuildSetSubLeaderResponse>(PACKET_TYPE_GUILD_SET_SUB_LEADER);
        PacketRegistry.Add<GuildImageUploadedRequest, GuildImageUploadedRespons>(PACKET_TYPE_GUILD_IMAGE_UPLOADED);
        PacketRegistry.Add<GuildImageCancelUploadedRequest, GuildImageCancelUploadedRespons>(PACKET_TYPE_GUILD_IMAGE_CANCEL_UPLOADED);
        PacketRegistry.Add<GuildCdnPathRequest, GuildCdnPathRespons>(PACKET_TYPE_GUILD_CDN_PATH);
        PacketRegistry.Add<GuildInviteAskRequest, GuildInviteAskResponsePacket>(PACKET_TYPE_GUILD_INVITE_ASK);
        PacketRegistry.Add<GuildInviteAnswerRequest, GuildInviteAnswerResponsePacket>(PACKET_TYPE_GUILD_INVITE_ANSWER);
        PacketRegistry.AddReply<GuildInvitePromptResponsePacket>(PACKET_TYPE_GUILD_INVITE_PROMPT);
        PacketRegistry.Add<GuildNameChangeRequestPacket, GuildNameChangeResponsePacket>(PACKET_TYPE_GUILD_NAME_CHANGE);
        PacketRegistry.Add<GuildInfoGetRequest, GuildInfoGetRespons>(PACKET_TYPE_GUILD_INFO_GET_KBN);
    }
}
