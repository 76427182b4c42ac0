namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Whom it looks for, or looked for last.</summary>
    public GuildRecruit Recruit = new();
}

public sealed class GuildRecruit
{
    public const int Strongest = 999999;

    /// <summary>How many; 0 while it looks for nobody.</summary>
    public int Amount;

    public int MinLevel = 1, MaxLevel = short.MaxValue;
    public int MinPower = 1, MaxPower = Strongest;

    /// <summary>How it lives, as one of the client's words for that.</summary>
    public int Policy = 1;

    public string Message = "";
}
