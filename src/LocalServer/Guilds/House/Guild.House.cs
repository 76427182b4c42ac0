namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>The guild's hall; null until the guild buys one.</summary>
    public GuildHouse? House;
}

/// <summary>A guild hall as it is stored. Its furniture is stored separately, as items.</summary>
public sealed class GuildHouse
{
    public int Exp;

    /// <summary>Stock of stone and wood, by item ID.</summary>
    public Dictionary<int, int> Stock = [];

    /// <summary>Workbenches that the guild has bought. The first ones come with the hall.</summary>
    public List<int> Benches = [];

    /// <summary>Furniture that is currently being made, by workbench.</summary>
    public Dictionary<int, Craft> Crafts = [];
}
