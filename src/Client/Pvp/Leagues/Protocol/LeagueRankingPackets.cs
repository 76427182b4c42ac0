/*
 * Requests rankings of characters and guilds by type and season, and receives them as rows of
 * PvpTotalRanking. Body transfers the rows. Received then needs them in place, as it marks them as
 * league rows and clears rankingRank; for characters it also records the order of the rows.
 */
using static LeagueUtil;
public sealed class LeaguePvRankingRequest(RankingType type, bool is_last, int feature_no) : RequestPacket
{
    public RankingType type = type;

    /// <summary>Whether to request the previous season instead of the current one.</summary>
    public bool is_last = is_last;
    public int feature_no = feature_no;

    public override void Body(Codec c)
    {
        c.I32(ref type);
        c.Bool(ref is_last);
        c.I32(ref feature_no);
    }
}

public sealed class LeaguePvRankingResponse : ResponsePacket
{
    public PvpTotalRanking[]? infoS = [];

    public override void Body(Codec c)
    {
        c.List16(ref infoS, (c, ref player) =>
        {
            c.I32(ref player.pvp_point);
            c.I32(ref player.character_no);
            c.U8(ref player.job_no);
            c.U16(ref player.level);
            c.Str8(ref player.name);
            c.I32(ref player.league_rank);
        });
        // Two optional columns follow the rows, each with one number for each row. They are told
        // apart only by their order, so the second cannot come without the first.
        if (c.More())
            c.Each(infoS, (c, ref player) => c.I32(ref player.league_RankingRank));
        // Replaces the job number from the row, which has only 8 bits and ends at 255. Without
        // this column the number from the row stays.
        if (c.More())
            c.Each(infoS, (c, ref player) => c.I32(ref player.job_no));
    }

    // The message contains no positions. They result from the order of the rows.
    public override void Received()
    {
        // With a null infoS the comparison is false and the loop does not run. Indexes start at 0,
        // so the third row gets 2.
        for (var i = 0; i < infoS?.Length; i++)
        {
            infoS[i].league_response = true;
            infoS[i].rankingRank = 0;
            infoS[i].sort_index = i;
        }
    }
}

public sealed class LeagueGvRankingRequest(RankingType type, bool is_last) : RequestPacket
{
    public RankingType type = type;
    public bool is_last = is_last;

    public override void Body(Codec c)
    {
        c.I32(ref type);
        c.Bool(ref is_last);
    }
}

/// <summary>Ranking of guilds. It has the same format as the ranking of characters.</summary>
public sealed class LeagueGvRankingResponse : ResponsePacket
{
    public PvpTotalRanking[]? infoS = [];

    public override void Body(Codec c)
    {
        // A guild's row has just these three fields and no optional columns follow, so the body of
        // the character ranking cannot read it.
        c.List16(ref infoS, (c, ref guild) =>
        {
            c.I32(ref guild.pvp_point);
            c.I32(ref guild.character_no);
            c.Str8(ref guild.name);
        });
    }

    public override void Received()
    {
        // A null array gives an empty span, so it needs no check. The ref makes the changes reach
        // the rows in the array.
        foreach (ref var guild in infoS.AsSpan())
        {
            guild.league_response = true;
            guild.rankingRank = 0;
        }
    }
}
