using System.Collections;
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;
using static TotalRankingElement;

namespace GELM;

/// <summary>Data of weekly and monthly rankings, kept while their windows are open.</summary>
public abstract class TotalRankingData
{
    // The server's answers do not name their ranking, so rankings are requested one at a time.
    readonly KeptFetch<(int rankingId, bool currentPeriod), TotalRankingRankInfoResponsePacket> _boards;
    readonly KeptFetch<int, RankingUserInfo> _users;
    List<(string category, List<TotalRankingElement> elements)>? _categories;

    protected TotalRankingData()
    {
        _boards = new((asked, keep) => Fetch(keep, asked.rankingId, asked.currentPeriod));
        _users = new((number, keep) => FetchUser(keep, number));
    }

    public abstract bool isGuildMode { get; }

    protected abstract IEnumerable<TotalRankingElement> totalRankingElements { get; }

    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    // Rankings that were running when the window opened, sorted by priority.
    List<(string category, List<TotalRankingElement> elements)> Categories => _categories ??=
    [
        .. totalRankingElements.Where(ranking => ranking.startDate <= Now && Now <= ranking.endDate)
            .OrderByDescending(ranking => ranking.sortPriority).ThenByDescending(ranking => ranking.id)
            .GroupBy(ranking => ranking.category).Select(group => (group.Key, group.ToList())),
    ];

    public List<string> GetRankingCategoryList() => Categories.ConvertAll(group => group.category);

    public List<TotalRankingElement> GetRankingElementList(string category) => Categories.Find(group => group.category == category).elements ?? [];

    /// <summary>NPC to whom the ranking's button takes the player.</summary>
    public static NPCElement? GetTransferNpcElement(TotalRankingElement ranking) => GlobalResources.instance.npcData.Find(ranking.transferNpcNo);

    /// <summary>Calls back with the entries of a ranking, or with null if the server does not answer.</summary>
    public IEnumerator GetTotalRankingInfoResponse(Action<TotalRankingRankInfoResponsePacket?> callBack, int rankingId, bool currentPeriod) =>
        _boards.GetInTurn(callBack, (rankingId, currentPeriod));

    /// <summary>Calls back with the character or guild of a row.</summary>
    public IEnumerator GetRankingUserInfo(Action<RankingUserInfo?> callBack, int number) => _users.Get(callBack, number);

    protected abstract object Fetch(Action<TotalRankingRankInfoResponsePacket> keep, int rankingId, bool currentPeriod);

    protected abstract object FetchUser(Action<RankingUserInfo> keep, int number);

    /// <summary>Formats a score in the unit of its ranking.</summary>
    public static string GetAdjustScoreNotation(TotalRankingElement ranking, long score)
    {
        if (score < 1)
            return "---";
        var time = TimeSpan.FromMilliseconds(Math.Min(score, int.MaxValue * 1000L));
        return (ranking.scoreType == ScoreType.None ? ranking.autoScoreType : ranking.scoreType) switch
        {
            ScoreType.Time => GetStringTable(SoloRankingScore_Time, (int)time.TotalHours, time.Minutes, time.Seconds),
            ScoreType.Date => GetStringTable(SoloRankingScore_Date, CommonUtilBase.UnixTimeStampToDateTime_msec(score)),
            ScoreType.Number => GetStringTable(SoloRankingScore_Number, score),
            ScoreType.Count => GetStringTable(SoloRankingScore_Count, score),
            ScoreType.Point => GetStringTable(SoloRankingScore_Point, score),
            ScoreType.Rank => GetStringTable(SoloRankingScore_Rank, score),
            ScoreType.Value => GetStringTable(SoloRankingScore_Value, score),
            ScoreType.Rate100 => GetStringTable(SoloRankingScore_Rate100, score / 100.0),
            ScoreType.ShrinkingPoint => GetStringTable(SoloRankingScore_Point, Short(score)),
            ScoreType.ShrinkingValue => GetStringTable(SoloRankingScore_Value, Short(score)),
            _ => $"{score}",
        };
    }

    static string Short(long score) => score.Decoration(isDigit: false, isShrink: true, isColor: false).Trim();

    /// <summary>A character or guild in a ranking.</summary>
    /// <param name="id">ID of the character or guild.</param>
    /// <param name="name">Name of the character or guild.</param>
    /// <param name="level">Level of the character; 0 for guilds.</param>
    /// <param name="job_no">Job of the character; 0 for guilds.</param>
    /// <param name="folder">Folder of the character's picture on the picture server.</param>
    public sealed record RankingUserInfo(int id, string name, int level = 0, int job_no = 0, string? folder = null);
}

/// <summary>A character or guild in a ranking, with its rank (0 for none) and score.</summary>
public readonly record struct TotalRankingInfo(int rank, int id, long score);

/// <summary>Characters or guilds in a ranking, sorted by rank.</summary>
public sealed record TotalRankingRankInfoResponsePacket(TotalRankingInfo myRank, TotalRankingInfo[] rankS);
