// Tables of score events in which players get points for defeating certain monsters of the game world.

public sealed class TotalPointRankingEventV2Data : DataParseAllDicAbstract<int, TotalPointRankingEventV2Element>
{
    public override bool Create(byte[]? bytes) => Create("TotalPointRankingEventV2", bytes, reader => reader.ReadInt(), ReadElement, row => row.eventID);

    public TotalPointRankingEventV2Element? Find(int eventID) => FindInternal(eventID);

    public TotalPointRankingEventV2Element? FindFromTime(DateTime nowTime) => values.FirstOrDefault(row => row.IsRunning(nowTime));

    /// <summary>The next event that has not started yet.</summary>
    public TotalPointRankingEventV2Element? FindNext(DateTime now) => values.Where(row => row.startDate > now).MinBy(row => row.startDate);
}

public sealed class TotalPointRankingEventV2Element : ITableRecord
{
    /// <summary>Daily period in which monsters give more points. It exists only if both its start and its end are set.</summary>
    public readonly record struct FeverTimeData(bool exist, TimeSpan start, TimeSpan end)
    {
        public bool Holds(TimeSpan time) => exist && start <= time && time < end;
    }

    public int eventID;
    public string eventName = "";
    public DateTime startDate, endDate;
    public FeverTimeData feverTime1, feverTime2, feverTime3;

    public bool IsRunning(DateTime now) => startDate <= now && now < endDate;

    public bool IsFever(DateTime now) => feverTime1.Holds(now.TimeOfDay) || feverTime2.Holds(now.TimeOfDay) || feverTime3.Holds(now.TimeOfDay);

    public void Fields(RecordCodec c)
    {
        c.I32(ref eventID);
        c.Str8(ref eventName, eventID, column: 1);
        startDate = DataAbstract.ParseDateTime(c.Str8("startDate"), DataAbstract.UnlimitStartDate);
        endDate = DataAbstract.ParseDateTime(c.Str8("endDate"), DataAbstract.UnlimitEndDate);
        c.SkipStr8();
        c.Skip(sizeof(float));
        feverTime1 = Fever(c.Str8("fever1Start"), c.Str8("fever1End"));
        feverTime2 = Fever(c.Str8("fever2Start"), c.Str8("fever2End"));
        feverTime3 = Fever(c.Str8("fever3Start"), c.Str8("fever3End"));
    }

    static FeverTimeData Fever(string start, string end) => new(start.Length > 0 && end.Length > 0,
        DataAbstract.TryParseTimeSpanOver24(start) ?? default, DataAbstract.TryParseTimeSpanOver24(end) ?? default);
}

public sealed class TotalPointRankingEventV2EnemyData : DataParseAllListAbstract<int, TotalPointRankingEventV2EnemyElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, enemy => enemy.eventID);

    public List<TotalPointRankingEventV2EnemyElement> FindArray(int eventID) => FindInternal(eventID);

    public TotalPointRankingEventV2EnemyElement? Find(int eventID, int mobNo) => FindArray(eventID).Find(enemy => enemy.mobNo == mobNo);
}

public sealed class TotalPointRankingEventV2EnemyElement : ITableRecord
{
    /// <summary>Type of location where the monster can be found.</summary>
    public enum EnemyFieldType : byte
    {
        MobField,
        ChallengeDungeon,
    }

    public int eventID, eventPoint, mobNo;

    /// <summary>ID of the map on which the monster is found. The ferry takes players there.</summary>
    public int fieldNo;
    public EnemyFieldType enemyFieldType;
    public int dispQuestID;

    /// <summary>ID of the NPC who takes players to the monster's dungeon.</summary>
    public int transportNpcNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref eventID, "TotalPointRankingEventV2");
        c.I32(ref eventPoint);
        c.I32(ref mobNo, "Monsters");
        c.I32(ref fieldNo, "Fields");
        c.U8(ref enemyFieldType);
        c.I32(ref dispQuestID, "Quests");
        c.I32(ref transportNpcNo, "NPCs");
    }
}

public sealed class TotalPointRankingEventV2PointRewardData : DataParseAllListAbstract<int, TotalPointRankingEventV2PointRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.eventID);

    public List<TotalPointRankingEventV2PointRewardElement> FindArray(int eventID) => FindInternal(eventID);

    public TotalPointRankingEventV2PointRewardElement? FindNext(int point, int eventID) => FindArray(eventID).Find(prize => prize.rewardPoint > point);
}

public sealed class TotalPointRankingEventV2PointRewardElement() : ScorePointPrize("TotalPointRankingEventV2");

public sealed class TotalPointRankingEventV2RankingRewardData : DataParseAllListAbstract<int, TotalPointRankingEventV2RankingRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, prize => prize.eventID);

    public List<TotalPointRankingEventV2RankingRewardElement> FindArray(int eventID) => FindInternal(eventID);
}

public sealed class TotalPointRankingEventV2RankingRewardElement : ScoreRankPrize
{
    public int rankingRewardID;

    public override void Fields(RecordCodec c)
    {
        c.I32(ref eventID, "TotalPointRankingEventV2");
        c.I32(ref rankingRewardID);
        c.I32(ref rewardMinRank);
        c.I32(ref rewardMaxRank);
        Worth(c);
    }
}
