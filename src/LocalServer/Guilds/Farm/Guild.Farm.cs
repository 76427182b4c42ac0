namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Farms of the guild, by facility ID. They stay unchanged while the guild does not rent them.</summary>
    public Dictionary<int, Farm> Farms = [];
}

public sealed class Farm
{
    /// <summary>Experience of each kind of plot on the farm.</summary>
    public Dictionary<GuildRoomFarmKind, int> Exp = [];

    public List<FarmPlot> Plots = [];

    public int ExpOf(GuildRoomFarmKind kind) => Exp.GetValueOrDefault(kind);
}

/// <summary>A plot of a farm: a field for plants, a fishing spot, a tree or a vein of ore.</summary>
public sealed class FarmPlot
{
    public GuildRoomFarmKind Kind;
    public int Index;

    /// <summary>Item ID of the planted seed; 0 if the plot is empty.</summary>
    public int Seed;

    public DateTimeOffset Ripe;

    /// <summary>Bonus to the plot's current harvest, and bonus to its next harvest.</summary>
    public int Bonus, NextBonus;

    /// <summary>Contents of the harvest. They are drawn when the seed is planted, but not shown until it is ripe.</summary>
    public List<FarmYield> Harvest = [];

    /// <summary>Whether a member has looked at the ripe harvest.</summary>
    public bool IsSeen;
}

/// <summary>Remaining amount of one item in a harvest.</summary>
public sealed class FarmYield
{
    public int Item, Count;
}
