public sealed class PetFoodItemData : DataAbstract<PetFoodItemElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class PetFoodItemElement;
