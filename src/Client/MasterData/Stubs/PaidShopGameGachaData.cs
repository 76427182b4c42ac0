/// <summary>
/// Declares an int-keyed record table whose Create ignores its input and returns false.
/// </summary>
public sealed class PaidShopGameGachaData : DataParseRecordDicAbstract<int, PaidShopGameGachaElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class PaidShopGameGachaElement;
