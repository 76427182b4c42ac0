/// <summary>An item that is ready for use, with its cooldown.</summary>
public sealed class ItemInstance(ItemElement element, long uid, int amount)
{
    // Continues a cooldown that may have begun on the previous map.
    double coolStartTime = Clock.Now, coolTime = ItemWaits.Remaining(element);

    public ItemElement element { get; set; } = element;
    public long uid { get; set; } = uid;

    /// <summary>Number of items that can be used, added up over all stacks.</summary>
    public int amount { get; set; } = amount;

    /// <summary>Whether all stacks of the item are locked, so that it cannot be used.</summary>
    public bool isLocked { get; set; }

    public double CoolStartTime => coolStartTime;
    public double CoolEndTime => coolStartTime + coolTime;
    public double RemainCoolTime => CoolEndTime - Clock.Now;
    public bool IsReadyInput => RemainCoolTime <= 0;

    public void StartCoolTimeCount(double val)
    {
        coolStartTime = Clock.Now;
        coolTime = val;
    }
}
