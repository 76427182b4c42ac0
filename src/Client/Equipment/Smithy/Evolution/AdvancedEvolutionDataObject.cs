using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Finds equipment that a special smith can melt down to make an entirely different item.</summary>
public sealed class AdvancedEvolutionDataObject() : EvolutionDataObjectBase(InventoryDataController.Everywhere)
{
    readonly List<ClientRecipesElement> _advancedRecipes = GlobalResources.instance.clientRecipesData.FindAll(recipe => recipe.isAdvancedEvolution);

    public override List<ClientRecipesElement> CheckActiveRecipeAll(int keyItemNo) =>
        _advancedRecipes.FindAll(recipe => recipe.createMaterialInfos[0].item_no == keyItemNo);

    public override bool CheckEvolution(ClientRecipesElement? recipe, Bag item) => recipe is not null && item.upgrade_count >= recipe.createMaterialInfos[0].item_level;

    /// <summary>First recipe for an item that the player's own character can currently use.</summary>
    public ClientRecipesElement? CheckActiveRecipe(int keyItemNo) =>
        CheckActiveRecipeAll(keyItemNo).Find(recipe => RecipeUtil.IsLevelRight(recipe) && RecipeUtil.CheckOpenByQuestRecipe(recipe));

    public static TaskHandle StartEvolution(Action<CreationResponsePacket> result, EvolutionSettingData settingData) =>
        CommonApi.CreationStart(result, settingData.Recipe.recipe_no, settingData.ConsumeMaterials, []);
}
