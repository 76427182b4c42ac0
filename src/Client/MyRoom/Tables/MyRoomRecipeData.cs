using MaterialInfo = MyRoomRecipeElement.MaterialInfo;

/// <summary>The furniture that can be made.</summary>
public sealed class MyRoomRecipeData : DataParseAllDicAbstract<int, MyRoomRecipeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.id);

    public MyRoomRecipeElement? Find(int id) => FindInternal(id);

    /// <param name="category">The heading.</param>
    /// <param name="items">What the player has, and how much of it.</param>
    /// <param name="delivery_recipes">Those for which something was handed in already; they stay in sight.</param>
    public List<MyRoomRecipeElement> FindAll(int category, MaterialInfo[] items, int[] delivery_recipes) => FindAllInternal(recipe => recipe.category == category
        && (!recipe.key_item.IsWanted || delivery_recipes.Contains(recipe.id)
            || items.Any(item => item.item_id == recipe.key_item.item_id && item.item_amount >= recipe.key_item.item_amount)));
}
