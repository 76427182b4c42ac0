namespace LocalServer;

/// <summary>Daily bonus for evolving gear: each recipe that may fail has a higher chance of success on one day of the week.</summary>
public sealed class SteadyHands : Feature
{
    /// <summary>
    /// Time for which yesterday's bonus still counts after the day has changed. Players may be in the middle of several evolutions, or have
    /// just been shown the higher chance and asked to confirm.
    /// </summary>
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    public SteadyHands(Server server) : base(server) => OnCommand("GetCreationBonusL", (_, _) => Today());

    public float ChanceOf(ClientRecipesElement recipe) => recipe.ChanceOn(IsToday(recipe) || IsOn(EventDay.Of(Server.EventTime.Now - Patience), recipe));

    bool IsToday(ClientRecipesElement recipe) => IsOn(Server.EventTime.Today, recipe);

    static bool IsOn(DateOnly day, ClientRecipesElement recipe) => recipe.recipeType == ClientRecipesElement.RecipeType.Evolution
        && recipe.createProductInfos[0].probability is > 0 and < 100 && recipe.recipe_no % 7 == (int)day.DayOfWeek;

    // Recipes with a higher chance today: first their number, then for each its ID and the seconds for which the bonus lasts.
    object[] Today()
    {
        var end = Server.EventTime.Today.AddDays(1).ToDateTime(TimeOnly.FromTimeSpan(EventDay.Start));
        var rest = (int)(end - Server.EventTime.Now).TotalSeconds;
        var recipes = Server.Tables.clientRecipesData.values.Where(IsToday).ToArray();
        return [recipes.Length, .. recipes.SelectMany(recipe => new object[] { recipe.recipe_no, rest })];
    }
}
