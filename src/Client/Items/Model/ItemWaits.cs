/// <summary>Cooldowns of items. During an item's cooldown the server refuses its use.</summary>
public static class ItemWaits
{
    // Cooldowns belong to a character: they continue after a logout, but do not affect the player's other characters.
    static readonly Dictionary<(int character, int item), double> ReadyTimes = [];

    public static void Begin(ItemElement item)
    {
        if (item.cooltime > 0)
            ReadyTimes[KeyOf(item)] = Clock.Now + (SceneManager.inst.currentField?.WaitAfter(item) ?? item.cooltime);
    }

    public static void Clear() => ReadyTimes.Clear();

    /// <summary>Seconds before an item can be used again; 0 if it can be used now.</summary>
    public static double Remaining(ItemElement item) => Math.Max(ReadyTimes.GetValueOrDefault(KeyOf(item)) - Clock.Now, 0);

    static (int character, int item) KeyOf(ItemElement item) => (PlayerController.inst?.playerNo ?? 0, item.itemNo);
}
