/// <summary>Asks for the reward for telling others of the game.</summary>
public sealed class TweetBuffUseRequestPacket() : EmptyRequestPacket(PacketType.PACKET_TYPE_TWEETBUFF_USE);

public sealed class TweetBuffUseResponsePacket : ResultResponsePacket;

/// <summary>Asks how a line ends that is shared outside of the game.</summary>
public sealed class TweetBuffWordingRequestPacket() : EmptyRequestPacket(PacketType.PACKET_TYPE_TWEETBUFF_WORDING);

public sealed class TweetBuffWordingResponsePacket : ResponsePacket
{
    public string? wording;

    public override void Body(Codec c)
    {
        if (c.More())
            c.Str8(ref wording);
    }
}
