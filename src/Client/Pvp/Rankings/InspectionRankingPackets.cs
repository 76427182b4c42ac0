using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Requests the ranking of players by combat power.</summary>
public sealed class InspectionRankingBoardOrderRequestPacket : EmptyRequestPacket
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<InspectionRankingBoardOrderRequestPacket, InspectionRankingBoardOrderResponsePacket>(
            PACKET_TYPE_GET_INSPECTION_RANKING_BOARD_ORDER);
        PacketRegistry.Add<InspectionRankingBoardMyRankRequestPacket, InspectionRankingBoardMyRankResponsePacket>(
            PACKET_TYPE_GET_INSPECTION_RANKING_BOARD_MY_RANK);
    }
}

public sealed class InspectionRankingBoardOrderResponsePacket : ResponsePacket
{
    public RankingData[]? rankingInfo = [];

    public struct RankingData
    {
        public int characterNo, rank;
        public string? characterName;
        public int inspection, feaure_no, level;
        public float equipRank;
    }

    public override void Body(Codec c)
    {
        // Skip four unused bytes. The row count after them takes four bytes, not two as in most messages.
        c.Skip(4);
        c.List32(ref rankingInfo, (c, ref player) =>
        {
            c.I32(ref player.characterNo);
            c.I32(ref player.rank);
            c.Str8(ref player.characterName);
            c.I32(ref player.inspection);
        });
        if (c.More())
            c.Each(rankingInfo, (c, ref player) =>
            {
                c.I16(ref player.feaure_no);
                c.I16(ref player.level);
            });
        // Job IDs became too large for two bytes, so they are sent again with four.
        if (c.More())
            c.Each(rankingInfo, (c, ref player) => c.I32(ref player.feaure_no));
        if (c.More())
            c.Each(rankingInfo, (c, ref player) => c.F32(ref player.equipRank));
    }
}

public sealed class InspectionRankingBoardMyRankRequestPacket(int characterNo) : RequestPacket
{
    public int characterNo = characterNo;

    public override void Body(Codec c) => c.I32(ref characterNo);
}

public sealed class InspectionRankingBoardMyRankResponsePacket : ResponsePacket
{
    public int rank;
    public string? characterName;
    public int inspection;
    public float equipRank;

    public override void Body(Codec c)
    {
        c.I32(ref rank);
        c.Str8(ref characterName);
        c.I32(ref inspection);
        if (c.More())
            c.F32(ref equipRank);
    }
}
