namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>How it lives, and until when.</summary>
    public ChosenStyle? Style;

    /// <summary>For how many days it has chosen to live by each style. So well it knows them.</summary>
    public Dictionary<int, int> StyleDays = [];
}

public sealed record ChosenStyle(int No, DateTimeOffset Until);
