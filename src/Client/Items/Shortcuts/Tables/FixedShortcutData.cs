using static GameConstants;

/// <summary>Bars that a field, a contest or a transformation puts in place of the player's own.</summary>
public sealed class FixedShortcutData : DataParseRecordListAbstract<int, FixedShortcutElement>
{
    const int BytesBeforeKey = 6;

    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadSet, ReadElement, row => row.fixedShortcutId);

    /// <summary>A set without rows is an empty bar.</summary>
    public FixedShortcutElement[] Find(int fixedShortcutId) => [.. FindInternal(fixedShortcutId)];

    /// <summary>Six slots on each of five pages came first; later ones follow slot by slot through the pages.</summary>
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
