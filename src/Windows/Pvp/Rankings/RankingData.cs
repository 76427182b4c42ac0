/// <summary>Data about the player, and the rankings loaded so far, kept until the ranking window closes.</summary>
public sealed class RankingData
{
    public enum PeriodType
    {
        ThisWeek,
        LastWeek,
    }

    readonly Dictionary<(RankingController.Category, PeriodType), Ranking> rankingCacheList = [];

    /// <summary>This week's results of characters in the league, by character ID.</summary>
    public Dictionary<int, LeagueResultGetResponse> leagueResultPacketCacheDic { get; } = [];

    public int playerNo { get; private set; }
    public string playerName { get; private set; } = "";
    public int playerLevel { get; private set; }
    public int playerJobNo { get; private set; }

    /// <summary>First job in the line of jobs that leads to the player's current one.</summary>
    public int playerBaseJobNo { get; private set; }

    /// <summary>ID of the player's guild; 0 for none.</summary>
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

    /// <summary>A row of a ranking.</summary>
    /// <param name="id">ID of the character or guild.</param>
    /// <param name="ranking">Place in the ranking; below 1 for none.</param>
    /// <param name="name">Name of the character or guild.</param>
    /// <param name="level">Level of the character; 0 for guilds.</param>
    /// <param name="jobNo">Job of the character; 0 for guilds.</param>
    /// <param name="score">Points or power that decide the place.</param>
    /// <param name="equipRank">Rank of the character's gear; 0 if the ranking does not show it.</param>
    /// <param name="leagueRank">Rank of the character in the league.</param>
    public sealed record BarInfo(int id, int ranking, string name, int level = 0, int jobNo = 0, long score = 0, float equipRank = 0, int leagueRank = 0);

    public sealed record Ranking(List<BarInfo> barInfoList, BarInfo? ownBarInfo);
}
