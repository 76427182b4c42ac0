/// <summary>Requests a part of a costume contest's ranking, including the gear and costumes of the entries.</summary>
public sealed class AvatarNiceRankingRequestPacket(int startIndex, int dataCount, bool isLast)
    : AvatarNiceRankingRequest(startIndex, dataCount, isLast);

/// <summary>Requests a part of a costume contest's ranking, without the gear and costumes of the entries.</summary>
public sealed class AvatarNiceRankingV2RequestPacket(int startIndex, int dataCount, bool isLast)
    : AvatarNiceRankingRequest(startIndex, dataCount, isLast);

public abstract class AvatarNiceRankingRequest(int startIndex, int dataCount, bool isLast) : RequestPacket
{
    public int startIndex = startIndex, dataCount = dataCount;

    /// <summary>Whether to request the previous contest instead of the current one.</summary>
    public bool isLast = isLast;

    public sealed override void Body(Codec c)
    {
        c.I32(ref startIndex);
        c.I32(ref dataCount);
        c.Bool(ref isLast);
    }
}

/// <summary>Requests a part of the ranking of an earlier costume contest. Contest 1 is the latest one that has ended.</summary>
public sealed class AvatarNicePastRankingRequestPacket(int pastNum, int startIndex, int dataCount) : RequestPacket
{
    public int pastNum = pastNum, startIndex = startIndex, dataCount = dataCount;

    public override void Body(Codec c)
    {
        c.I32(ref pastNum);
        c.I32(ref startIndex);
        c.I32(ref dataCount);
    }
}
