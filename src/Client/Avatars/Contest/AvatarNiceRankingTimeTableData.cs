/// <summary>Table of the costume contests, with their start and end dates.</summary>
public sealed class AvatarNiceRankingTimeTableData : DataParseAllDicAbstract<int, AvatarNiceRankingTimeTableElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, contest => contest.rankingID);

    public AvatarNiceRankingTimeTableElement? Find(int rankingID) => FindInternal(rankingID);

    /// <summary>Returns the costume contest that is running now. If there are several, returns the first one.</summary>
    public AvatarNiceRankingTimeTableElement? FindFromTime(DateTime now) => values.FirstOrDefault(contest => contest.IsRunning(now));

    /// <summary>Returns all costume contests that have ended.</summary>
    public List<AvatarNiceRankingTimeTableElement> FindPastFromTime(DateTime now) => FindAllInternal(contest => contest.endDate < now);

    public bool CheckActiveContest(int contestNo, DateTime now) => Find(contestNo)?.IsRunning(now) is true;
}

public sealed class AvatarNiceRankingTimeTableElement : ITableRecord
{
    public int rankingID;
    public DateTime startDate, endDate;

    /// <summary>ID of the contest's rewards in the table of rewards.</summary>
    public int rankingRewardTableID;

    public bool IsRunning(DateTime now) => startDate <= now && now < endDate;

    /// <summary>Text for players with the first and last day of the contest.</summary>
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
