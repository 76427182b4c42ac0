/// <summary>Element of an attack or of equipment. Each level above the first adds 10: the value 23 is wind at level 3.</summary>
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

/// <summary>Whether an item's element strengthens attack, defence or both.</summary>
public enum HiElementType
{
    None,
    Both,
    Defense,
    Attack,
}
