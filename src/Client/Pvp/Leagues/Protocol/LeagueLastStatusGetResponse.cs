/// <summary>Results of a character in the previous season of the league.</summary>
public sealed class LeagueLastStatusGetResponse : ResponsePacket
{
    /// <summary>
    /// Two groups with the same order: points, rank, fights, wins, losses and draws, first for the
    /// general league and then for the one within a job. The ranks are plain numbers here, not
    /// LeagueRank.
    /// </summary>
    public int rankPoint, rankMatchRank, rankMatchSeasonTotalPlay, rankMatchSeasonWin, rankMatchSeasonLose, rankMatchSeasonDraw;
    public int featureRankPoint, featureRankMatchRank, featureRankMatchSeasonTotalPlay;
    public int featureRankMatchSeasonWin, featureRankMatchSeasonLose, featureRankMatchSeasonDraw;

    public override void Body(Codec c)
    {
        // No part is optional, so the order of these calls is the whole format. As all fields have
        // one type, swapping two would exchange their values without an error.
        c.I32(ref rankPoint);
        c.I32(ref rankMatchRank);
        c.I32(ref rankMatchSeasonTotalPlay);
        c.I32(ref rankMatchSeasonWin);
        c.I32(ref rankMatchSeasonLose);
        c.I32(ref rankMatchSeasonDraw);
        c.I32(ref featureRankPoint);
        c.I32(ref featureRankMatchRank);
        c.I32(ref featureRankMatchSeasonTotalPlay);
        c.I32(ref featureRankMatchSeasonWin);
        c.I32(ref featureRankMatchSeasonLose);
        c.I32(ref featureRankMatchSeasonDraw);
    }
}
