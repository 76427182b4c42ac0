/// <summary>Asks for a part of a ranking with all that is worn in it.</summary>
public sealed class AvatarNiceRankingRequestPacket(int startIndex, int dataCount, bool isLast)
    : AvatarNiceRankingRequest(PacketType.PACKET_TYPE_AVATAR_NICE_GET_RANKING, startIndex, dataCount, isLast)
{
    public AvatarNiceRankingRequestPacket() : this(0, 0, false)
    {
    }
}

/// <summary>Asks for a part of a ranking.</summary>
public sealed class AvatarNiceRankingV2RequestPacket(int startIndex, int dataCount, bool isLast)
    : AvatarNiceRankingRequest(PacketType.PACKET_TYPE_AVATAR_NICE_GET_RANKING_V2, startIndex, dataCount, isLast)
{
    public AvatarNiceRankingV2RequestPacket() : this(0, 0, false)
    {
    }
}

public abstract class AvatarNiceRankingRequest(PacketType id, int startIndex, int dataCount, bool isLast) : RequestPacket
{
    public int startIndex = startIndex, dataCount = dataCount;

    /// <summary>Whether the contest before the running one is meant.</summary>
    public bool isLast = isLast;

    public sealed override int packetId => (int)id;

    public sealed override void Body(Codec c)
    {
        c.I32(ref startIndex);
        c.I32(ref dataCount);
        c.Bool(ref isLast);
    }
}

/// <summary>Asks for a part of the ranking of a contest that has ended; 1 is the latest.</summary>
public sealed class AvatarNicePastRankingRequestPacket(int pastNum, int startIndex, int dataCount) : RequestPacket
{
    public int pastNum = pastNum, startIndex = startIndex, dataCount = dataCount;

    public AvatarNicePastRankingRequestPacket() : this(0, 0, 0)
    {
    }

    public override int packetId => (int)PacketType.PACKET_TYPE_AVATAR_NICE_GET_PAST_RANKING;

    public override void Body(Codec c)
    {
        c.I32(ref pastNum);
        c.I32(ref startIndex);
        c.I32(ref dataCount);
    }
}
