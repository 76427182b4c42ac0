using System.Collections;
using System.Globalization;
using Equip;
using static ClientRecipesElement;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>Recipe rules that are shared by workshops, crafting skills and smiths.</summary>
public static class RecipeUtil
{
    /// <summary>
    /// Summarises the results of several crafts. The callback receives the number of each new item, whether some of them went to the
    /// storage, and the last failure, if there was one.
    /// </summary>
    public static void CollectCreationResult(Action<Dictionary<int, int>, bool, ServerApiResult> action, CreationListResponse.CreationList[] infos)
    {
        var made = new Dictionary<int, int>();
        var isInGarage = false;
        var result = GAMEAPIRESULT_OK;
        foreach (var craft in infos)
        {
            if (craft.result != GAMEAPIRESULT_OK)
            {
                result = craft.result;
                continue;
            }
            made[craft.item_no] = made.GetValueOrDefault(craft.item_no) + craft.amount;
            isInGarage |= craft.created_in_garage;
        }
        action(made, isInGarage, result);
    }

    /// <summary>Tells the player why the crafting failed.</summary>
    public static IEnumerator CreationFailResultTask(ServerApiResult result, bool isInform)
    {
        var isFull = result is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER;
        var message = result == GAMEAPIRESULT_INVENTRY_MAYBE_STACK_OVERFLOW ? CreateUI65
            : isFull || result == GAMEAPIRESULT_INVAILD_STATE ? CreateUI28
            : ItemCreateSkillUI3;
        if (isInform)
            InformTextWindow.ShowText(message == ItemCreateSkillUI3 ? StringTable.GetStringTable(ItemCreateSkillUI5) : StringTable.SystemUI13, isFull);
        yield return OkDialog.Tell(CreateUI11, message);
    }

    // Conditions of recipes.

    /// <summary>Whether a recipe is currently offered to the player's own character.</summary>
    public static bool CheckActiveRecipe(ClientRecipesElement recipe, DateTime time) =>
        !recipe.taking && recipe.isPermitLocale && recipe.hide >= 2 && recipe.isPeriod(time) && recipe.CanOpenRecipeByTriggerQuest(PlayerController.inst?.jobNo ?? 0);

    /// <summary>Evolution recipes that are currently available for an item.</summary>
    public static List<ClientRecipesElement> CheckActiveRecipeAll(int keyItemNo) =>
        GlobalResources.instance.clientRecipesData.evolutionRecipes.FindAll(recipe =>
            recipe.createMaterialInfos[0].item_no == keyItemNo && CheckActiveRecipe(recipe, SceneManager.serverTimeManager.EmulationTime));

    /// <summary>Whether the player's own job can use what a recipe makes.</summary>
    public static bool IsForOwnJob(ClientRecipesElement recipe) =>
        GlobalResources.instance.itemData.Find(recipe.createProductInfos[0].item_no)?.isForOwnJob != false;

    /// <summary>Whether the player's own character meets a recipe's conditions: level, quests and achievements.</summary>
    public static bool CheckConditionClearRecipe(ClientRecipesElement recipe) =>
        IsLevelRight(recipe) && CheckOpenByQuestRecipe(recipe) && CheckOpenByAchieveRecipe(recipe);

    public static bool IsLevelRight(ClientRecipesElement recipe) =>
        PlayerController.inst.playerStatus.level is var level && level >= recipe.releas_level_min && level <= recipe.releas_level_max;

    /// <summary>Quests that unlock a recipe for the player's job, and whether each is completed. One completed quest is enough.</summary>
    public static List<(string name, bool isDone)> QuestsOf(ClientRecipesElement recipe)
    {
        var job = PlayerController.inst?.jobNo ?? 0;
        return [.. recipe.triggerQuestIds.Zip(recipe.triggerQuestElements).Where(quest => quest.Second?.CheckFeatureFamily(job) ?? false)
            .Select(quest => (quest.Second!.name, GameSystem.inst.questData.CheckQuestClear(quest.First)))];
    }

    /// <summary>Achievements that unlock a recipe, and whether each is completed. One completed achievement is enough.</summary>
    public static List<(string name, bool isDone)> AchievementsOf(ClientRecipesElement recipe) =>
        [.. recipe.triggerAchieveIds.Zip(recipe.triggerAchieveElements).Where(achievement => achievement.Second is not null)
            .Select(achievement => (achievement.Second!.name, GameSystem.inst.achieveData.CheckAchieveClear(achievement.First)))];

    public static bool CheckOpenByQuestRecipe(ClientRecipesElement recipe) => !recipe.needCheckTrigerQuests || QuestsOf(recipe).Exists(quest => quest.isDone);

    public static bool CheckOpenByAchieveRecipe(ClientRecipesElement recipe) =>
        !recipe.needCheckTrigerAchieves || AchievementsOf(recipe).Exists(achievement => achievement.isDone);

    /// <summary>Names of all products that players can make only if they own this item, in workshops or in their own house.</summary>
    public static List<string> MadeOnlyWith(int itemNo)
    {
        var tables = GlobalResources.instance;
        return
        [
            .. tables.clientRecipesData.FindAll(recipe => recipe.hide >= 2 && recipe.key_material_info.isUsed && recipe.key_material_info.item_no == itemNo)
                .Select(recipe => recipe.recipe_name),
            .. tables.myRoomRecipeData.values.Where(recipe => recipe.key_item.IsWanted && recipe.key_item.item_id == itemNo
                || tables.myRoomRecipeCategoryData.Find(recipe.category)?.key_item == itemNo).Select(recipe => recipe.create_item_name),
        ];
    }

    // Evolution of equipment, and the materials for it.

