/// <summary>Table of boxes with up to four fixed items. Only the server loads this table.</summary>
public sealed class SetBoxData : DataParseRecordDicAbstract<int, SetBoxElement>
{
    public override bool Create(byte[]? bytes) => Create("SetsBoxs", bytes, reader => reader.ReadInt(), ReadElement, box => box.id);

    /// <summary>
    /// A box has a single record here, so the result is one element, or null for an unknown ID, and
    /// not a list.
    /// </summary>
    public SetBoxElement? Find(int boxId) => FindInternal(boxId);
}

public sealed class SetBoxElement : ITableRecord
{
    public int id;
    /// <summary>
    /// The length is part of the record's layout, because Fields goes through the whole array.
    /// </summary>
    public readonly ProductInfo[] products = new ProductInfo[4];

    public struct ProductInfo
    {
        public int itemNo, itemCount;
    }

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "Items");
        c.Each(products, (c, ref product) =>
        {
            c.I32(ref product.itemNo, "Items");
            // Held as an int but stored in 16 bits, so counts above 32767 don't fit.
            c.I16(ref product.itemCount);
        });
    }
}
