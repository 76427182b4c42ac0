/*
 * Maps an item ID to the numbers of its conversion recipes, which
 * ClientRecipesData.FindItemConvertRecipes resolves to recipes.
 */
using System.Globalization;

/// <summary>Table of the recipes by which an item can be converted into others.</summary>
public sealed class ItemConvertRecipeData : DataParseRecordDicAbstract<int, ItemConvertRecipeElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, item => item.itemNo);

    public ItemConvertRecipeElement? Find(int itemNo) => FindInternal(itemNo);
}

public sealed class ItemConvertRecipeElement : ITableRecord
{
    public int itemNo;
    public int[] recipeNos = [];

    public void Fields(RecordCodec c)
    {
        c.I32(ref itemNo, "Items");
        // Empty parts vanish, but an unreadable number stays as 0: "12,x,,30" gives 12, 0, 30.
        // FindItemConvertRecipes later drops numbers without a workshop recipe.
        recipeNos = [.. c.Str16("recipeNos").Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(no => int.TryParse(no, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0)];
        c.Refer(nameof(recipeNos), "Recipes", recipeNos);
    }
}
