public sealed class JobDefaultShortcutElement : ITableRecord
{
    const int OldSlots = 6, OldPages = 5, OldCount = OldSlots * OldPages;

    public int jobId;
    public ShortcutKind kind;
    public int id;

    /// <summary>Counts six slots on each of five pages, then slot by slot through the pages.</summary>
    public int position;

    public int pageIndex => position < OldCount ? position / OldSlots : (position - OldCount) % OldPages;
    public int slotIndex => position < OldCount ? position % OldSlots : OldSlots + (position - OldCount) / OldPages;

    public void Fields(RecordCodec c)
    {
        c.Skip(1);
        c.U8(ref position);
        c.U8(ref kind);
        c.I32(ref id);
        c.I32(ref jobId);
    }
}
