/// <summary>One place of a <see cref="WalkMap"/>, and what the search that passes it notes there.</summary>
/// <param name="other">What is known above or below it.</param>
public sealed class WalkPlace(int x, int z, Vector3 position, bool isFree, WalkPlace? other)
{
    public readonly int X = x, Z = z;
    public readonly Vector3 Position = position;
    public readonly bool IsFree = isFree;
    public readonly WalkPlace? Other = other;
    public WalkPlace?[]? Next;

    /// <summary>The same for all that can be reached from one another; 0 while nobody knows.</summary>
    public int Region;

    // By the number of the search; an older one's notes mean nothing.
    public int Search;
    public bool IsTaken, IsDone, IsLanding;
    public float Way;
    public WalkPlace? Before;

    public float DistanceTo(Vector3 place) => new Vector2(place.X - Position.X, place.Z - Position.Z).Length();
}
