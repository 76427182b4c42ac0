namespace LocalServer;

/// <summary>
/// Where a piece of furniture stands: the upper left cell of the floor, or a place of wall or ceiling in x alone; or on
/// which place of which other piece.
/// </summary>
public sealed record FurnitureSpot(int X = 0, int Y = 0, int Angle = 0, long Parent = 0, int PlaceOnParent = 0);
