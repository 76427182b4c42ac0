namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The character's home; null until it buys one.</summary>
    public MyRoom? MyRoom;
}

/// <summary>A character's home as it is stored. Its furniture lies in stores of its own.</summary>
public sealed class MyRoom
{
    public int Type;

    /// <summary>Types of home that the character has bought, including the current one.</summary>
    public List<int> Types = [];

    /// <summary>Types in which the character has lived already, so that it has got their first furniture.</summary>
    public List<int> Known = [];

    public int Exp;

    /// <summary>Whether all friends may visit, or only the chosen guests.</summary>
    public bool IsOpenToFriends;
    public List<int> Guests = [];

    /// <summary>Largest number of visitors at a time; 0 for as many as fit.</summary>
    public int Capacity;

    /// <summary>Furniture that is being made, by its place in the workshop.</summary>
    public Dictionary<int, Craft> Crafts = [];

    /// <summary>Amounts of materials handed in for a recipe, in the order of its list.</summary>
    public Dictionary<int, int[]> Deliveries = [];
}

/// <summary>A piece of furniture that is being made.</summary>
public sealed class Craft
{
    public int Recipe;
    public DateTimeOffset End;
}
