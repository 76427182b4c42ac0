public sealed class AvatarNiceRankingResponse : ResponsePacket
{
    public AvatarNiceRanking[]? dataS;
    public int rankingId;

    public override void Body(Codec c)
    {
        c.List32(ref dataS, Row);
        if (c.More())
            c.I32(ref rankingId);
        if (c.More())
            c.Each(WithMore(c), (c, ref row) => ContestLook.Rings(c, row.equipItemNoS!));
        if (c.More())
            c.Each(WithMore(c), (c, ref row) => ContestLook.LaterAvatar(c, row.avatarItemNoS!));
    }

    Span<AvatarNiceRanking> WithMore(Codec c)
    {
        var count = c.Count32(dataS!.Length);
        return count <= dataS.Length ? dataS.AsSpan(0, count) : throw Codec.Damaged($"it says more about {count} of {dataS.Length} entries");
    }

    static void Row(Codec c, ref AvatarNiceRanking row)
    {
        c.I32(ref row.entryNo);
        c.I32(ref row.characterNo);
        c.Str8(ref row.characterName);
        c.I32(ref row.faceTypeNo);
        c.I32(ref row.hairTypeNo);
        c.I32(ref row.hairColorNo);
        c.I32(ref row.bodyColorNo);
        c.I32(ref row.genderTypeNo);
        ContestLook.First(c, ref row.equipItemNoS, ref row.avatarItemNoS);
        c.I32(ref row.rankingPoint);
        c.I32(ref row.rankingRank);
    }
}

/// <summary>A part of the ranking without the entries' gear and costumes, which are requested separately for each entry.</summary>
public abstract class AvatarNiceShortRankingResponse : ResponsePacket
{
    public AvatarNiceRanking[]? dataS;
    public int rankingId;

    public override void Body(Codec c)
    {
        c.List32(ref dataS, (c, ref row) =>
        {
            c.I32(ref row.entryNo);
            c.I32(ref row.characterNo);
            c.Str8(ref row.characterName);
            c.I32(ref row.genderTypeNo);
            c.I32(ref row.rankingPoint);
            c.I32(ref row.rankingRank);
        });
        c.I32(ref rankingId);
    }
}

public sealed class AvatarNiceRankingV2Response : AvatarNiceShortRankingResponse;

public sealed class AvatarNicePastRankingResponse : AvatarNiceShortRankingResponse
{
    public ServerApiResult result;

    public override void Body(Codec c)
    {
        c.I32(ref result);
        base.Body(c);
    }
}
