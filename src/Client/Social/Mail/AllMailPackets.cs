/// <summary>Base class of the requests that send a letter to all members of a guild or an alliance.</summary>
public abstract class AllMailRequestPacket(string title, string message) : RequestPacket
{
    public string? title = title, message = message;

    public override void Body(Codec c)
    {
        c.Str8(ref title);
        c.Str16(ref message);
    }
}

public sealed class GuildAllMailRequestPacket(string title, string message) : AllMailRequestPacket(title, message);

public sealed class GuilAllMailResponsePacket : ResultResponsePacket;

public sealed class AllianceAllMailRequestPacket(string title, string message) : AllMailRequestPacket(title, message);

public sealed class AllianceAllMailResponsePacket : ResultResponsePacket;

/// <summary>Tells the player that a new letter to the whole alliance has arrived.</summary>
public sealed class AllianceMailNotifyResponsePacket : ResponsePacket
{
    public override void Body(Codec c) { }
}
