using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Finds equipment that can evolve into other equipment, and carries out the evolution.</summary>
public class EquipEvolutionDataObject() : EvolutionDataObjectBase(InventoryDataController.Everywhere)
{
    CreationBonusInfo[] _bonusInfos = [];
    double _bonusReceiveTime;

    public override IEnumerator Initialize()
    {
        yield return base.Initialize();
        yield return LoadBonuses();
    }

    /// <summary>Whether a recipe's chance of success is temporarily higher, and the remaining seconds of this bonus.</summary>
    public bool GetBonusInfo(int recipeNo, out double restTime)
    {
        restTime = Array.Find(_bonusInfos, info => info.recipe_no == recipeNo).rest_time.TotalSeconds + _bonusReceiveTime - Clock.Now;
        return restTime > 0;
    }

    /// <summary>
    /// Text that tells why no item is offered: either none of the player's items can evolve, or the player does not meet the conditions
    /// yet.
    /// </summary>
    public string whyNothing => InventoryController.Search(item => item.itemElement is { isWeapon: true } or { isArmor: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item))) is { Count: > 0 } ready
        ? string.Format(StringTable.EvolutionHasToWait, StringTable.Enumerate(ready.Select(item => item.fullName).Distinct()))
        : StringTable.GetStringTable(StringTable.TableData.EquipEvolutionConfirmUI6);

    /// <summary>Current chance of success of a recipe, in percent.</summary>
    public float ChanceOf(ClientRecipesElement recipe) => recipe.ChanceOn(GetBonusInfo(recipe.recipe_no, out _));

    /// <summary>The player's items that guarantee the success of a recipe, beginning with those in the bag.</summary>
    public List<Bag> GenerateSuccessItemList(ClientRecipesElement recipe)
    {
        var rank = GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no)?.itemLv ?? 0;
        return [.. new[] { InventoryType.BAG, InventoryType.GARAGE }
            .SelectMany(type => InventoryController.Search(item => BlacksmithUtil.CheckEvoSuccessItem(item, rank), type) ?? [])];
    }

    /// <summary>
    /// Whether the player can choose guaranteed success for a recipe. If one type of charm works for all recipes, the choice is always
    /// offered and shows how many charms are needed.
    /// </summary>
    public bool CheckHaveSecureItem(ClientRecipesElement recipe) =>
        GlobalResources.instance.constData is { enableFunctionalItemsAggregate: true, evolutionSuccessItemElement: not null }
        || GenerateSuccessItemList(recipe).Count > 0;

    /// <summary>
    /// What an item becomes by a recipe. It has the improvements that the item keeps, so that players can compare the values of both.
    /// </summary>
    public static Bag GetForm(Bag item, ClientRecipesElement recipe, ItemElement product)
    {
        item.isDummy = true;
        item.locked = false;
        item.itemNo = product.itemNo;
        item.slot_cap = product.slot_cap;
        item.slot_cnt = Math.Min(item.slot_cnt, product.slot_cap);
        if (recipe.isResetRandomStatus)
            item.additional_status_array = [];
        CommonUtil.UpdateEquipParam(ref item, product.tables.constData.enableEvolutionItemBuildLvReset ? 1 : Math.Min(item.upgrade_count, product.upgMaxLv));
        return item;
    }

    /// <summary>Evolves an item. If the server does not respond, there is no callback.</summary>
    /// <param name="result">Receives the response. If it contains no item, the evolution has failed.</param>
    /// <param name="secureItems">Items that guarantee success; null if the player does not use any.</param>
    /// <param name="settingData">The item, the recipe and the selected materials.</param>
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

/// <summary>Finds equipment that can evolve immediately, for the window that evolves many items at once.</summary>
public sealed class EquipBulkEvolutionDataObject : EquipEvolutionDataObject
{
    protected override bool IsTarget(Bag item) => item.itemElement is { isWeapon: true } or { isArmor: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item) && RecipeUtil.CheckConditionClearRecipe(recipe));
}

/// <summary>Finds equipment that can evolve, possibly after some upgrades, for the window that performs all steps automatically.</summary>
public sealed class EquipMultiEvolutionDataObject : EquipEvolutionDataObject
{
    public override bool CheckEvolution(ClientRecipesElement? recipe, Bag item) => recipe is not null && !CommonUtil.CheckItemOwner(item);

    protected override bool IsTarget(Bag item) => item.itemElement is { isSupportMultiEvolution: true }
        && CheckActiveRecipeAll(item.itemNo).Exists(recipe => CheckEvolution(recipe, item) && !SceneManager.inst.RecipeCheckIncludePenalty(recipe)
            && RecipeUtil.CheckConditionClearRecipe(recipe));
}
