public sealed class SiegeFortsElement : ITableRecord
{
    public const int DEFENSE_RANK_MAX = 5;

    public enum FortsType { Normal, Advance, Max }

    public int fort_no;
    public string fort_name = "";

    /// <summary>IDs of the maps on which alliances fight for the fort.</summary>
    public int[] fort_field_no = new int[DEFENSE_RANK_MAX];
    public int[] box_item_id = new int[DEFENSE_RANK_MAX];

    /// <summary>IDs of the maps that only the fort's owners can enter after the siege.</summary>
    public int[] released_field_no = new int[DEFENSE_RANK_MAX];
    public int shop_no;
    public string owner_icon_path = "mmap_rand";
    public int displayOrder;
    public FortsType fortsType;

    public void Fields(RecordCodec c)
    {
        c.I32(ref fort_no);
        c.Str8(ref fort_name, fort_no, column: 1);
        c.Each(fort_field_no, (c, ref no) => c.I32(ref no, "Fields"));
        c.I32(ref box_item_id[0], "Items", "first_box_item_id");
        c.I32(ref released_field_no[0], "Fields", "first_released_field_no");
        c.I32(ref shop_no);
        Others(c, box_item_id, "Items", "other_box_item_id");
        Others(c, released_field_no, "Fields", "other_released_field_no");
        c.Str8(ref owner_icon_path, "icons");
        c.Skip(16);
        c.U8(ref displayOrder);
        if (c.More)
            c.I32(ref fortsType);
    }

    static void Others(RecordCodec c, int[] numbers, string table, string name)
    {
        var others = numbers[1..];
        c.Each(others, (c, ref no) => c.I32(ref no, table), name);
        others.CopyTo(numbers, 1);
    }
}
