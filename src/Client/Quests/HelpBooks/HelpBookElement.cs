public sealed class HelpBookElement : ITableRecord
{
    const int PriorityVersion = 3;

    /// <summary>Priority of the page in the list; higher values come first.</summary>
    public int sortPriority;
    public byte helpNo;
    public string helpItemName = "";

    /// <summary>Whether the page is unlocked from the start.</summary>
    public bool released;
    public string url = "";

    public void Fields(RecordCodec c)
    {
        c.U8(ref helpNo);
        c.Str8(ref helpItemName, helpNo, column: 1);
        c.SkipStr16();
        c.Bool(ref released);
        c.Skip(1);
        c.Str16(ref url);
        if (c.buildVersion >= PriorityVersion)
            c.I32(ref sortPriority);
        if (sortPriority == 0)
            sortPriority = int.MaxValue ^ helpNo;
    }
}
