// For whom and when a recipe is there, and what it asks for.
public partial class ClientRecipesElement
{
    /// <summary>What a steady hand is worth, in percent.</summary>
    const float SteadyHand = 15;

    QuestElement?[]? _triggerQuestElements;
    AchievementElement?[]? _triggerAchieveElements;

    public string recipe_name => taking ? StringTable.GetStringTable(StringTable.TableData.RecipeDataUI1) + _recipe_name : _recipe_name;

    /// <summary>Quests of which one must be done first.</summary>
    public IReadOnlyList<int> triggerQuestIds => _triggerQuestIds;
    public IReadOnlyList<int> triggerAchieveIds => _triggerAchieveIds;
    public QuestElement?[] triggerQuestElements => _triggerQuestElements ??= Array.ConvertAll(_triggerQuestIds, tables.questData.Find);
    public AchievementElement?[] triggerAchieveElements =>
        _triggerAchieveElements ??= Array.ConvertAll(_triggerAchieveIds, tables.achievementData.Find);

    public bool needCheckTrigerQuests => _triggerQuestIds.Length > 0;
    public bool needCheckTrigerAchieves => _triggerAchieveIds.Length > 0;
    public bool isPermitLocale => CommonUtilBase.CheckPermitLocale(permitLangCSV);
    public bool isAdvancedEvolution => isPermitLocale && hide >= 2 && taking && recipeType is not (RecipeType.Skill or RecipeType.Evolution);

    /// <summary>The rows of materials up to the first that is empty.</summary>
    public IEnumerable<CreateMaterialInfo> usedMaterials => createMaterialInfos.TakeWhile(material => material.isUsed);

    /// <summary>Whether the player has to choose which of his things become a material.</summary>
    public bool isMaterialSelectRecipe => usedMaterials.Any(material => tables.itemData.Find(material.item_no)
        is { isWeapon: true } or { isArmor: true } or { randomstatus_id: not 0 } or { isGrowSoulOrb: true });

    /// <summary>How often it succeeds, in percent. On its day of the week smiths have a steady hand for it.</summary>
    public float ChanceOn(bool isItsDay) => Math.Min(createProductInfos[0].probability + (isItsDay ? SteadyHand : 0), 100);

    public bool isPeriod(DateTime time) => activeSchedule.CheckEnable(time);

    /// <summary>The trigger quests that a job can do.</summary>
    public QuestElement[] GetCanClearQuestElements(int jobNo) => [.. triggerQuestElements.OfType<QuestElement>().Where(quest => quest.CheckFeatureFamily(jobNo))];

    public bool CanOpenRecipeByTriggerQuest(int jobNo) => !needCheckTrigerQuests || GetCanClearQuestElements(jobNo).Length > 0;

    /// <summary>Finds an item that fills several rows, the first row aside. Empty rows count as item 0.</summary>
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
