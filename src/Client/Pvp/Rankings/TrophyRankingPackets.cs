using System.Runtime.CompilerServices;

/// <summary>Requests the trophies that a character has won in rankings.</summary>
public sealed class TrophyRankingRequestPacket(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);

    [ModuleInitializer]
    internal static void Register() => PacketRegistry.Add<TrophyRankingRequestPacket, TrophyRankingResponsePacket>(PacketType.PACKET_TYPE_TROPHY_RANKING_GET_INFO);
}

public sealed class TrophyRankingResponsePacket : ResponsePacket
{
    public TrophyRankingInfo[]? trophyRankingInfos;

    public override void Body(Codec c)
    {
        c.List32(ref trophyRankingInfos, (c, ref trophy) =>
        {
            c.I32(ref trophy.id);
            c.I32(ref trophy.rank);
            c.I32(ref trophy.score);
        });
        // Scores became too large for the field above, so they are sent again with eight bytes.
        if (c.More())
            c.Each(trophyRankingInfos, (c, ref trophy) => c.I64(ref trophy.score));
    }

    public struct TrophyRankingInfo
    {
        public int id, rank;
        public long score;
    }
}
