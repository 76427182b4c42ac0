namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>The guild's current or last search for members.</summary>
    public GuildRecruit Recruit = new();
}

public sealed class GuildRecruit
{
    public const int Strongest = 999999;

    /// <summary>Number of members wanted; 0 while the guild is not looking for any.</summary>
    public int Amount;

    public int MinLevel = 1, MaxLevel = short.MaxValue;
    public int MinPower = 1, MaxPower = Strongest;

    /// <summary>The guild's way of playing, as the number of one of the client's words for it.</summary>
    public int Policy = 1;

    public string Message = "";
}
