/// <summary>
/// Parses no items: Create returns false and ItemElement has no fields.
/// </summary>
public sealed class ItemData : DataParseRecordDicAbstract<int, ItemElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemElement;
