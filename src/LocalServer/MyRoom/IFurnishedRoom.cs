namespace LocalServer;

/// <summary>A room that is furnished: whose things stand there, and how much fits in.</summary>
interface IFurnishedRoom
{
    /// <summary>The number under which its furniture lies.</summary>
    int Owner { get; }

    /// <summary>The store of what stands in the room.</summary>
    InventoryType Layout { get; }

    /// <summary>The store of what does not.</summary>
    InventoryType Store { get; }

    /// <summary>The cells of its floor.</summary>
    int Columns { get; }
    int Rows { get; }

    /// <summary>How many things may stand on the floor, with what stands on them.</summary>
    int MostThings { get; }

    bool Takes(FurnitureElement kind);

    /// <summary>Whether walls or ceiling have a place of that number.</summary>
    bool HasPlace(FurnitureData.PlacementCategory surface, int place);
}
