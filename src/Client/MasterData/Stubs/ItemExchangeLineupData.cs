/// <summary>
/// Create returns false for any input, so no lineups are parsed.
/// </summary>
public sealed class ItemExchangeLineupData : DataParseAllDicAbstract<int, ItemExchangeLineupElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemExchangeLineupElement;
