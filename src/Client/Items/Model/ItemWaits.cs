/// <summary>After a use, some items have to wait until the server lets them be used again.</summary>
public static class ItemWaits
{
    // Another character does not have to wait; the same one still does after a logout.
    static readonly Dictionary<(int character, int item), double> ReadyTimes = [];

    public static void Begin(ItemElement item)
    {
        if (item.cooltime > 0)
            ReadyTimes[KeyOf(item)] = Clock.Now + (SceneManager.inst.currentField?.WaitAfter(item) ?? item.cooltime);
    }

    public static void Clear() => ReadyTimes.Clear();

    /// <summary>In seconds; 0 for what can be used.</summary>
    public static double Remaining(ItemElement item) => Math.Max(ReadyTimes.GetValueOrDefault(KeyOf(item)) - Clock.Now, 0);

    static (int character, int item) KeyOf(ItemElement item) => (PlayerController.inst?.playerNo ?? 0, item.itemNo);
}
