namespace ContentTool.Models;

public enum ShapeKind { Limb, Ball, Box, Ring, Cone, Path }

/// <summary>How a shape changes the shapes before it: adds to them, cuts a hole, keeps only the common part, or paints them.</summary>
public enum ShapeUse { Add, Cut, Clip, Paint }

/// <summary>
/// A soft shape, of which models are made. It computes the distance of any point to its surface, which is negative inside.
/// </summary>
public sealed class Shape
{
    public required ShapeKind Kind { get; init; }
    public ShapeUse Use { get; set; }

    /// <summary>Middle of the shape. For a limb (a capsule with two different radii), its starting point.</summary>
    public Vector3 Place { get; init; }
    public Vector3 End { get; init; }

    /// <summary>Half the size of a ball or box; for a ring (torus), its scale along each axis.</summary>
    public Vector3 Size { get; init; } = Vector3.One;

    /// <summary>
    /// For a limb, the radii at its start and its end. For a ring (torus), the radius of the ring and of its tube. For a box, the radius of
    /// its rounded edges.
    /// </summary>
    public float Radius { get; init; }
    public float EndRadius { get; init; }

    /// <summary>For cones: half the height, the radius of the rounded edge, and the ratio of depth to width.</summary>
    public float Height { get; init; }
    public float Edge { get; init; }
    public float Depth { get; set; } = 1;

    public Vector3[] Points { get; init; } = [];
    public float[] Radii { get; init; } = [];

    /// <summary>Distance in metres over which the shape merges into its neighbours.</summary>
    public float Blend { get; set; } = 0.02f;

    public Quaternion Turn { get; set; } = Quaternion.Identity;

    /// <summary>
    /// Direction along which limbs and paths are flattened, and the remaining share of their thickness in that direction.
    /// </summary>
    public Vector3 FlatAlong { get; set; }
    public float Flatness { get; set; } = 1;

    public Paint Color { get; set; } = Paint.White;
    public Paint EndColor { get; set; } = Paint.White;
    public int Bone { get; init; }
    public int EndBone { get; init; }
    public float Shine { get; set; }
    public float Glow { get; set; }

    /// <summary>Straight segments of the shape: one for a limb, and one between each two points of a path.</summary>
    Stretch[] _ways = [];
    Vector3 _middle;
    float _reach, _trust, _steepness;
    bool _isTurned;
    int _firstWay, _endOfWays;

    public (Vector3 Middle, float Reach) Bounds => (_middle, _reach);

    /// <summary>Lowest and highest corner of a box around the shape.</summary>
    public (Vector3 Low, Vector3 High) Box
    {
        get
        {
            (Vector3 Middle, Vector3 Half)[] ends = Kind switch
            {
                ShapeKind.Limb => [(Place, new(Radius)), (End, new(EndRadius))],
                ShapeKind.Path => [.. Points.Zip(Radii, (place, radius) => (place, new Vector3(radius)))],
                ShapeKind.Ball when !_isTurned => [(Place, Size)],
                _ => [(_middle, new(_reach))],
            };
            return (ends.Select(end => end.Middle - end.Half).Aggregate(Vector3.Min), ends.Select(end => end.Middle + end.Half).Aggregate(Vector3.Max));
        }
    }

