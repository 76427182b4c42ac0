/// <summary>Asks for the reward for telling others of the game.</summary>
public sealed class TweetBuffUseRequestPacket : EmptyRequestPacket;

public sealed class TweetBuffUseResponsePacket : ResultResponsePacket;

/// <summary>Asks how a line ends that is shared outside of the game.</summary>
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
