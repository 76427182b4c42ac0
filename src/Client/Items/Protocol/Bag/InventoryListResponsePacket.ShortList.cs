public partial class InventoryListResponsePacket
{
    /// <summary>Reads or writes a list of items without details. Values that only some items have follow after all items.</summary>
    internal static void ShortList(Codec c, ref int capacity, ref Bag[] items)
    {
        c.I32(ref capacity);
        c.List32(ref items, (c, ref item) => item.Stack(c));
        c.Sparse16(items, item => item.locked, (_, ref item) => item.locked = true);
        c.Sparse16(items, item => item._released_character_no != 0, (c, ref item) => c.I32(ref item._released_character_no));
        c.Skip(3 * c.Count16(0));
        c.Sparse16(items, item => item.arousal_count is not null, (c, ref item) => item.Arousal(c));
        c.Sparse16(items, item => item.monster_type != 0 || item.type_release_character_no != 0, (c, ref item) =>
        {
            c.I32(ref item.monster_type);
            c.I32(ref item.type_release_character_no);
        });
        c.Sparse16(items, item => item.additional_status_array is { Length: > 0 }, (c, ref item) => AdditionalStatus_New.List(c, ref item.additional_status_array));
        c.Sparse16(items, item => item.tradeState != 0, (c, ref item) => c.I32(ref item.tradeState));
    }
}
