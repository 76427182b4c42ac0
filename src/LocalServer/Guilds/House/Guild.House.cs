namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Its hall; none until it buys one.</summary>
    public GuildHouse? House;
}

/// <summary>The hall of a guild, as it is kept. The furniture lies in its own stores.</summary>
public sealed class GuildHouse
{
    public int Exp;

    /// <summary>Stone and wood, by the numbers of their items.</summary>
    public Dictionary<int, int> Stock = [];

    /// <summary>The benches of the workshop that were bought, beside those that are there from the start.</summary>
    public List<int> Benches = [];

    /// <summary>What is being made, by the bench.</summary>
    public Dictionary<int, Craft> Crafts = [];
}
