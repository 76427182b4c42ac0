/// <summary>Prize for a place or a number of points in a score event.</summary>
public abstract class ScorePrize : ITableRecord
{
    public int eventID;

    /// <summary>Number of coins for the paid shop that the prize includes.</summary>
    public int rewardShopCoin;

    public readonly ItemCountPair[] items = [new(), new(), new(), new()];

    public abstract void Fields(RecordCodec c);

    protected void Worth(RecordCodec c)
    {
        c.I32(ref rewardShopCoin);
        c.Each(items, ItemCountPair.Fields);
    }
}

/// <param name="events">Name of the table with the events.</param>
public abstract class ScorePointPrize(string events) : ScorePrize
{
    public int pointRewardID;

    /// <summary>Points from which the prize is given.</summary>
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
