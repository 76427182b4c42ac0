/// <summary>
/// Declares a table asked by item and pet together; Find gives null for any pair, and Create loads
/// nothing.
/// </summary>
public sealed class PetFoodItemData : DataAbstract<PetFoodItemElement>
{
    public override bool Create(byte[]? bytes) => false;

    public PetFoodItemElement? Find(int itemNo, int petNo) => null;
}

public sealed class PetFoodItemElement
{
    public int exp;
}
