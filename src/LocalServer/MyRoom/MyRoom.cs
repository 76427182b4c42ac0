namespace LocalServer;

public sealed partial class Character
{
    /// <summary>Its home; none until it buys one.</summary>
    public MyRoom? MyRoom;
}

/// <summary>A character's home, as it is kept. The furniture lies in its own stores.</summary>
public sealed class MyRoom
{
    public int Type;

    /// <summary>All types that were bought, with the one in which it lives.</summary>
    public List<int> Types = [];

    /// <summary>Those in which it has lived, and whose first furniture it has.</summary>
    public List<int> Known = [];

    public int Exp;

    /// <summary>Whether all friends may come in, or only the guests.</summary>
    public bool IsOpenToFriends;
    public List<int> Guests = [];

    /// <summary>How many visitors may be there at once; 0 for as many as fit.</summary>
    public int Capacity;

    /// <summary>What is being made, by the place where it is.</summary>
    public Dictionary<int, Craft> Crafts = [];

    /// <summary>The materials that were handed in for a recipe, in its order.</summary>
    public Dictionary<int, int[]> Deliveries = [];
}

/// <summary>A piece of furniture that is being made.</summary>
public sealed class Craft
{
    public int Recipe;
    public DateTimeOffset End;
}
