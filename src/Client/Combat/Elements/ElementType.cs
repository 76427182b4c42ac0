/// <summary>What an attack or a piece of equipment is made of. Every level above the first adds 10: the value 23 is wind at level 3.</summary>
public enum ElementType
{
    Unattributed1,
    Fire1,
    Water1,
    Wind1,
    Earth1,
    Light1,
    Dark1,
}

/// <summary>Which side of a fight the element of an item makes stronger.</summary>
public enum HiElementType
{
    None,
    Both,
    Defense,
    Attack,
}
