namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Farms by the number of their facility. They stay unchanged while the guild does not rent them.</summary>
    public Dictionary<int, Farm> Farms = [];
}

public sealed class Farm
{
    /// <summary>Experience of a farm's sections, by the kind of plot.</summary>
    public Dictionary<GuildRoomFarmKind, int> Exp = [];

    public List<FarmPlot> Plots = [];

    public int ExpOf(GuildRoomFarmKind kind) => Exp.GetValueOrDefault(kind);
}

/// <summary>A plot of a farm: a field, a fishing place, a tree or a vein of ore.</summary>
public sealed class FarmPlot
{
    public GuildRoomFarmKind Kind;
    public int Index;

    /// <summary>Number of the seed that grows there; 0 if the plot is empty.</summary>
    public int Seed;

    public DateTimeOffset Ripe;

    /// <summary>Bonus to the current harvest of the plot, and to the next one.</summary>
    public int Bonus, NextBonus;

    /// <summary>Contents of the harvest. They are drawn when the seed is planted, but not shown before it is ripe.</summary>
    public List<FarmYield> Harvest = [];

    /// <summary>Whether a member has looked at the ripe harvest.</summary>
    public bool IsSeen;
}

/// <summary>The remaining amount of one item of a harvest.</summary>
public sealed class FarmYield
{
    public int Item, Count;
}
