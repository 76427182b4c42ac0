/// <summary>
/// Table of the experience that astra equipment (made for the element case) can store after it has reached its maximum level.
/// </summary>
public sealed class ItemAstraStockExpData : DataParseAllDicAbstract<int, ItemAstraStockExpElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, row => row.item_level);

    public ItemAstraStockExpElement? Find(int item_level) => FindInternal(item_level);

    public int GetStockExpPercent(int item_level, long exp) =>
        Find(item_level) is { exp_max: > 0 and var max } ? (int)MathF.Floor(MathF.Min((float)exp / max, 1) * 100) : 0;
}

public sealed class ItemAstraStockExpElement : ITableRecord
{
    public int item_level, exp_max;

    public void Fields(RecordCodec c)
    {
        c.I32(ref item_level);
        c.I32(ref exp_max);
    }
}
