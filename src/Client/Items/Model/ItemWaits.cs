/// <summary>After a use, some items have to wait until the server lets them be used again.</summary>
public static class ItemWaits
{
    static readonly Dictionary<int, double> ReadyTimes = [];

    public static void Begin(ItemElement item)
    {
        if (item.cooltime > 0)
            ReadyTimes[item.itemNo] = Clock.Now + item.cooltime;
    }

    /// <summary>Another character does not have to wait.</summary>
    public static void Clear() => ReadyTimes.Clear();

    /// <summary>In seconds; 0 for what can be used.</summary>
    public static double Remaining(ItemElement item) => Math.Max(ReadyTimes.GetValueOrDefault(item.itemNo) - Clock.Now, 0);
}
