/// <summary>A grid point of a <see cref="WalkMap"/>, with the values that a route search stores there.</summary>
/// <param name="other">Another grid point directly above or below this one.</param>
public sealed class WalkPlace(int x, int z, Vector3 position, bool isFree, WalkPlace? other)
{
    public readonly int X = x, Z = z;
    public readonly Vector3 Position = position;
    public readonly bool IsFree = isFree;
    public readonly WalkPlace? Other = other;
    public WalkPlace?[]? Next;

    /// <summary>ID of the region, which all connected grid points share; 0 while it is unknown.</summary>
    public int Region;

    // ID of the search that last stored its values here. Values of an earlier search are invalid.
    public int Search;
    public bool IsTaken, IsDone, IsLanding;
    public float Way;
    public WalkPlace? Before;

    public float DistanceTo(Vector3 place) => new Vector2(place.X - Position.X, place.Z - Position.Z).Length();
}
