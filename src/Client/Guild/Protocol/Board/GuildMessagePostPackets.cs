/// <summary>Writes on the board of the own guild.</summary>
public sealed class GuildMessagePostRequest(string? message) : RequestPacket
{
    public string? message = message;

    public GuildMessagePostRequest() : this("")
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_MESSAGE_POST;

    public override void Body(Codec c) => c.Str16(ref message);
}

public sealed class GuildMessagePostResponse : ResultResponsePacket;
