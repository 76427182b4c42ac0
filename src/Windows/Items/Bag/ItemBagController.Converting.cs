using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Converting items of the bag into others.
public partial class ItemBagController
{
    [ModuleInitializer]
    internal static void RegisterConverting() => BagCommandMenu.V2.Add(BagCommandMenu.Kind.Convert, CommonLabel_Convert,
        (window, item) => window.ItemConvertCommand(item.itemUniqueNo, ConversionsOf(item)), (_, item) => ConversionsOf(item).Length > 0);

    /// <summary>Opens the workshop with the recipes for converting an item.</summary>
    public IEnumerator ItemConvertCommand(long uniqueNo, ClientRecipesElement[] targetRecipes)
    {
        if (targetRecipes.Length == 0 || taskBlockGroup.CheckBlock(CommandTask))
            yield break;
        using var block = taskBlockGroup.Block(CommandTask);
        var isFree = false;
        var isMade = false;
        yield return CheckFree(itemList.GetItem(uniqueNo), BagBlacksmithError15, ItemCheckUI6, () => isFree = true);
        if (!isFree)
            yield break;
        var window = RecipeCategoryWindowController.Create(targetRecipes[0].shop_no, 0, made => isMade = made, targetRecipes, targetRecipes[0], frameWindowNavigation);
        yield return Until.Gone(window);
        if (isMade)
            yield return Init();
    }

    static ClientRecipesElement[] ConversionsOf(Bag item) => [.. GlobalResources.instance.clientRecipesData.FindItemConvertRecipes(item.itemNo)
        .Where(recipe => RecipeUtil.CheckActiveRecipe(recipe, SceneManager.serverTimeManager.EmulationTime) && RecipeUtil.CheckConditionClearRecipe(recipe))];
}
