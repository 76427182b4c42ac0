using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Equipment that can become other equipment.</summary>
public class EquipEvolutionDataObject() : EvolutionDataObjectBase(InventoryDataController.Everywhere)
{
    CreationBonusInfo[] _bonusInfos = [];
    double _bonusReceiveTime;

    public override IEnumerator Initialize()
    {
        yield return base.Initialize();
        yield return LoadBonuses();
    }

    /// <summary>Whether a recipe succeeds more often for a while, and for how many seconds yet.</summary>
    public bool GetBonusInfo(int recipeNo, out double restTime)
    {
        restTime = Array.Find(_bonusInfos, info => info.recipe_no == recipeNo).rest_time.TotalSeconds + _bonusReceiveTime - Clock.Now;
        return restTime > 0;
    }

    /// <summary>Says why nothing is offered: either nothing has come so far, or the player has not.</summary>
    public string whyNothing => InventoryController.Search(item => item.itemElement is { isWeapon: true } or { isArmor: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item))) is { Count: > 0 } ready
        ? string.Format(StringTable.EvolutionHasToWait, StringTable.Enumerate(ready.Select(item => item.fullName).Distinct()))
        : StringTable.GetStringTable(StringTable.TableData.EquipEvolutionConfirmUI6);

    /// <summary>How often a recipe succeeds today, in percent.</summary>
    public float ChanceOf(ClientRecipesElement recipe) => recipe.ChanceOn(GetBonusInfo(recipe.recipe_no, out _));

    /// <summary>What the player has that makes a recipe certain: the piles of the bag first.</summary>
    public List<Bag> GenerateSuccessItemList(ClientRecipesElement recipe)
    {
        var rank = GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no)?.itemLv ?? 0;
        return [.. new[] { InventoryType.BAG, InventoryType.GARAGE }
            .SelectMany(type => InventoryController.Search(item => BlacksmithUtil.CheckEvoSuccessItem(item, rank), type) ?? [])];
    }

    /// <summary>Whether a recipe can be made certain. Where one kind of charm serves for all, whoever has too few is told how many it takes.</summary>
    public bool CheckHaveSecureItem(ClientRecipesElement recipe) =>
        GlobalResources.instance.constData is { enableFunctionalItemsAggregate: true, evolutionSuccessItemElement: not null }
        || GenerateSuccessItemList(recipe).Count > 0;

    /// <summary>Turns an item into another. Without an answer there is no call.</summary>
    /// <param name="result">Takes the answer; without an item the work came to nothing.</param>
    /// <param name="secureItems">What makes it certain, if the player wants that.</param>
    /// <param name="settingData">The item, the recipe and what was chosen for it.</param>
    public static TaskHandle StartEvolution(Action<CreationResponsePacket> result, List<Bag>? secureItems, EvolutionSettingData settingData) =>
        CommonApi.CreationStart(result, CreatinRequest.CreationMode.Evolution, settingData.Recipe.recipe_no, settingData.ConsumeMaterials,
            secureItems?.ConvertAll(item => new MinimumItemInfo(item.itemUniqueNo, item.itemNo, item.itemCount)).ToArray(), settingData.ConsumeItemNos);

    public override IEnumerator Update_EvolutionAfter(InventoryType targetInventory, Bag targetItem)
    {
        yield return base.Update_EvolutionAfter(targetInventory, targetItem);
        yield return LoadBonuses();
    }

    TaskHandle LoadBonuses() => CommonApi.GetCreationBonusListStart(infos => (_bonusInfos, _bonusReceiveTime) = (infos, Clock.Now));
}

/// <summary>Only what can become something at once, for windows that change many things.</summary>
public sealed class EquipBulkEvolutionDataObject : EquipEvolutionDataObject
{
    protected override bool IsTarget(Bag item) => item.itemElement is { isWeapon: true } or { isArmor: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item) && RecipeUtil.CheckConditionClearRecipe(recipe));
}

/// <summary>What can become something once it was upgraded, for windows that take all steps by themselves.</summary>
public sealed class EquipMultiEvolutionDataObject : EquipEvolutionDataObject
{
    public override bool CheckEvolution(ClientRecipesElement? recipe, Bag item) => recipe is not null && !CommonUtil.CheckItemOwner(item);

    protected override bool IsTarget(Bag item) => item.itemElement is { isSupportMultiEvolution: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item) && !SceneManager.inst.RecipeCheckIncludePenalty(recipe)
            && RecipeUtil.CheckConditionClearRecipe(recipe));
}