    /// <summary>Whether an item has the level for its evolution, and the player's own character is allowed to change it.</summary>
    public static bool CheckEvolution(ClientRecipesElement? recipe, Bag item) =>
        recipe is not null && !CommonUtil.CheckItemOwner(item) && item.upgrade_count >= recipe.createMaterialInfos[0].item_level;

    /// <summary>Whether one of the items can evolve into the other.</summary>
    public static bool CheckSameGroup(int item1, int item2) => GlobalResources.instance.clientRecipesData.CheckSameGroup(item1, item2);

    /// <summary>
    /// Whether an item can be used up as a material. For equipment, other items of the same evolution line count as well, if their rank is
    /// not lower. Equipment that was awakened or strengthened against a monster race never counts. The server applies the same rule.
    /// </summary>
    /// <param name="item">Item to test.</param>
    /// <param name="wanted">Material of the recipe.</param>
    /// <param name="minLevel">Minimum upgrade level of the material.</param>
    public static bool IsMaterial(Bag item, ItemElement wanted, int minLevel) =>
        wanted is { isWeapon: false, isArmor: false }
            ? item.itemNo == wanted.itemNo
            : item is { arousalCount: 0, monster_type: <= 0, itemElement: { } element } && item.upgrade_count >= minLevel && element.itemLv >= wanted.itemLv
                && wanted.tables.clientRecipesData.CheckSameGroup(wanted.itemNo, item.itemNo);

    /// <summary>Finds the items in the bag and the storage that can be used up as a material.</summary>
    /// <param name="itemNo">ID of the recipe's material.</param>
    /// <param name="minLevel">Minimum upgrade level of the material.</param>
    /// <param name="inventory">Items of the player.</param>
    /// <param name="targetUid">Unique ID of the item to improve, which cannot be its own material.</param>
    public static List<Bag> GetMaterialItems(int itemNo, int minLevel, InventoryDataController inventory, long targetUid) => GetMaterialItems(itemNo, minLevel,
        new[] { InventoryType.BAG, InventoryType.GARAGE }.SelectMany(type => inventory.ItemList(type) ?? []), inventory.EquipChecker, targetUid);

    /// <summary>Finds the items in a list that can be used up as a material.</summary>
    public static List<Bag> GetMaterialItems(int itemNo, int minLevel, IEnumerable<Bag> items, ConsumableEquipChecker checker, long targetUid) =>
        GlobalResources.instance.itemData.Find(itemNo) is not { } wanted ? [] : [.. items.Where(item => !item.locked && item.itemUniqueNo != targetUid
            && !checker.IsUsedAnyEquip(item.itemUniqueNo) && !CommonUtil.CheckItemOwner(item) && IsMaterial(item, wanted, minLevel)).OrderBy(item => item.itemNo)];

    /// <summary>Explains why some of the player's items do not count as a material; null if all of them count.</summary>
    /// <param name="material">Material of the recipe.</param>
    /// <param name="minLevel">Minimum upgrade level of the material.</param>
    /// <param name="counted">Items that do count.</param>
    /// <param name="inventory">Items of the player.</param>
    /// <param name="targetUid">Unique ID of the item to improve; 0 if there is none.</param>
    public static string? WhyNotCounted(ItemElement material, int minLevel, List<Bag> counted, InventoryDataController inventory, long targetUid = 0)
    {
        List<Bag> others = [.. new[] { InventoryType.BAG, InventoryType.GARAGE }.SelectMany(type => inventory.ItemList(type) ?? [])
            .Where(item => item.itemNo == material.itemNo && item.itemUniqueNo != targetUid && !counted.Exists(other => other.itemUniqueNo == item.itemUniqueNo)
                && (!material.isWeapon && !material.isArmor || item.upgrade_count >= minLevel))];
        return others.Exists(item => inventory.EquipChecker.CheckConsumable(item.itemUniqueNo)) ? StringTable.GetStringTable(EquipEvolutionConfirmUI8)
            : others.Exists(item => item.locked) ? StringTable.GetStringTable(ItemCreateSkillUI6)
            : others.Exists(CommonUtil.CheckItemOwner) ? StringTable.GetStringTable(BagBlacksmithError1)
            : others.Exists(item => item is { arousalCount: > 0 } or { monster_type: > 0 }) ? StringTable.AwakenedIsNoMaterial
            : null;
    }

    // Texts for the materials and products of recipes.

    public static string GetProductNameText(CreateProductInfo info, ItemElement element) =>
        $"{element.fullName} x{(info.min_num == info.max_num ? $"{info.min_num}" : $"{info.min_num}～{info.max_num}")}";

    public static string GetMaterialNameText(CreateMaterialInfo info, ItemElement? element) => GetMaterialNameText(element, info.item_level, info.need_count);

    public static string GetMaterialNameText(ItemElement? element, int upgradeLv, int count)
    {
        if (element is null || count < 1)
            return "";
        var name = element.fullName + GetItemLevelText(element, upgradeLv);
        return element.maxStack < 2 && count == 1 ? name : $"{name} x{count}";
    }

    /// <summary>Minimum upgrade level of a material, as text after its name; empty if the level does not matter.</summary>
    public static string GetItemLevelText(ItemElement material, int minLevel) =>
        minLevel < 1 || !material.isUpgradePossibleEquipType ? "" : StringTable.GetStringTable(Common_ItemLevelOverlap, minLevel);

    /// <summary>Text with the remaining time of a temporarily higher chance of success.</summary>
    /// <param name="restTime">Remaining time in seconds.</param>
    public static string BonusTimeText(double restTime)
    {
        var rest = TimeSpan.FromSeconds(Math.Truncate(restTime)).ToString("c", CultureInfo.InvariantCulture);
        return $"<color=#ff0000>{StringTable.GetStringTable(EquipEvolutionMainUI7, rest)}</color>";
    }
}
