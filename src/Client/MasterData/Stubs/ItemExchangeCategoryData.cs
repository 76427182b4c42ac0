/// <summary>
/// Loads no exchange categories; Create ignores its bytes and returns false.
/// </summary>
public sealed class ItemExchangeCategoryData : DataParseAllListAbstract<int, ItemExchangeCategoryElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemExchangeCategoryElement;
