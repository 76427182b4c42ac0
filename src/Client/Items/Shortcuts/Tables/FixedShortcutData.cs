using static GameConstants;

/// <summary>Table of bars that replace the player's own in some fields and battles, and during a transformation.</summary>
public sealed class FixedShortcutData : DataParseRecordListAbstract<int, FixedShortcutElement>
{
    const int BytesBeforeKey = 6;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadSet, ReadElement, row => row.fixedShortcutId);

    /// <summary>Rows of a fixed bar. A bar without rows is empty.</summary>
    public FixedShortcutElement[] Find(int fixedShortcutId) => [.. FindInternal(fixedShortcutId)];

    /// <summary>
    /// Converts a position to a page and a slot. The first positions are six slots on each of five pages. Later ones add one slot to each
    /// page in turn.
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
