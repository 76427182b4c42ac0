namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>The style that the guild has chosen, and when it ends.</summary>
    public ChosenStyle? Style;

    /// <summary>Total number of days for which the guild has chosen each style. The more days, the higher the style's level.</summary>
    public Dictionary<int, int> StyleDays = [];
}

public sealed record ChosenStyle(int No, DateTimeOffset Until);
