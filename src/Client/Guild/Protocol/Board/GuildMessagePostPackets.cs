/// <summary>Writes an entry on the guild's bulletin board.</summary>
public sealed class GuildMessagePostRequest(string? message) : RequestPacket
{
    public string? message = message;

    public override void Body(Codec c) => c.Str16(ref message);
}

public sealed class GuildMessagePostResponse : ResultResponsePacket;
