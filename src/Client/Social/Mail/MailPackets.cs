using System.Runtime.CompilerServices;
using static PacketType;

static class MailPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MAIL_LOAD, () => new MailLoadRequest(), () => new MailLoadResponse());
        PacketRegistry.Add(PACKET_TYPE_MAIL_DELETE, () => new MailDeleteRequest(), () => new MailDeleteResponse());
        PacketRegistry.Add(PACKET_TYPE_MAIL_POST, () => new MailPostRequest(), () => new MailPostResponse());
        PacketRegistry.Add(PACKET_TYPE_MAIL_GAIN_ITEM, () => new MailGainItemRequest(), () => new MailGainItemResponse());
        PacketRegistry.Add(PACKET_TYPE_MAIL_MODIFY, () => new MailModifyRequest(), () => new MailModifyResponse());
        PacketRegistry.Add(PACKET_TYPE_GUILD_ALL_MAIL, () => new GuildAllMailRequestPacket(), () => new GuilAllMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_FRIEND_MAIL_MULTI_POST, () => new FriendMailMultiPostRequestPacket(), () => new FriendMailMultiPostResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_FRIEND_MAIL, () => new FriendMailRequestPacket(), () => new FriendMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_GUILD_MAIL, () => new GuildMailRequestPacket(), () => new GuildMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_DELETE_SEND_FRIEND_MAIL, () => new DeleteSendFriendMailRequestPacket(), () => new DeleteSendFriendMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_DELETE_SEND_GUILD_MAIL, () => new DeleteSendGuildMailRequestPacket(), () => new DeleteSendGuildMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_SEND_FRIEND_MAIL, () => new FriendSendMailRequestPacket(), () => new FriendSendMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_SEND_GUILD_MAIL, () => new GuildSendMailRequestPacket(), () => new GuildSendMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ALLIANCE_ALL_MAIL, () => new AllianceAllMailRequestPacket(), () => new AllianceAllMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ALLIANCE_MAIL_NOTIFY, null, () => new AllianceMailNotifyResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ALLIANCE_MAIL_GET, () => new AllianceMailRequestPacket(), () => new AllianceMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ALLIANCE_MAIL_SEND_GET, () => new AllianceSendMailRequestPacket(), () => new AllianceSendMailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ALLIANCE_MAIL_SEND_DELETE, () => new DeleteSendAllianceMailRequestPacket(), () => new DeleteSendAllianceMailResponsePacket());
    }
}
