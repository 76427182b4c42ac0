/// <summary>Says whether other guilds may ask to merge.</summary>
public sealed class GuildMergeChengeRequestFlgRequestPacket(bool yes) : RequestPacket
{
    public bool yes = yes;

    public GuildMergeChengeRequestFlgRequestPacket() : this(false)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_GUILD_MERGE_CHENGE_REQUEST_FLG;

    public override void Body(Codec c) => c.Bool(ref yes);
}

public sealed class GuildMergeChengeRequestFlgResponsePacket : ResultResponsePacket;
