// What opens recipes.
public static partial class RecipeUtil
{
    /// <summary>Whether a recipe is there at all for the own character.</summary>
    public static bool CheckActiveRecipe(ClientRecipesElement recipe, DateTime time) =>
        !recipe.taking && recipe.isPermitLocale && recipe.hide >= 2 && recipe.isPeriod(time) && recipe.CanOpenRecipeByTriggerQuest(PlayerController.inst?.jobNo ?? 0);

    /// <summary>What an item can become now.</summary>
    public static List<ClientRecipesElement> CheckActiveRecipeAll(int keyItemNo) =>
        GlobalResources.instance.clientRecipesData.evolutionRecipes.FindAll(recipe =>
            recipe.createMaterialInfos[0].item_no == keyItemNo && CheckActiveRecipe(recipe, SceneManager.serverTimeManager.SeverTime));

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
}
