using static CreatinRequest;

public partial class CommonApi
{
    /// <summary>Exchanges several old costumes for a token, an item with which players can get a new costume.</summary>
    public static TaskHandle RecycleStart(Action<CreationResponsePacket> dst, int gainItemNo, long[] cost_item_uidS) =>
        CreationStart(dst, CreationMode.Recycle, gainItemNo, cost_item_uidS, null);

    public static TaskHandle RecycleStartByCoin(Action<CreationResponsePacket> dst, int gainItemNo, MinimumItemInfo[] useItems) =>
        CreationStart(dst, CreationMode.Recycle, gainItemNo, [], useItems, null);

    /// <summary>Turns a costume into another one. This uses up additional costumes.</summary>
    public static TaskHandle RecycleSecondStart(Action<CreationResponsePacket> dst, int recipeId, long baseUid, long[] materials) =>
        CreationStart(dst, CreationMode.RecycleSecond, recipeId, [baseUid, .. materials], null);
}
