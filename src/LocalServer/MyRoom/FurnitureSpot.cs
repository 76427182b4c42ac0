namespace LocalServer;

/// <summary>
/// Position of a piece of furniture: its upper left cell on the floor, its slot on a wall or the ceiling (only in X), or its slot on
/// another piece.
/// </summary>
public sealed record FurnitureSpot(int X = 0, int Y = 0, int Angle = 0, long Parent = 0, int PlaceOnParent = 0);
