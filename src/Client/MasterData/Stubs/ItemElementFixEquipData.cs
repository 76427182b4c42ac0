/// <summary>
/// Create returns false without reading, whether the bytes are null or not.
/// </summary>
public sealed class ItemElementFixEquipData : DataParseAllDicAbstract<int, ItemElementFixEquipElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemElementFixEquipElement;
