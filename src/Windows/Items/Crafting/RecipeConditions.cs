using SystemExtension.String;
using static StringTable.TableData;

/// <summary>Conditions that the player's character must meet to use a recipe.</summary>
public static class RecipeConditions
{
    /// <summary>
    /// Adds a line for each condition that is not met. If several quests or achievements are required, completed ones are added as well,
    /// marked as met. Returns true if nothing is missing.
    /// </summary>
    public static bool Show(ClientRecipesElement recipe, Action<string, bool> add)
    {
        var isLevelRight = RecipeUtil.IsLevelRight(recipe);
        if (PlayerController.inst.playerStatus.level < recipe.releas_level_min)
            add(StringTable.GetStringTable(ThirdJobChangeUnlockMenuUI3, recipe.releas_level_min), false);
        else if (!isLevelRight)
            add($"{StringTable.GetStringTable(DefenseUI20)}: {recipe.releas_level_min}～{recipe.releas_level_max}", false);
        var isOwed = SceneManager.inst.RecipeCheckIncludePenalty(recipe);
        if (isOwed)
            add(StringTable.GetStringTable(PenaltyDeliveryUI7), false);
        return isLevelRight & !isOwed
            & ShowDeeds(RecipeUtil.CheckOpenByQuestRecipe(recipe), SkillDetailUI33, RecipeUtil.QuestsOf(recipe), add)
            & ShowDeeds(RecipeUtil.CheckOpenByAchieveRecipe(recipe), CreateUI66, RecipeUtil.AchievementsOf(recipe), add);
    }

    static bool ShowDeeds(bool isOpen, StringTable.TableData kind, List<(string name, bool isDone)> deeds, Action<string, bool> add)
    {
        if (!isOpen)
            deeds.ForEach(deed => add($"{StringTable.GetStringTable(kind)}: {UIUtil.StripSymbols(deed.name)!.ToFlatText(nonBreak: false)}", deed.isDone));
        return isOpen;
    }
}
