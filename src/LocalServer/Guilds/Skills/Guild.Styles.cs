namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>The guild's current tradition, with its end.</summary>
    public ChosenStyle? Style;

    /// <summary>Number of days for which the guild has ever chosen each tradition. The more days, the higher its level.</summary>
    public Dictionary<int, int> StyleDays = [];
}

public sealed record ChosenStyle(int No, DateTimeOffset Until);
