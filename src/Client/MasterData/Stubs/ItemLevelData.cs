/// <summary>
/// Create ignores the bytes and returns false; level elements are empty.
/// </summary>
public sealed class ItemLevelData : DataParseAllDicAbstract<int, ItemLevelElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemLevelElement;
