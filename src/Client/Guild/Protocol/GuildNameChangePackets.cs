/// <summary>Changes the name of the player's guild. This costs guild points.</summary>
public sealed class GuildNameChangeRequestPacket(string? name) : RequestPacket
{
    public string? name = name;

    public override void Body(Codec c) => c.Str8(ref name);
}

public sealed class GuildNameChangeResponsePacket : ResultResponsePacket;
