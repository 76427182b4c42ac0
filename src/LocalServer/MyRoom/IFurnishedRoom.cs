namespace LocalServer;

/// <summary>A room that can be furnished: its size, and the inventories that contain its furniture.</summary>
interface IFurnishedRoom
{
    /// <summary>Owner ID under which the room's furniture is stored.</summary>
    int Owner { get; }

    /// <summary>Inventory with the furniture that is placed in the room.</summary>
    InventoryType Layout { get; }

    /// <summary>Inventory with the furniture that is not placed.</summary>
    InventoryType Store { get; }

    /// <summary>Size of the floor in cells.</summary>
    int Columns { get; }
    int Rows { get; }

    /// <summary>Maximum number of pieces of furniture on the floor, including those that stand on other pieces.</summary>
    int MostThings { get; }

    bool Takes(FurnitureElement kind);

    /// <summary>Whether a wall or the ceiling has a slot with this ID.</summary>
    bool HasPlace(FurnitureData.PlacementCategory surface, int place);
}
