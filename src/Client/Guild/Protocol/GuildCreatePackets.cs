public sealed class GuildCreateRequest(string? name, int cost_money) : RequestPacket
{
    public string? name = name;
    public int cost_money = cost_money;

    public GuildCreateRequest() : this("", 0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_MAKE_KBN;

    public override void Body(Codec c)
    {
        c.Str8(ref name);
        c.I32(ref cost_money);
    }
}

public sealed class GuildCreateRespons : ResultResponsePacket;
