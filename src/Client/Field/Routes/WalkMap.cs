/// <summary>
/// Grid of points, half a metre apart, at which a character can stand, and the connections between them. The grid grows where routes are
/// searched, and is rebuilt when walls or floors are added or removed.
/// </summary>
public sealed class WalkMap
{
    public const float Step = 0.5f, SteepestStep = 0.7f;
    const float BodyRadius = 0.5f, KneeHeight = 0.35f;

    /// <summary>
    /// Maximum height of a single step in metres. Anything higher must be a slope, so that characters do not walk onto the rim of a well.
    /// </summary>
    public const float HighestStep = 0.3f;
    const float MostInHalf = 0.75f;

    /// <summary>Height in metres below which characters can jump over an obstacle.</summary>
    const float HighestLeap = 1.5f;

    /// <summary>
    /// Number of grid points that are tested per frame while no route is searched. This takes a small fraction of a millisecond.
    /// </summary>
    const int LooksAFrame = 200;
    const int MostPlaces = 60_000, MostRings = 80;

    /// <summary>
    /// A region with fewer grid points than this is a gap; a gap is at most this many points wide. During fights, characters slip into gaps
    /// between two objects.
    /// </summary>
    const int MostInGap = 60, WidestGap = 6;

    /// <summary>Maximum distance, in grid points, at which a character on a rock searches for ground to get down to.</summary>
    const int WidestRock = 8;

    /// <summary>Maximum height difference in metres at which ground is searched. No roof is higher.</summary>
    const float HighestRoof = 15;

    static readonly int WallMask = Layers.Mask("Ground", "MoveFloor", "Background");

    /// <summary>Steps to the eight neighbours of a grid point, in circular order.</summary>
    public static readonly (int X, int Z)[] Directions = [(1, 0), (1, 1), (0, 1), (-1, 1), (-1, 0), (-1, -1), (0, -1), (1, -1)];

    static WalkMap? _now;

    readonly int _version = Physics.Changes(WallMask);
    readonly Dictionary<(int, int), WalkPlace> _places = [];
    readonly Queue<WalkPlace> _unexplored = [];

    /// <summary>Number of grid points in each region. A region consists of connected points.</summary>
    readonly List<int> _regions = [0];
    int _wayOut;
    Vector3? _lookedFrom;

    /// <summary>Walk map of the current game map.</summary>
    public static WalkMap Now => _now?._version == Physics.Changes(WallMask) ? _now : _now = new();

    /// <summary>Whether all grid points are known that are connected to the regions found so far.</summary>
    public bool IsKnown => _unexplored.Count == 0;

    /// <summary>Number of grid points tested so far. Searches use it to limit their tests, because each test takes time.</summary>
    public int Looks { get; private set; }

    /// <summary>Height of the ground at a position where a character can stand; null if there is no ground or not enough space.</summary>
    public static float? Stand(Vector3 place) =>
        CommonUtilBase.GetGroundHeight(place, SteepestStep) is { } ground && MathF.Abs(ground - place.Y) <= SteepestStep
        && !Physics.Touches(place with { Y = ground - CommonUtilBase.GroundGap + KneeHeight + BodyRadius }, BodyRadius, WallMask) ? ground : null;

    /// <summary>Tests more grid points around a position, so that later searches find their routes at once.</summary>
    public void Explore(Vector3 from)
    {
        if (_unexplored.Count == 0)
        {
            // Does nothing if the player has not moved, because there are then no new grid points nearby.
            if (from == _lookedFrom)
                return;
            _lookedFrom = from;
            if (Near(from) is not { Region: 0 } start)
                return;
            _regions.Add(0);
            Meet(start);
        }
        for (var end = Looks + LooksAFrame; Looks < end && _places.Count < MostPlaces && _unexplored.TryDequeue(out var place);)
        {
            foreach (var next in Around(place))
                Meet(next);
        }
        if (_unexplored.Count > 0)
            return;
        foreach (var (begin, landing) in Jumps())
            Meet(begin.Region == _regions.Count - 1 ? landing : null);

        void Meet(WalkPlace? place)
        {
            if (place is not { Region: 0 })
                return;
            place.Region = _regions.Count - 1;
            _regions[^1]++;
            _unexplored.Enqueue(place);
        }
    }

