/// <summary>Requests the reward for sharing a text about the game.</summary>
public sealed class TweetBuffUseRequestPacket : EmptyRequestPacket;

public sealed class TweetBuffUseResponsePacket : ResultResponsePacket;

/// <summary>Requests the text that the server adds to lines shared outside of the game.</summary>
public sealed class TweetBuffWordingRequestPacket : EmptyRequestPacket;

public sealed class TweetBuffWordingResponsePacket : ResponsePacket
{
    public string? wording;

    public override void Body(Codec c)
    {
        if (c.More())
            c.Str8(ref wording);
    }
}