    /// <summary>Smallest diameter at the thickest point of the shape.</summary>
    public float Thickness => 2 * Flatness * Kind switch
    {
        ShapeKind.Limb => MathF.Max(Radius, EndRadius),
        ShapeKind.Path => Radii.Max(),
        ShapeKind.Ring => EndRadius * MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)),
        ShapeKind.Cone => MathF.Min(Height, MathF.Max(Radius, EndRadius)),
        _ => MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)),
    };

    public Shape Copy() => (Shape)MemberwiseClone();

    /// <summary>Precomputes all values that the distance needs. Must be called after the properties are set.</summary>
    public Shape Ready()
    {
        _isTurned = !Turn.IsIdentity;
        Turn = Quaternion.Inverse(Turn);
        _ways = Kind == ShapeKind.Limb
            ? [Way(Place, End, Radius, EndRadius)]
            : [.. Enumerable.Range(0, Math.Max(Points.Length - 1, 0)).Select(i => Way(Points[i], Points[i + 1], Radii[i], Radii[i + 1]))];
        _middle = Place;
        _reach = 0;
        _trust = 1;
        var low = MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z));
        var high = MathF.Max(Size.X, MathF.Max(Size.Y, Size.Z));
        switch (Kind)
        {
            case ShapeKind.Limb:
                _middle = (Place + End) / 2;
                _reach = Vector3.Distance(Place, End) / 2 + MathF.Max(Radius, EndRadius);
                break;
            case ShapeKind.Path:
                Surround(0, Points.Length - 1);
                break;
            case ShapeKind.Ball:
                _reach = high;
                _trust = low / high;
                break;
            case ShapeKind.Ring:
                _reach = (Radius + EndRadius) * high;
                _trust = low / high;
                break;
            case ShapeKind.Cone:
                _reach = new Vector2(MathF.Max(Radius, EndRadius), Height).Length();
                _trust = 1 / MathF.Sqrt(1 + (Radius - EndRadius) * (Radius - EndRadius) / (4 * Height * Height));
                break;
            default:
                _reach = Size.Length();
                break;
        }
        if (Flatness < 1)
            _trust = MathF.Sqrt(Flatness);
        _steepness = Steepness();
        return this;
    }

    /// <summary>Lower bound of the distance. It is fast to compute and allows most shapes to be skipped.</summary>
    public float AtLeast(Vector3 p) => (Vector3.Distance(p, _middle) - _reach) * _trust;

    /// <summary>
    /// Smallest and largest possible distance within a ball around a point. <see cref="AtLeast"/> stays within these bounds as well.
    /// </summary>
    public (float Least, float Most) Within(Vector3 middle, float radius)
    {
        if (Kind != ShapeKind.Ball)
        {
            var distance = Distance(middle, out _);
            var change = radius * _steepness;
            return (distance - change, MathF.Max(distance + change, AtLeast(middle) + radius));
        }
        var least = Vector3.Distance(middle, _middle) - _reach - radius;
        return (least > 0 ? least * _trust : least, MathF.Max(MostInBall(middle, radius), AtLeast(middle) + radius));
    }

    /// <summary>
    /// Returns a simpler shape that has the same distances within a ball around a point. Segments of a path that are never the nearest ones
    /// there are removed.
    /// </summary>
    public Shape Near(Vector3 middle, float radius)
    {
        if (Kind != ShapeKind.Path || _endOfWays - _firstWay < 2)
            return this;
        var p = Press(middle - Place);
        Span<float> distances = stackalloc float[_endOfWays];
        var most = float.MaxValue;
        for (var i = _firstWay; i < _endOfWays; i++)
        {
            distances[i] = _ways[i].Distance(p, out _);
            most = MathF.Min(most, distances[i]);
        }
        most += 2 * radius * _steepness / MathF.Sqrt(Flatness) + 0.0001f;
        var first = _firstWay;
        var end = _endOfWays;
        while (distances[first] > most)
            first++;
        while (distances[end - 1] > most)
            end--;
        if (end - first == _endOfWays - _firstWay)
            return this;
        var near = Copy();
        near.Surround(first, end);
        return near;
    }

    /// <summary>Reduces a path to some of its segments, and computes a ball that contains them.</summary>
    void Surround(int firstWay, int endOfWays)
    {
        _firstWay = firstWay;
        _endOfWays = endOfWays;
        _middle = Vector3.Zero;
        _reach = 0;
        for (var i = firstWay; i <= endOfWays; i++)
            _middle += Points[i];
        _middle /= endOfWays - firstWay + 1;
        for (var i = firstWay; i <= endOfWays; i++)
            _reach = MathF.Max(_reach, Vector3.Distance(Points[i], _middle) + Radii[i]);
    }

    float MostInBall(Vector3 middle, float radius)
    {
        var low = MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z));
        var high = MathF.Max(Size.X, MathF.Max(Size.Y, Size.Z));
        var over = (Straight(middle) / Size).Length() + radius / low - 1;
        return over * (over > 0 ? high : low);
    }

    /// <summary>Largest amount by which the computed distance can change when a point moves by one metre.</summary>
    float Steepness()
    {
        switch (Kind)
        {
            case ShapeKind.Limb:
            case ShapeKind.Path:
                return (1 + _ways.Max(way => way.Steepness)) / MathF.Sqrt(Flatness);
            case ShapeKind.Cone:
                return new Vector2(1, _trust * (1 / MathF.Min(1, Depth) + MathF.Abs(Radius - EndRadius) / (2 * Height))).Length();
            default:
                return 1;
        }
    }

    /// <summary>Distance to the shape, and the position along the shape from 0 to 1.</summary>
    public float Distance(Vector3 p, out float along)
    {
        switch (Kind)
        {
            case ShapeKind.Limb:
                return _ways[0].Distance(Press(p - Place), out along) * (Flatness < 1 ? _trust : 1);
            case ShapeKind.Path:
                return OnPath(Press(p - Place), out along);
            case ShapeKind.Ball:
            {
                var q = Straight(p);
                along = Math.Clamp(0.5f + 0.5f * q.Y / Size.Y, 0, 1);
                var near = (q / Size).Length();
                var steep = (q / (Size * Size)).Length();
                return steep < 1e-6f ? -MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) : near * (near - 1) / steep;
            }
            case ShapeKind.Box:
            {
                var q = Straight(p);
                along = Math.Clamp(0.5f + 0.5f * q.Y / Size.Y, 0, 1);
                var over = Vector3.Abs(q) - Size + new Vector3(Radius);
                return Vector3.Max(over, Vector3.Zero).Length() + MathF.Min(MathF.Max(over.X, MathF.Max(over.Y, over.Z)), 0) - Radius;
            }
            case ShapeKind.Ring:
            {
                var q = Straight(p) / Size;
                along = 0;
                var outward = new Vector2(q.X, q.Z).Length() - Radius;
                return (new Vector2(outward, q.Y).Length() - EndRadius) * MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z));
            }
            default:
            {
                var q = Straight(p);
                along = Math.Clamp(0.5f + 0.5f * q.Y / Height, 0, 1);
                var side = (new Vector2(q.X, q.Z / Depth).Length() - float.Lerp(Radius, EndRadius, along) + Edge) * _trust;
                var top = MathF.Abs(q.Y) - Height + Edge;
                return MathF.Min(MathF.Max(side, top), 0) + new Vector2(MathF.Max(side, 0), MathF.Max(top, 0)).Length() - Edge;
            }
        }
    }

    /// <summary>Converts a point into the shape's own coordinates.</summary>
    Vector3 Straight(Vector3 p) => _isTurned ? Vector3.Transform(p - Place, Turn) : p - Place;

    float OnPath(Vector3 p, out float along)
    {
        var nearest = float.MaxValue;
        along = 0;
        for (var i = _firstWay; i < _endOfWays; i++)
        {
            var distance = _ways[i].Distance(p, out var t);
            if (distance < nearest)
            {
                nearest = distance;
                along = (i + t) / _ways.Length;
            }
        }
        return Flatness < 1 ? nearest * _trust : nearest;
    }

    Stretch Way(Vector3 from, Vector3 to, float radius, float endRadius) => new(Press(from - Place), Press(to - from), radius, endRadius - radius);

    /// <summary>
    /// Stretches space where the shape is flattened. Points and the shape's axis must be stretched in the same way, because thin locks of
    /// hair would sink into the head otherwise.
    /// </summary>
    Vector3 Press(Vector3 v) => Flatness < 1 ? v + FlatAlong * (Vector3.Dot(v, FlatAlong) * (1 / Flatness - 1)) : v;

    /// <summary>A straight segment whose radius grows evenly.</summary>
    readonly struct Stretch(Vector3 from, Vector3 way, float radius, float growth)
    {
        /// <summary>
        /// Direction of the segment, scaled so that its dot product with a point gives the point's position along the segment from 0 to 1.
        /// </summary>
        readonly Vector3 _share = way / MathF.Max(1e-9f, way.LengthSquared());

        public float Steepness => MathF.Abs(growth) / way.Length();

        public float Distance(Vector3 p, out float along)
        {
            p -= from;
            along = Math.Clamp(Vector3.Dot(p, _share), 0, 1);
            return (p - way * along).Length() - radius - growth * along;
        }
    }
}
