/// <summary>The player who looks at the rankings, and what they have shown so far. It is forgotten with the window.</summary>
public sealed class RankingData
{
    public enum PeriodType
    {
        ThisWeek,
        LastWeek,
    }

    readonly Dictionary<(RankingController.Category, PeriodType), Ranking> rankingCacheList = [];

    /// <summary>What characters have won in the league this week.</summary>
    public Dictionary<int, LeagueResultGetResponse> leagueResultPacketCacheDic { get; } = [];

    public int playerNo { get; private set; }
    public string playerName { get; private set; } = "";
    public int playerLevel { get; private set; }
    public int playerJobNo { get; private set; }

    /// <summary>The first job of the own line.</summary>
    public int playerBaseJobNo { get; private set; }

    /// <summary>0 without a guild.</summary>
    public int guildNo { get; set; }
    public string guildName { get; private set; } = "";

    public void Take(PlayerController own)
    {
        playerNo = own.playerNo;
        playerName = own.playerName;
        guildName = own.guildName;
        playerLevel = own.playerStatus.level;
        playerJobNo = own.playerStatus.featureNo;
        playerBaseJobNo = GlobalResources.instance.jobData.FindBaseJobElement(playerJobNo)?.id ?? playerJobNo;
    }

    public Ranking? GetRankingCache(RankingController.Category category, PeriodType period) => rankingCacheList.GetValueOrDefault((category, period));

    public void RegisterRankingCache(RankingController.Category category, PeriodType period, Ranking ranking) =>
        rankingCacheList[(category, period)] = ranking;

    /// <summary>One row.</summary>
    /// <param name="id">The number of the character or the guild.</param>
    /// <param name="ranking">Its place; none below 1.</param>
    /// <param name="name">What it is called.</param>
    /// <param name="level">0 for guilds.</param>
    /// <param name="jobNo">0 for guilds.</param>
    /// <param name="score">What it is ranked by.</param>
    /// <param name="equipRank">How good its gear is; 0 where that is not shown.</param>
    /// <param name="leagueRank">Its rank in the league.</param>
    public sealed record BarInfo(int id, int ranking, string name, int level = 0, int jobNo = 0, long score = 0, float equipRank = 0, int leagueRank = 0);

    public sealed record Ranking(List<BarInfo> barInfoList, BarInfo? ownBarInfo);
}
