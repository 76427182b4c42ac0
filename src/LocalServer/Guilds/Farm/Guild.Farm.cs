namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Its farms, by their keys. They stay as they are while nobody rents them.</summary>
    public Dictionary<int, Farm> Farms = [];
}

public sealed class Farm
{
    /// <summary>What its parts have learned.</summary>
    public Dictionary<GuildRoomFarmKind, int> Exp = [];

    public List<FarmPlot> Plots = [];

    public int ExpOf(GuildRoomFarmKind kind) => Exp.GetValueOrDefault(kind);
}

/// <summary>A field, a place to fish, a tree or a vein.</summary>
public sealed class FarmPlot
{
    public GuildRoomFarmKind Kind;
    public int Index;

    /// <summary>What grows there; 0 for nothing.</summary>
    public int Seed;

    public DateTimeOffset Ripe;

    /// <summary>Whether it does well now, and the next time.</summary>
    public int Bonus, NextBonus;

    /// <summary>What it brings. That is drawn while it is planted, and nobody is told before it is ripe.</summary>
    public List<FarmYield> Harvest = [];

    /// <summary>Whether somebody has seen it.</summary>
    public bool IsSeen;
}

/// <summary>A part of a harvest, as much as is left of it.</summary>
public sealed class FarmYield
{
    public int Item, Count;
}
