/// <summary>
/// Declares a table with byte keys, not int; Create ignores its input and returns false.
/// </summary>
public sealed class WeaponCategoryData : DataParseAllDicAbstract<byte, WeaponCategoryElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class WeaponCategoryElement;
