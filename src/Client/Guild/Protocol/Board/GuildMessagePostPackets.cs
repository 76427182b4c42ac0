/// <summary>Writes on the board of the own guild.</summary>
public sealed class GuildMessagePostRequest(string? message) : RequestPacket
{
    public string? message = message;

    public override void Body(Codec c) => c.Str16(ref message);
}

public sealed class GuildMessagePostResponse : ResultResponsePacket;
