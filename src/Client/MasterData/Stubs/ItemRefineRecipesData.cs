/// <summary>
/// Create returns false without parsing any refine recipes from the bytes.
/// </summary>
public sealed class ItemRefineRecipesData : DataParseAllDicAbstract<int, ItemRefineRecipesElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemRefineRecipesElement;
