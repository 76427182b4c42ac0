/// <summary>What pets eat. Some have a favourite, for which they have a rule of their own.</summary>
public sealed class PetFoodItemData : DataAbstract<PetFoodItemElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public List<PetFoodItemElement> FindAll(Predicate<PetFoodItemElement> match) => FindAllInternal(match);

    /// <summary>The pet's own rule for an item, or else the item's first one.</summary>
    public PetFoodItemElement? Find(int item_no, int pet_id) =>
        FindInternal(food => food.item_id == item_no && food.pet_id == pet_id) ?? FindInternal(food => food.item_id == item_no);

    /// <summary>Everything that a pet eats.</summary>
    public List<int> GetUseFoodList(int petId) => FindAllInternal(food => food.IsFor(petId)).ConvertAll(food => food.item_id);

    /// <summary>The rule that counts for each item that a pet eats.</summary>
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

    /// <summary>The pet that likes it so much; 0 for all.</summary>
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
