namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>The guild's current or previous search for members.</summary>
    public GuildRecruit Recruit = new();
}

public sealed class GuildRecruit
{
    public const int Strongest = 999999;

    /// <summary>Number of members wanted; 0 while the guild is not looking for any.</summary>
    public int Amount;

    public int MinLevel = 1, MaxLevel = short.MaxValue;
    public int MinPower = 1, MaxPower = Strongest;

    /// <summary>The guild's play style, as the ID of one of the client's texts.</summary>
    public int Policy = 1;

    public string Message = "";
}
