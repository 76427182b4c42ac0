/// <summary>Sets whether other guilds may ask the player's guild for a merger.</summary>
public sealed class GuildMergeChengeRequestFlgRequestPacket(bool yes) : RequestPacket
{
    public bool yes = yes;

    public override void Body(Codec c) => c.Bool(ref yes);
}

public sealed class GuildMergeChengeRequestFlgResponsePacket : ResultResponsePacket;
