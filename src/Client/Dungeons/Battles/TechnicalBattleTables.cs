using System.Globalization;

/// <summary>Table of the floors of skill battles in which players follow a course across several floors.</summary>
public sealed class TechnicalBattleFloorData : DataParseRecordListAbstract<int, TechnicalBattleFloorElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, floor => floor.dungeon_id);

    public TechnicalBattleFloorElement? Find(int d_id, int f_id) => FindInternal(d_id).Find(floor => floor.floor_id == f_id);

    /// <summary>Floors of a battle, from the first to the last.</summary>
    public TechnicalBattleFloorElement[] Find(int d_id) => [.. FindInternal(d_id).OrderBy(floor => floor.floor_id)];
}

public sealed class TechnicalBattleFloorElement : ITableRecord
{
    public int dungeon_id, floor_id;
    public int field_no;
    public int[] mobFieldNos { get; } = new int[4];

    /// <summary>ID of the floor to which the portal leads; 0 if the portal is the finish.</summary>
    public int moveToFlooorId;

    public void Fields(RecordCodec c)
    {
        c.I32(ref dungeon_id, "TechnicalBattle");
        c.I32(ref floor_id);
        c.I32(ref field_no, "Fields");
        c.Each(mobFieldNos, (c, ref field) => c.I32(ref field, "Fields"));
        c.I32(ref moveToFlooorId);
    }
}

/// <summary>Table of the ranks of skill battles, with the required scores and the rewards.</summary>
public sealed class TechnicalBattleRewardData : DungeonClearRewardData
{
    /// <summary>Lowest score that gives a rank; 0 if the battle has no ranks.</summary>
    public long MinimumRankScoreThreshold(int id) => Find(id).MaxBy(reward => reward.scoreRank)?.scoreThreshold ?? 0;

    /// <summary>
    /// Best rank that the player gets for a score; null if there is none. In battles against time, the score is a time in milliseconds.
    /// </summary>
    public DungeonClearRewardElement? Reached(TechnicalBattleElement battle, long score) =>
        Find(battle.id).Where(row => battle.isTimed ? score <= 1000 * row.scoreThreshold : score >= row.scoreThreshold).MinBy(row => row.scoreRank);

    protected override DungeonClearRewardElement ReadElement(RecordCodec codec) => ReadDeclared<TechnicalBattleRewardElement>(codec);
}

public sealed class TechnicalBattleRewardElement : DungeonClearRewardElement, ITableRecord
{
    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "TechnicalBattle");
        // Ranks start at 0 in the file and at 1 in the game.
        var rank = (int)scoreRank - 1;
        c.U8(ref rank);
        scoreRank = (Rank)(rank + 1);
        if (c.buildVersion <= 2)
            c.I32(ref scoreThreshold);
        else
            c.I64(ref scoreThreshold);
        c.Each(itemInfos, (c, ref item) =>
        {
            var itemNo = item.itemNo;
            var count = item.count;
            c.I32(ref itemNo, "Items");
            c.U8(ref count);
            item = new(itemNo, count);
        });
        c.Skip(8);
    }
}

/// <summary>Rewards for positions in the weekly ranking of a skill battle.</summary>
public class TechnicalBattleRankingRewardData : DataParseRecordDicAbstract<int, TechnicalBattleRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, reward => reward.id);

    public TechnicalBattleRankingRewardElement? Find(int id) => FindInternal(id);
}

/// <summary>Rewards for finishing positions in a race.</summary>
public sealed class TechnicalBattleWayRankingRewardData : TechnicalBattleRankingRewardData;

public sealed class TechnicalBattleRankingRewardElement : ITableRecord
{
    public int id;
    public RankingReward[] rewardList { get; } = new RankingReward[5];

    public record struct RankingReward
    {
        public int minRank, maxRank;
        public int itemId, itemCnt;

        public readonly bool isValid => minRank >= 1 && maxRank >= 1;
        public readonly bool IsFor(int place) => minRank <= place && place <= maxRank;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "TechnicalBattle");
        c.Each(rewardList, (c, ref reward) =>
        {
            c.I32(ref reward.minRank);
            c.I32(ref reward.maxRank);
            c.I32(ref reward.itemId, "Items");
            c.I32(ref reward.itemCnt);
        });
    }
}

/// <summary>Table of the skill battles for which the server opens rooms automatically.</summary>
public sealed class TechnicalAutoMakeData : DataParseAllDicAbstract<int, TechnicalAutoMakeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, room => room.id);

    public List<TechnicalAutoMakeElement> FindAllByTechnicalId(int technicalId) => [.. values.Where(room => room.technicalId == technicalId)];
    public bool ExistTechnicalId(int technicalId) => values.Any(room => room.technicalId == technicalId);
}

public sealed class TechnicalAutoMakeElement : ITableRecord
{
    public int id;
    public string name = "";

    /// <summary>Times of day at which the server opens a room for the battle.</summary>
    public TimeSpan[] createTimes = [];
    public int technicalId;

    /// <summary>Seconds for which the room waits for players before the battle starts.</summary>
    public int waitTime;

    /// <summary>Number of rooms that the server opens for this battle at the same time.</summary>
    public int makeNum;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str16(ref name);
        createTimes = [.. c.Str16(nameof(createTimes)).Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(text => TimeSpan.TryParse(text, CultureInfo.InvariantCulture, out var time) ? time : (TimeSpan?)null).OfType<TimeSpan>()];
        c.I32(ref technicalId, "TechnicalBattle");
        c.I32(ref waitTime);
        c.I32(ref makeNum);
    }
}
