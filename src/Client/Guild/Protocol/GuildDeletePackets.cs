/// <summary>Disbands the player's guild, whose ID is given as 0.</summary>
public sealed class GuildDeleteRequest(int guild_no) : RequestPacket
{
    public int guild_no = guild_no;

    public override void Body(Codec c) => c.I32(ref guild_no);
}

public sealed class GuildDeleteRespons : ResultResponsePacket;
