/// <summary>A saved set of the player's shortcut bar. It consists of pages with slots.</summary>
public static class PacketShortcut
{
    public struct ShortcutData
    {
        public ShortcutKind type;

        /// <summary>ID of the skill, item or gesture in the slot; 0 for an empty slot.</summary>
        public long anything_no;
    }

    public struct PageInfo
    {
        /// <summary>Page number, counted from 1.</summary>
        public int page_no;
        public ShortcutData[]? dataS;
    }

    public struct GroupInfo
    {
        public int group_set_no;
        public string? group_set_name;
        public PageInfo[]? pageS;

        internal void Body(Codec c)
        {
            c.I32(ref group_set_no);
            c.Str16(ref group_set_name);
            c.List32(ref pageS, (c, ref page) =>
            {
                c.I32(ref page.page_no);
                c.List32(ref page.dataS, (c, ref slot) =>
                {
                    c.I32(ref slot.type);
                    c.I64(ref slot.anything_no);
                });
            });
        }
    }
}
