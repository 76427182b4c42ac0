/// <summary>An item held ready for use, which takes its time before it can be used again.</summary>
public sealed class ItemInstance(ItemElement element, long uid, int amount)
{
    // It may have been used in the last field.
    double coolStartTime = Clock.Now, coolTime = ItemWaits.Remaining(element);

    public ItemElement element { get; set; } = element;
    public long uid { get; set; } = uid;

    /// <summary>How many can be used, of all piles together.</summary>
    public int amount { get; set; } = amount;

    /// <summary>There are only locked ones, which nothing uses up.</summary>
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