    /// <summary>Grid points at which links and jumps begin, each with the grid point at which the link or jump ends.</summary>
    public List<(WalkPlace From, WalkPlace To)> Jumps()
    {
        var jumps = new List<(WalkPlace, WalkPlace)>();
        foreach (var (from, to) in NavMeshLink.Live.SelectMany(link => link.Ways))
        {
            if (Near(from) is { } begin && Near(to) is { } landing)
                jumps.Add((begin, landing));
        }
        return jumps;
    }

    /// <summary>Neighbouring grid points that can be reached on foot, in the order of <see cref="Directions"/>.</summary>
    public WalkPlace?[] Around(WalkPlace place) =>
        place.Next ??= [.. Directions.Select(way =>
            At(place.X + way.X, place.Z + way.Z, place.Position.Y) is { } next && CanClimb(place.Position, next.Position) ? next : null)];

    /// <summary>Nearest grid point to a position at which a character can stand; null if there is none close to it.</summary>
    public WalkPlace? Near(Vector3 position)
    {
        WalkPlace? nearest = null;
        for (var ring = 0; ring <= 3 && nearest is null; ring++)
        {
            foreach (var (x, z) in Ring(position, ring))
            {
                if (At(x, z, position.Y) is { } place && !(place.DistanceTo(position) >= nearest?.DistanceTo(position)))
                    nearest = place;
            }
        }
        return nearest;
    }

    /// <summary>
    /// Where a character can get down from a rock onto which a jump has brought it: the nearest grid point below, without obstacles in
    /// between.
    /// </summary>
    /// <param name="region">Region to which the grid point must belong. 0 allows all regions, but gaps only if there is nothing
    /// else.</param>
    public WalkPlace? Below(Vector3 position, int region = 0) =>
        Below(position, place => region == 0 ? place.Region > 0 && !IsGap(place) : place.Region == region)
        ?? (region == 0 ? Below(position, _ => true) : null);

    WalkPlace? Below(Vector3 position, Predicate<WalkPlace> isMeant)
    {
        WalkPlace? nearest = null;
        for (var ring = 1; ring <= WidestRock && nearest is null; ring++)
        {
            foreach (var (x, z) in Ring(position, ring))
            {
                var edge = new Vector3(x * Step, position.Y, z * Step);
                if (CommonUtilBase.GetGroundHeight(edge, HighestRoof) is { } ground && ground < position.Y - HighestStep
                    && IsOpen(position, edge, KneeHeight + BodyRadius) && At(x, z, ground) is { } place && isMeant(place)
                    && !(place.DistanceTo(position) >= nearest?.DistanceTo(position)))
                    nearest = place;
            }
        }
        return nearest;
    }

    /// <summary>
    /// Grid point at which a character lands that must jump over a low obstacle to continue, such as a rope at the island's edge or a
    /// basket. Null if no jump is needed.
    /// </summary>
    public WalkPlace? Over(Vector3 from, Vector3 to)
    {
        if (!IsKnown || Near(to) is not { Region: > 0 and var region })
            return null;
        // Whether the character is in a large region without a connection to the destination. It then has to jump, even if the way between
        // two obstacles looks open.
        var isApart = Near(from) is { Region: > 0 } near && near.Region != region && _regions[near.Region] >= MostInGap;
        WalkPlace? landing = null;
        for (var ring = 0; ring <= WidestGap && landing is null; ring++)
        {
            foreach (var (x, z) in Ring(from, ring))
            {
                if (At(x, z, from.Y) is not { } place || place.Region != region)
                    continue;
                if (!isApart && IsOpen(from, place.Position, KneeHeight))
                    return null;
                if (IsLow(from, place.Position) && !(place.DistanceTo(from) >= landing?.DistanceTo(from)))
                    landing = place;
            }
        }
        return landing;
    }

    /// <summary>Whether characters can jump over the obstacle between two positions.</summary>
    public static bool IsLow(Vector3 from, Vector3 to) => !IsOpen(from, to, KneeHeight) && IsOpen(from, to, HighestLeap);

