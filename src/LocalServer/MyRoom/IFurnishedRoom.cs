namespace LocalServer;

/// <summary>A room that can be furnished: its size, and the stores of its furniture.</summary>
interface IFurnishedRoom
{
    /// <summary>Number under which the room's furniture is stored.</summary>
    int Owner { get; }

    /// <summary>Store of the furniture that stands in the room.</summary>
    InventoryType Layout { get; }

    /// <summary>Store of the furniture that is not placed.</summary>
    InventoryType Store { get; }

    /// <summary>Size of the floor in cells.</summary>
    int Columns { get; }
    int Rows { get; }

    /// <summary>Number of pieces that may stand on the floor, including those that stand on other furniture.</summary>
    int MostThings { get; }

    bool Takes(FurnitureElement kind);

    /// <summary>Whether a wall or the ceiling has a place of this number.</summary>
    bool HasPlace(FurnitureData.PlacementCategory surface, int place);
}
