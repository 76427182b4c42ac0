/// <summary>Numbers of league fights that a character has won and lost, in all seasons and in the current one.</summary>
public sealed class LeagueResultGetResponse : ResponsePacket
{
    public int freeDeathMatchTotalPlay;
    /// <summary>
    /// Null until Body has run, unlike the lists of other responses that start empty.
    /// </summary>
    public int[]? freeDeathMatchMatchRankS;
    public int teamDeathMatchTotalPlay, teamDeathMatchWin, teamDeathMatchLose;
    /// <summary>
    /// The first "Total" stands for all seasons and "TotalPlay" for the number of fights. Counts
    /// that a message lacks stay 0 in a new response, and LeagueTally then gives a win rate of 0.
    /// </summary>
    public int rankMatchTotalTotalPlay, rankMatchTotalWin, rankMatchTotalLose, rankMatchTotalDraw;
    public int rankMatchSeasonTotalPlay, rankMatchSeasonWin, rankMatchSeasonLose, rankMatchSeasonDraw;
    public int featureRankMatchTotalTotalPlay, featureRankMatchTotalWin, featureRankMatchTotalLose, featureRankMatchTotalDraw;
    public int featureRankMatchSeasonTotalPlay, featureRankMatchSeasonWin, featureRankMatchSeasonLose, featureRankMatchSeasonDraw;

    public override void Body(Codec c)
    {
        c.I32(ref freeDeathMatchTotalPlay);
        c.List16(ref freeDeathMatchMatchRankS, (c, ref rank) => c.I32(ref rank));
        c.I32(ref teamDeathMatchTotalPlay);
        c.I32(ref teamDeathMatchWin);
        c.I32(ref teamDeathMatchLose);
        // Older fields end here, and the message may too. If anything is left, all eight numbers
        // of this block are read.
        if (c.More())
        {
            c.I32(ref rankMatchTotalTotalPlay);
            c.I32(ref rankMatchTotalWin);
            c.I32(ref rankMatchTotalLose);
            c.I32(ref rankMatchTotalDraw);
            c.I32(ref rankMatchSeasonTotalPlay);
            c.I32(ref rankMatchSeasonWin);
            c.I32(ref rankMatchSeasonLose);
            c.I32(ref rankMatchSeasonDraw);
        }
        if (!c.More())
            return;
        // The same eight counts for the league within a job. Optional blocks are recognised only
        // by position, so these can come only after the block above; alone, they would be read as
        // that block. LeagueStanding.Of chooses between the two by the entry rule.
        c.I32(ref featureRankMatchTotalTotalPlay);
        c.I32(ref featureRankMatchTotalWin);
        c.I32(ref featureRankMatchTotalLose);
        c.I32(ref featureRankMatchTotalDraw);
        c.I32(ref featureRankMatchSeasonTotalPlay);
        c.I32(ref featureRankMatchSeasonWin);
        c.I32(ref featureRankMatchSeasonLose);
        c.I32(ref featureRankMatchSeasonDraw);
    }
}
