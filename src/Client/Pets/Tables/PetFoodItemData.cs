/// <summary>
/// Table of the items that pets eat, with the experience that they give. A pet's favourite food has a separate row for that pet.
/// </summary>
public sealed class PetFoodItemData : DataAbstract<PetFoodItemElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public List<PetFoodItemElement> FindAll(Predicate<PetFoodItemElement> match) => FindAllInternal(match);

    /// <summary>
    /// Returns the row for feeding an item to a pet: the row for this pet if there is one, otherwise the item's first row.
    /// </summary>
    public PetFoodItemElement? Find(int item_no, int pet_id) =>
        FindInternal(food => food.item_id == item_no && food.pet_id == pet_id) ?? FindInternal(food => food.item_id == item_no);

    /// <summary>Returns the IDs of all items that a pet eats.</summary>
    public List<int> GetUseFoodList(int petId) => FindAllInternal(food => food.IsFor(petId)).ConvertAll(food => food.item_id);

    /// <summary>Returns the rows that apply to a pet, by the ID of the food item.</summary>
    public Dictionary<int, PetFoodItemElement> GetUseFoodElementDic(int petId)
    {
        var rules = new Dictionary<int, PetFoodItemElement>();
        foreach (var food in FindAllInternal(food => food.IsFor(petId)))
        {
            if (!rules.TryAdd(food.item_id, food) && food.pet_id == petId && rules[food.item_id].pet_id != petId)
                rules[food.item_id] = food;
        }
        return rules;
    }
}

public sealed class PetFoodItemElement : ITableRecord
{
    public int item_id;

    /// <summary>ID of the pet whose favourite food the item is; 0 if the row applies to all pets.</summary>
    public int pet_id;
    public int exp;

    public bool IsFor(int petId) => pet_id == 0 || pet_id == petId;

    public void Fields(RecordCodec c)
    {
        c.I32(ref item_id, "Items");
        c.I32(ref pet_id, "Pets");
        c.I32(ref exp);
    }
}
