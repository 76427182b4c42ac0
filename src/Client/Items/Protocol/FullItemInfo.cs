/// <summary>An item that somebody owns, for those who look at many.</summary>
public partial struct FullItemInfo
{
    public int item_no;

    /// <summary>How many slots it can have, and how many of them are open.</summary>
    public int slot_capcity, slot_amount;

    /// <summary>What is set in each slot; 0 for nothing.</summary>
    public int[]? extend_item_noS;
    public byte? arousal_count;
}
