namespace LocalServer;

public sealed partial class Character
{
    /// <summary>The character's house; null until the character buys one.</summary>
    public MyRoom? MyRoom;
}

/// <summary>A character's house as it is stored. Its furniture is stored separately, as items.</summary>
public sealed class MyRoom
{
    public int Type;

    /// <summary>Types of house that the character has bought, including the current one.</summary>
    public List<int> Types = [];

    /// <summary>
    /// Types of house in which the character has already lived. The default furniture of a type is given only the first time.
    /// </summary>
    public List<int> Known = [];

    public int Exp;

    /// <summary>Whether all friends may visit; otherwise only selected friends may.</summary>
    public bool IsOpenToFriends;
    public List<int> Guests = [];

    /// <summary>Maximum number of visitors at a time; 0 for the maximum that the house allows.</summary>
    public int Capacity;

    /// <summary>Furniture that is being made, by slot in the workshop.</summary>
    public Dictionary<int, Craft> Crafts = [];

    /// <summary>For each recipe, the amounts of materials handed in, in the order of the recipe's list.</summary>
    public Dictionary<int, int[]> Deliveries = [];
}

/// <summary>A piece of furniture that is being made.</summary>
public sealed class Craft
{
    public int Recipe;
    public DateTimeOffset End;
}
