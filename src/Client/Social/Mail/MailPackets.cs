using System.Runtime.CompilerServices;
using static PacketType;

static class MailPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<MailLoadRequest, MailLoadResponse>(PACKET_TYPE_MAIL_LOAD);
        PacketRegistry.Add<MailDeleteRequest, MailDeleteResponse>(PACKET_TYPE_MAIL_DELETE);
        PacketRegistry.Add<MailPostRequest, MailPostResponse>(PACKET_TYPE_MAIL_POST);
        PacketRegistry.Add<MailGainItemRequest, MailGainItemResponse>(PACKET_TYPE_MAIL_GAIN_ITEM);
        PacketRegistry.Add<MailModifyRequest, MailModifyResponse>(PACKET_TYPE_MAIL_MODIFY);
        PacketRegistry.Add<GuildAllMailRequestPacket, GuilAllMailResponsePacket>(PACKET_TYPE_GUILD_ALL_MAIL);
        PacketRegistry.Add<FriendMailMultiPostRequestPacket, FriendMailMultiPostResponsePacket>(PACKET_TYPE_FRIEND_MAIL_MULTI_POST);
        PacketRegistry.Add<FriendMailRequestPacket, FriendMailResponsePacket>(PACKET_TYPE_GET_FRIEND_MAIL);
        PacketRegistry.Add<GuildMailRequestPacket, GuildMailResponsePacket>(PACKET_TYPE_GET_GUILD_MAIL);
        PacketRegistry.Add<DeleteSendFriendMailRequestPacket, DeleteSendFriendMailResponsePacket>(PACKET_TYPE_DELETE_SEND_FRIEND_MAIL);
        PacketRegistry.Add<DeleteSendGuildMailRequestPacket, DeleteSendGuildMailResponsePacket>(PACKET_TYPE_DELETE_SEND_GUILD_MAIL);
        PacketRegistry.Add<FriendSendMailRequestPacket, FriendSendMailResponsePacket>(PACKET_TYPE_GET_SEND_FRIEND_MAIL);
        PacketRegistry.Add<GuildSendMailRequestPacket, GuildSendMailResponsePacket>(PACKET_TYPE_GET_SEND_GUILD_MAIL);
        PacketRegistry.Add<AllianceAllMailRequestPacket, AllianceAllMailResponsePacket>(PACKET_TYPE_ALLIANCE_ALL_MAIL);
        PacketRegistry.AddReply<AllianceMailNotifyResponsePacket>(PACKET_TYPE_ALLIANCE_MAIL_NOTIFY);
        PacketRegistry.Add<AllianceMailRequestPacket, AllianceMailResponsePacket>(PACKET_TYPE_ALLIANCE_MAIL_GET);
        PacketRegistry.Add<AllianceSendMailRequestPacket, AllianceSendMailResponsePacket>(PACKET_TYPE_ALLIANCE_MAIL_SEND_GET);
        PacketRegistry.Add<DeleteSendAllianceMailRequestPacket, DeleteSendAllianceMailResponsePacket>(PACKET_TYPE_ALLIANCE_MAIL_SEND_DELETE);
    }
}
