/// <summary>A set of shortcuts: pages of slots.</summary>
public struct GroupInfo
{
    public int group_set_no;
    public string? group_set_name;
    public PageInfo[]? pageS;

    public struct PageInfo
    {
        public int page_no;
        public SlotInfo[]? slotS;
    }

    public struct SlotInfo
    {
        public ShortcutKind type;

        /// <summary>The number of what lies in the slot.</summary>
        public long anything_no;
    }

    /// <summary>
    /// Lists are nested: each page passes its number and then its own slots. A set with 2 pages of
    /// 3 slots passes 2 page numbers and 6 pairs of kind and number.
    /// </summary>
    internal void Body(Codec c)
    {
        c.I32(ref group_set_no);
        c.Str16(ref group_set_name);
        c.List32(ref pageS, (c, ref page) =>
        {
            c.I32(ref page.page_no);
            c.List32(ref page.slotS, (c, ref slot) =>
            {
                // The kind takes 32 bits, the number after it 64.
                c.I32(ref slot.type);
                c.I64(ref slot.anything_no);
            });
        });
    }
}
