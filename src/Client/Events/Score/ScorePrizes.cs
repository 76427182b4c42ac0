/// <summary>Prize of a score event, either for a position in the ranking or for a number of points.</summary>
public abstract class ScorePrize : ITableRecord
{
    public int eventID;

    /// <summary>Number of coins for the paid shop in this prize.</summary>
    public int rewardShopCoin;

    public readonly ItemCountPair[] items = [new(), new(), new(), new()];

    public abstract void Fields(RecordCodec c);

    protected void Worth(RecordCodec c)
    {
        c.I32(ref rewardShopCoin);
        c.Each(items, ItemCountPair.Fields);
    }
}

/// <param name="events">Name of the table that contains the events.</param>
public abstract class ScorePointPrize(string events) : ScorePrize
{
    public int pointRewardID;

    /// <summary>Number of points that a player needs for the prize.</summary>
    public int rewardPoint;

    public override void Fields(RecordCodec c)
    {
        c.I32(ref eventID, events);
        c.I32(ref pointRewardID);
        c.I32(ref rewardPoint);
        Worth(c);
    }
}

public abstract class ScoreRankPrize : ScorePrize
{
    public int rewardMinRank, rewardMaxRank;

    public bool IsFor(int place) => rewardMinRank <= place && place <= rewardMaxRank;
}
