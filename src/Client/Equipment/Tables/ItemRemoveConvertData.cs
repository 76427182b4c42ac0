/*
 * Looks up the material that is returned for a removed improvement, by the kind of improvement and
 * its level together. Each record names one item and its count, and Find gives null for a pair
 * that has no record.
 */
using static ItemRemoveConvertElement;

/// <summary>Table of the materials that players get back when an improvement is removed from their equipment.</summary>
public sealed class ItemRemoveConvertData : DataParseRecordDicAbstract<(int type, int level), ItemRemoveConvertElement>
{
    /// <summary>
    /// The enum is cast to int so that the key equals the two numbers that the reader takes, first
    /// the kind and then the level. Refine at level 2 has the key (3, 2), and Find must build it in
    /// the same way.
    /// </summary>
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => (reader.ReadInt(), reader.ReadInt()), ReadElement, row => ((int)row.convertType, row.level));

    public ItemRemoveConvertElement? Find(ConvertType convertType, int level) => FindInternal(((int)convertType, level));

    public bool Exists(ConvertType convertType, int level) => Find(convertType, level) is not null;
}

public sealed class ItemRemoveConvertElement : ITableRecord
{
    public enum ConvertType { None, Arousal, LimitOver, Refine }

    public ConvertType convertType;
    public int level, itemNo, itemCount;

    public void Fields(RecordCodec c)
    {
        c.I32(ref convertType);
        c.I32(ref level);
        c.I32(ref itemNo, "Items");
        c.I32(ref itemCount);
    }
}
