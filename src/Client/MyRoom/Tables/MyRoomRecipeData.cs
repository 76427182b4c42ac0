using MaterialInfo = MyRoomRecipeElement.MaterialInfo;

/// <summary>Table of the recipes for furniture.</summary>
public sealed class MyRoomRecipeData : DataParseAllDicAbstract<int, MyRoomRecipeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, recipe => recipe.id);

    public MyRoomRecipeElement? Find(int id) => FindInternal(id);

    /// <summary>Returns the recipes of a category that the player can see.</summary>
    /// <param name="category">ID of the category.</param>
    /// <param name="items">Items of the player, with their amounts.</param>
    /// <param name="delivery_recipes">IDs of the recipes for which the player has already handed in materials. These are always
    /// returned.</param>
    public List<MyRoomRecipeElement> FindAll(int category, MaterialInfo[] items, int[] delivery_recipes) => FindAllInternal(recipe => recipe.category == category
        && (!recipe.key_item.IsWanted || delivery_recipes.Contains(recipe.id)
            || items.Any(item => item.item_id == recipe.key_item.item_id && item.item_amount >= recipe.key_item.item_amount)));
}
