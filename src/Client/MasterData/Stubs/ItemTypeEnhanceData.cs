/// <summary>
/// Loads no enhance rows; Create returns false whatever the bytes hold.
/// </summary>
public sealed class ItemTypeEnhanceData : DataAbstract<ItemTypeEnhanceElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemTypeEnhanceElement;
