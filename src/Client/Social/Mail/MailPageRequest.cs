/// <summary>Asks for some letters of a long list.</summary>
public abstract class MailPageRequest : RequestPacket
{
    /// <summary>The place of the first one in the list.</summary>
    public int fromIndex;
    public int maxCount;

    public override void Body(Codec c)
    {
        c.I16(ref fromIndex);
        c.I16(ref maxCount);
    }
}

public sealed class FriendMailRequestPacket : MailPageRequest
{
    public override int packetId => (int)PacketType.PACKET_TYPE_GET_FRIEND_MAIL;
}

public sealed class FriendSendMailRequestPacket : MailPageRequest
{
    public override int packetId => (int)PacketType.PACKET_TYPE_GET_SEND_FRIEND_MAIL;
}

public sealed class GuildMailRequestPacket : MailPageRequest
{
    public override int packetId => (int)PacketType.PACKET_TYPE_GET_GUILD_MAIL;
}

public sealed class GuildSendMailRequestPacket : MailPageRequest
{
    public override int packetId => (int)PacketType.PACKET_TYPE_GET_SEND_GUILD_MAIL;
}

public sealed class AllianceMailRequestPacket : MailPageRequest
{
    public override int packetId => (int)PacketType.PACKET_TYPE_ALLIANCE_MAIL_GET;
}

public sealed class AllianceSendMailRequestPacket : MailPageRequest
{
    public override int packetId => (int)PacketType.PACKET_TYPE_ALLIANCE_MAIL_SEND_GET;
}
