/// <summary>
/// Loads no limit-over levels: Create returns false for any input.
/// </summary>
public sealed class ItemLimitOverLevelData : DataParseAllDicAbstract<int, ItemLimitOverLevelElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class ItemLimitOverLevelElement;
