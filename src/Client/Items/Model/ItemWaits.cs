/// <summary>Cooldowns of items, during which the server refuses to use them again.</summary>
public static class ItemWaits
{
    // Cooldowns belong to a character: another one can use the item at once, while the same one still has to wait after a logout.
    static readonly Dictionary<(int character, int item), double> ReadyTimes = [];

    public static void Begin(ItemElement item)
    {
        if (item.cooltime > 0)
            ReadyTimes[KeyOf(item)] = Clock.Now + (SceneManager.inst.currentField?.WaitAfter(item) ?? item.cooltime);
    }

    public static void Clear() => ReadyTimes.Clear();

    /// <summary>Seconds until an item can be used again; 0 if it can be used now.</summary>
    public static double Remaining(ItemElement item) => Math.Max(ReadyTimes.GetValueOrDefault(KeyOf(item)) - Clock.Now, 0);

    static (int character, int item) KeyOf(ItemElement item) => (PlayerController.inst?.playerNo ?? 0, item.itemNo);
}
