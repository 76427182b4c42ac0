// Conditions and materials of a recipe.
public partial class ClientRecipesElement
{
    /// <summary>Percentage points by which the chance of success is higher on the recipe's bonus day, which is a day of the week.</summary>
    const float SteadyHand = 15;

    QuestElement?[]? _triggerQuestElements;
    AchievementElement?[]? _triggerAchieveElements;

    public string recipe_name => taking ? StringTable.GetStringTable(StringTable.TableData.RecipeDataUI1) + _recipe_name : _recipe_name;

    /// <summary>Quest IDs. Completing any one of these quests unlocks the recipe.</summary>
    public IReadOnlyList<int> triggerQuestIds => _triggerQuestIds;
    public IReadOnlyList<int> triggerAchieveIds => _triggerAchieveIds;
    public QuestElement?[] triggerQuestElements => _triggerQuestElements ??= Array.ConvertAll(_triggerQuestIds, tables.questData.Find);
    public AchievementElement?[] triggerAchieveElements =>
        _triggerAchieveElements ??= Array.ConvertAll(_triggerAchieveIds, tables.achievementData.Find);

    public bool needCheckTrigerQuests => _triggerQuestIds.Length > 0;
    public bool needCheckTrigerAchieves => _triggerAchieveIds.Length > 0;
    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);
    public bool isAdvancedEvolution => isPermitLocale && hide >= 2 && taking && recipeType is not (RecipeType.Skill or RecipeType.Evolution);

    /// <summary>All rows of materials before the first empty row.</summary>
    public IEnumerable<CreateMaterialInfo> usedMaterials => createMaterialInfos.TakeWhile(material => material.isUsed);

    /// <summary>Whether the player must select the individual items that are used up as materials.</summary>
    public bool isMaterialSelectRecipe => usedMaterials.Any(material => tables.itemData.Find(material.item_no)
        is { isWeapon: true } or { isArmor: true } or { randomstatus_id: not 0 } or { isGrowSoulOrb: true });

    /// <summary>Chance of success in percent. It is higher on the recipe's bonus day, which is a day of the week.</summary>
    public float ChanceOn(bool isItsDay) => Math.Min(createProductInfos[0].probability + (isItsDay ? SteadyHand : 0), 100);

    public bool isPeriod(DateTime time) => activeSchedule.CheckEnable(time);

    /// <summary>Quests that unlock the recipe and are available to this job.</summary>
    public QuestElement[] GetCanClearQuestElements(int jobNo) => [.. triggerQuestElements.OfType<QuestElement>().Where(quest => quest.CheckFeatureFamily(jobNo))];

    public bool CanOpenRecipeByTriggerQuest(int jobNo) => !needCheckTrigerQuests || GetCanClearQuestElements(jobNo).Length > 0;

    /// <summary>
    /// Whether several rows of materials contain the same item. Returns the item and the number of these rows. The first row is ignored,
    /// and empty rows count as item 0.
    /// </summary>
    public bool isMaterialDuplicate(out int deplicateItemNo, out int amount)
    {
        var items = Array.ConvertAll(createMaterialInfos[1..], material => material.item_no);
        var seen = new HashSet<int>();
        var twice = Array.FindIndex(items, no => !seen.Add(no));
        deplicateItemNo = twice < 0 ? 0 : items[twice];
        amount = twice < 0 ? 0 : items.Count(no => no == items[twice]);
        return twice >= 0;
    }
}
