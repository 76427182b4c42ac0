/// <summary>
/// Create leaves the bytes unread, so no experience rows are loaded.
/// </summary>
public sealed class ItemAstraStockExpData : DataParseAllDicAbstract<int, ItemAstraStockExpElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemAstraStockExpElement;
