public sealed class LimitedRankingMatchGetRankingRequestPacket(int startIndex, int dataCount) : RequestPacket
{
    public int startIndex = startIndex, dataCount = dataCount;

    public override void Body(Codec c)
    {
        c.I32(ref startIndex);
        c.I32(ref dataCount);
    }
}

/// <summary>Guilds in the ranking, best first.</summary>
public class LimitedRankingMatchGetRankingResponse : ResponsePacket
{
    public RankingInfo[]? dataS = [];

    public override void Body(Codec c) => c.List32(ref dataS, (c, ref info) => info.Body(c));

    public struct RankingInfo
    {
        public int guildNo;
        public string? guildName;
        public int rankingPoint, rankingRank;

        internal void Body(Codec c)
        {
            c.I32(ref guildNo);
            c.Str8(ref guildName);
            c.I32(ref rankingPoint);
            c.I32(ref rankingRank);
        }
    }
}

public sealed class LimitedRankingMatchGetMyRankingDataRequestPacket(int dataRange) : RequestPacket
{
    public int dataRange = dataRange;

    public override void Body(Codec c) => c.I32(ref dataRange);
}

/// <summary>Guilds that are next to the player's guild in the ranking.</summary>
public sealed class LimitedRankingMatchGetMyRankingResponse : LimitedRankingMatchGetRankingResponse;
