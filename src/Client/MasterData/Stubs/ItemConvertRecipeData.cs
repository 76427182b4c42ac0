/// <summary>
/// Loads no convert recipes, because Create returns false for any bytes.
/// </summary>
public sealed class ItemConvertRecipeData : DataParseRecordDicAbstract<int, ItemConvertRecipeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemConvertRecipeElement;
