/// <summary>Table of the costume contests with their dates.</summary>
public sealed class AvatarNiceRankingTimeTableData : DataParseAllDicAbstract<int, AvatarNiceRankingTimeTableElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, contest => contest.rankingID);

    public AvatarNiceRankingTimeTableElement? Find(int rankingID) => FindInternal(rankingID);

    /// <summary>Current contest; the first one if there are several.</summary>
    public AvatarNiceRankingTimeTableElement? FindFromTime(DateTime now) => values.FirstOrDefault(contest => contest.IsRunning(now));

    /// <summary>All contests that have ended.</summary>
    public List<AvatarNiceRankingTimeTableElement> FindPastFromTime(DateTime now) => FindAllInternal(contest => contest.endDate < now);

    public bool CheckActiveContest(int contestNo, DateTime now) => Find(contestNo)?.IsRunning(now) is true;
}

public sealed class AvatarNiceRankingTimeTableElement : ITableRecord
{
    public int rankingID;
    public DateTime startDate, endDate;

    /// <summary>Number of the contest's rewards in their table.</summary>
    public int rankingRewardTableID;

    public bool IsRunning(DateTime now) => startDate <= now && now < endDate;

    /// <summary>First and last day of the contest, as a text for players.</summary>
    public string PeriodText => $"{Morvik.DateUtil.DayText(startDate)}～{Morvik.DateUtil.DayText(endDate)}";

    public void Fields(RecordCodec c)
    {
        c.I32(ref rankingID);
        startDate = DataAbstract.ParseDateTime(c.Str8("startDate"), DataAbstract.UnlimitStartDate);
        endDate = DataAbstract.ParseDateTime(c.Str8("endDate"), DataAbstract.UnlimitStartDate);
        c.SkipStr8();
        c.I32(ref rankingRewardTableID, "AvatarNiceRankingReward");
    }

    public override string ToString() => $"rankingID:{rankingID} startDate:{startDate} endDate:{endDate} rankingRewardTableID:{rankingRewardTableID}\n";
}
