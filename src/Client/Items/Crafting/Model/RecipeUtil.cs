using System.Collections;
using System.Globalization;
using Equip;
using static ClientRecipesElement;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static StringTable.TableData;

/// <summary>What all who make things have in common.</summary>
public static class RecipeUtil
{
    /// <summary>Calls back with what was made and how many, whether some of it lies in the garage, and with the last failure, if there was one.</summary>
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

    /// <summary>Tells the player why nothing was made.</summary>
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

    // What opens recipes.

    /// <summary>Whether a recipe is there at all for the own character.</summary>
    public static bool CheckActiveRecipe(ClientRecipesElement recipe, DateTime time) =>
        !recipe.taking && recipe.isPermitLocale && recipe.hide >= 2 && recipe.isPeriod(time) && recipe.CanOpenRecipeByTriggerQuest(PlayerController.inst?.jobNo ?? 0);

    /// <summary>What an item can become now.</summary>
    public static List<ClientRecipesElement> CheckActiveRecipeAll(int keyItemNo) =>
        GlobalResources.instance.clientRecipesData.evolutionRecipes.FindAll(recipe =>
            recipe.createMaterialInfos[0].item_no == keyItemNo && CheckActiveRecipe(recipe, SceneManager.serverTimeManager.EmulationTime));

    /// <summary>Whether the own character has come far enough for it.</summary>
    public static bool CheckConditionClearRecipe(ClientRecipesElement recipe) =>
        IsLevelRight(recipe) && CheckOpenByQuestRecipe(recipe) && CheckOpenByAchieveRecipe(recipe);

    public static bool IsLevelRight(ClientRecipesElement recipe) =>
        PlayerController.inst.playerStatus.level is var level && level >= recipe.releas_level_min && level <= recipe.releas_level_max;

    /// <summary>The quests that open a recipe to the own job, and whether each is done. One is enough.</summary>
    public static List<(string name, bool isDone)> QuestsOf(ClientRecipesElement recipe)
    {
        var job = PlayerController.inst?.jobNo ?? 0;
        return [.. recipe.triggerQuestIds.Zip(recipe.triggerQuestElements).Where(quest => quest.Second?.CheckFeatureFamily(job) ?? false)
            .Select(quest => (quest.Second!.name, GameSystem.inst.questData.CheckQuestClear(quest.First)))];
    }

    /// <summary>The same for achievements.</summary>
    public static List<(string name, bool isDone)> AchievementsOf(ClientRecipesElement recipe) =>
        [.. recipe.triggerAchieveIds.Zip(recipe.triggerAchieveElements).Where(achievement => achievement.Second is not null)
            .Select(achievement => (achievement.Second!.name, GameSystem.inst.achieveData.CheckAchieveClear(achievement.First)))];

    public static bool CheckOpenByQuestRecipe(ClientRecipesElement recipe) => !recipe.needCheckTrigerQuests || QuestsOf(recipe).Exists(quest => quest.isDone);

    public static bool CheckOpenByAchieveRecipe(ClientRecipesElement recipe) =>
        !recipe.needCheckTrigerAchieves || AchievementsOf(recipe).Exists(achievement => achievement.isDone);

    /// <summary>The names of all that is made only for those who have an item, by people or at home.</summary>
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

    // What a piece of equipment can become, and what serves for that.

    /// <summary>Whether an item has come far enough for what it can become, and may be changed by the own character.</summary>
    public static bool CheckEvolution(ClientRecipesElement? recipe, Bag item) =>
        recipe is not null && !CommonUtil.CheckItemOwner(item) && item.upgrade_count >= recipe.createMaterialInfos[0].item_level;

    /// <summary>Whether one item may have grown out of the other.</summary>
    public static bool CheckSameGroup(int item1, int item2) => GlobalResources.instance.clientRecipesData.CheckSameGroup(item1, item2);

    /// <summary>
    /// Whether an item can be used up as a material. For equipment its relatives do as well, if they are no worse; but nothing
    /// that was awakened or made strong against a race. The server asks this, too.
    /// </summary>
    /// <param name="item">The item.</param>
    /// <param name="wanted">What the recipe names.</param>
    /// <param name="minLevel">How far it must have been upgraded.</param>
    public static bool IsMaterial(Bag item, ItemElement wanted, int minLevel) =>
        wanted is { isWeapon: false, isArmor: false }
            ? item.itemNo == wanted.itemNo
            : item is { arousalCount: 0, monster_type: <= 0, itemElement: { } element } && item.upgrade_count >= minLevel && element.itemLv >= wanted.itemLv
                && wanted.tables.clientRecipesData.CheckSameGroup(wanted.itemNo, item.itemNo);

    /// <summary>What of the bag and the garage can be used up as a material for something else.</summary>
    /// <param name="itemNo">What the recipe names.</param>
    /// <param name="minLevel">How far it must have been upgraded.</param>
    /// <param name="inventory">The own things.</param>
    /// <param name="targetUid">What is made better.</param>
    public static List<Bag> GetMaterialItems(int itemNo, int minLevel, InventoryDataController inventory, long targetUid) => GetMaterialItems(itemNo, minLevel,
        new[] { InventoryType.BAG, InventoryType.GARAGE }.SelectMany(type => inventory.ItemList(type) ?? []), inventory.EquipChecker, targetUid);

    /// <summary>The same, out of the things that are left.</summary>
    public static List<Bag> GetMaterialItems(int itemNo, int minLevel, IEnumerable<Bag> items, ConsumableEquipChecker checker, long targetUid) =>
        GlobalResources.instance.itemData.Find(itemNo) is not { } wanted ? [] : [.. items.Where(item => !item.locked && item.itemUniqueNo != targetUid
            && !checker.IsUsedAnyEquip(item.itemUniqueNo) && !CommonUtil.CheckItemOwner(item) && IsMaterial(item, wanted, minLevel)).OrderBy(item => item.itemNo)];

    /// <summary>Says why some of a material does not count, though the player has it; none when all of it does.</summary>
    /// <param name="material">What the recipe names.</param>
    /// <param name="minLevel">How far it must have been upgraded.</param>
    /// <param name="counted">What does count.</param>
    /// <param name="inventory">The own things.</param>
    /// <param name="targetUid">What is made better, if anything is.</param>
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

    // How what a recipe takes and gives reads.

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

    /// <summary>How far a material must have been improved, behind its name; empty where that does not matter.</summary>
    public static string GetItemLevelText(ItemElement material, int minLevel) =>
        minLevel < 1 || !material.isUpgradePossibleEquipType ? "" : StringTable.GetStringTable(Common_ItemLevelOverlap, minLevel);

    /// <summary>How much longer something succeeds more often than usual.</summary>
    /// <param name="restTime">In seconds.</param>
    public static string BonusTimeText(double restTime)
    {
        var rest = TimeSpan.FromSeconds(Math.Truncate(restTime)).ToString("c", CultureInfo.InvariantCulture);
        return $"<color=#ff0000>{StringTable.GetStringTable(EquipEvolutionMainUI7, rest)}</color>";
    }
}
