/// <summary>A place of a <see cref="WalkMap"/>, and the values that a search stores there.</summary>
/// <param name="other">Another place at the same point, above or below this one.</param>
public sealed class WalkPlace(int x, int z, Vector3 position, bool isFree, WalkPlace? other)
{
    public readonly int X = x, Z = z;
    public readonly Vector3 Position = position;
    public readonly bool IsFree = isFree;
    public readonly WalkPlace? Other = other;
    public WalkPlace?[]? Next;

    /// <summary>Number of the region, which is the same for all connected places; 0 while it is unknown.</summary>
    public int Region;

    // Number of the search that has last stored its results at this place. Results of an earlier search are invalid.
    public int Search;
    public bool IsTaken, IsDone, IsLanding;
    public float Way;
    public WalkPlace? Before;

    public float DistanceTo(Vector3 place) => new Vector2(place.X - Position.X, place.Z - Position.Z).Length();
}