    /// <summary>
    /// Nearest open grid point for a character that is stuck in a gap. Every call begins with another direction, because not all of them
    /// lead out. On top of a rock, the result is a grid point below. Null if the character is not stuck.
    /// </summary>
    public WalkPlace? WayOut(WalkPlace start)
    {
        // A free grid point can also lie beyond the island's edge or in the other half of a tent, where the character would be stuck again.
        // If a large region is known, the grid point must therefore belong to a known region.
        var isNew = !_regions.Exists(size => size >= MostInGap);
        for (var tries = 0; tries < Directions.Length && IsGap(start); tries++)
        {
            var (x, z) = Directions[_wayOut++ % Directions.Length];
            for (var i = 1; i <= WidestGap; i++)
            {
                if (At(start.X + x * i, start.Z + z * i, start.Position.Y) is { } place && place.Region != start.Region && !IsGap(place) && (isNew || place.Region > 0))
                    return place;
            }
        }
        return IsGap(start) ? Below(start.Position) : null;
    }

    /// <summary>
    /// Finds the grid point at which a character can climb down from a roof or a stand from which no route leads to the destination. Null
    /// if the ground below is not connected to the destination either.
    /// </summary>
    public WalkPlace? WayDown(WalkPlace start, Vector3 to) =>
        IsKnown && start.Region > 0 && Near(to) is { Region: > 0 and var region } && region != start.Region ? Below(start.Position, region) : null;

    /// <summary>Grid point of a region that is nearest to a position, whatever its height.</summary>
    public WalkPlace? Nearest(Vector3 position, int region)
    {
        WalkPlace? nearest = null;
        for (var ring = 0; ring < MostRings && !(nearest?.DistanceTo(position) < (ring - 1) * Step); ring++)
        {
            foreach (var (x, z) in Ring(position, ring))
            {
                for (var place = _places.GetValueOrDefault((x, z)); place is not null; place = place.Other)
                {
                    if (place.Region == region && !(Farness(place) >= (nearest is null ? null : Farness(nearest))))
                        nearest = place;
                }
            }
        }
        return nearest;

        // If two floors lie above each other, the one at the more similar height counts as nearer.
        float? Farness(WalkPlace place) => place.DistanceTo(position) + MathF.Abs(place.Position.Y - position.Y) * 0.001f;
    }

    /// <summary>Grid point with these coordinates and about this height; null if a character cannot stand there.</summary>
    public WalkPlace? At(int x, int z, float height)
    {
        _places.TryGetValue((x, z), out var lowest);
        for (var place = lowest; place is not null; place = place.Other)
        {
            if (MathF.Abs(place.Position.Y - height) <= (place.IsFree ? SteepestStep : SteepestStep / 2))
                return place.IsFree ? place : null;
        }
        Looks++;
        var position = new Vector3(x * Step, height, z * Step);
        var ground = Stand(position);
        var found = _places[(x, z)] = new(x, z, position with { Y = ground ?? height }, ground is not null, lowest);
        return found.IsFree ? found : null;
    }

    bool IsGap(WalkPlace place) => IsKnown && place.Region > 0 && _regions[place.Region] < MostInGap;

    static bool CanClimb(Vector3 from, Vector3 to)
    {
        var rise = to.Y - from.Y;
        return rise <= HighestStep || CommonUtilBase.GetGroundHeight((from + to) / 2, SteepestStep) is { } middle
            && middle - from.Y <= rise * MostInHalf && to.Y - middle <= rise * MostInHalf;
    }

    static bool IsOpen(Vector3 from, Vector3 to, float height) =>
        Physics.Ray(from + new Vector3(0, height, 0), (to - from).Normalised(), Vector3.Distance(from, to), WallMask) is null;

    static IEnumerable<(int X, int Z)> Ring(Vector3 middle, int ring)
    {
        var x = (int)MathF.Round(middle.X / Step);
        var z = (int)MathF.Round(middle.Z / Step);
        for (var i = -ring; i <= ring; i++)
        {
            for (var j = -ring; j <= ring; j += Math.Abs(i) == ring ? 1 : 2 * ring)
                yield return (x + i, z + j);
        }
    }
}
