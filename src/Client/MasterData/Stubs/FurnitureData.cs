public sealed class FurnitureData : DataParseAllDicAbstract<int, FurnitureElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class FurnitureElement;
