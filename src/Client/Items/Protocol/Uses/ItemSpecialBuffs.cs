using static ServerApiResult;

public sealed class EnableItemSpecialBuffRequestPacket : EmptyRequestPacket;

/// <summary>Items that have a temporary bonus, with its remaining time.</summary>
public sealed class EnableItemSpecialBuffResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public Info[]? infoList = [];

    public struct Info
    {
        public long itemUid;

        /// <summary>Remaining time of the bonus in seconds.</summary>
        public long remainingTime;
    }

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (result == GAMEAPIRESULT_OK)
            c.List32(ref infoList, (c, ref info) =>
            {
                c.I64(ref info.itemUid);
                c.I64(ref info.remainingTime);
            });
    }
}

public sealed class ItemSpecialBuffRequestPacket : EmptyRequestPacket;

/// <summary>Remaining times of the temporary bonuses on equipped items, by equipment slot.</summary>
public sealed class ItemSpecialBuffResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public Dictionary<EquipSite, long> remainingTimes { get; private set; } = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        List<(EquipSite Site, long Time)>? times = [.. remainingTimes.Select(one => (one.Key, one.Value))];
        c.Rest(ref times, (c, ref one) =>
        {
            c.I32(ref one.Site);
            c.I64(ref one.Time);
        });
        if (times.DistinctBy(one => one.Site).Count() < times.Count)
            throw Codec.Damaged("a place is told twice");
        remainingTimes = times.ToDictionary(one => one.Site, one => one.Time);
    }
}
