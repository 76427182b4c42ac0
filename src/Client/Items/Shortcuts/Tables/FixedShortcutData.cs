using static GameConstants;

/// <summary>Table of shortcut bars that replace the player's own on some maps, in some battles and during a transformation.</summary>
public sealed class FixedShortcutData : DataParseRecordListAbstract<int, FixedShortcutElement>
{
    const int BytesBeforeKey = 6;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadSet, ReadElement, row => row.fixedShortcutId);

    /// <summary>Rows of a fixed shortcut bar. A bar without rows is empty.</summary>
    public FixedShortcutElement[] Find(int fixedShortcutId) => [.. FindInternal(fixedShortcutId)];

    /// <summary>
    /// Converts a position number to a page and a slot. The first 30 positions are six slots on each of five pages. Each group of further
    /// positions adds one slot to each page.
    /// </summary>
    public static PageSlotIndex ExtractionPageSlotIndex(byte position)
    {
        var later = position - old_ShortcutMaxCount;
        return later < 0 ? new(position / oldSlotMax, position % oldSlotMax) : new(later % oldPageMax, oldSlotMax + later / oldPageMax);
    }

    static int ReadSet(BinaryStreamReader reader)
    {
        reader.Skip(BytesBeforeKey);
        return reader.ReadInt();
    }
}

public sealed class FixedShortcutElement : ShortcutRow
{
    public int fixedShortcutId;

    public override void Fields(RecordCodec c)
    {
        base.Fields(c);
        c.I32(ref fixedShortcutId);
    }
}
