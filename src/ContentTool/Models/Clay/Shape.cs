namespace ContentTool.Models;

public enum ShapeKind { Limb, Ball, Box, Ring, Cone, Path }

/// <summary>What a shape does to those before it.</summary>
public enum ShapeUse { Add, Cut, Clip, Paint }

/// <summary>One soft piece of clay: it knows how far a point is from its surface, below zero inside.</summary>
public sealed class Shape
{
    public required ShapeKind Kind { get; init; }
    public ShapeUse Use { get; set; }

    /// <summary>The middle, or the beginning of a limb.</summary>
    public Vector3 Place { get; init; }
    public Vector3 End { get; init; }

    /// <summary>Half the size of balls and boxes; the stretch of rings.</summary>
    public Vector3 Size { get; init; } = Vector3.One;

    /// <summary>Radii at beginning and end; of a ring: its own and that of its cord; of a box: that of its edges.</summary>
    public float Radius { get; init; }
    public float EndRadius { get; init; }

    /// <summary>Cones: half the height, the rounding of the edge and the depth against the width.</summary>
    public float Height { get; init; }
    public float Edge { get; init; }
    public float Depth { get; set; } = 1;

    public Vector3[] Points { get; init; } = [];
    public float[] Radii { get; init; } = [];

    /// <summary>How far it runs into its neighbours.</summary>
    public float Blend { get; set; } = 0.02f;

    public Quaternion Turn { get; set; } = Quaternion.Identity;

    /// <summary>Limbs and paths are pressed flat along this direction, down to this share.</summary>
    public Vector3 FlatAlong { get; set; }
    public float Flatness { get; set; } = 1;

    public Paint Color { get; set; } = Paint.White;
    public Paint EndColor { get; set; } = Paint.White;
    public int Bone { get; init; }
    public int EndBone { get; init; }
    public float Shine { get; set; }
    public float Glow { get; set; }

    Vector3[] _points = [];
    Vector3 _middle;
    float _reach, _trust;

    public (Vector3 Middle, float Reach) Bounds => (_middle, _reach);

    /// <summary>The thinnest way through its thickest place.</summary>
    public float Thickness => 2 * Flatness * Kind switch
    {
        ShapeKind.Limb => MathF.Max(Radius, EndRadius),
        ShapeKind.Path => Radii.Max(),
        ShapeKind.Ring => EndRadius * MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)),
        ShapeKind.Cone => MathF.Min(Height, MathF.Max(Radius, EndRadius)),
        _ => MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)),
    };

    public Shape Copy() => (Shape)MemberwiseClone();

    /// <summary>Works out what every question needs; call it when all values are set.</summary>
    public Shape Ready()
    {
        Turn = Quaternion.Inverse(Turn);
        _points = Array.ConvertAll(Kind == ShapeKind.Limb ? [Place, End] : Points, p => Press(p - Place));
        (_middle, _reach, _trust) = (Place, 0, 1);
        var (low, high) = (MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)), MathF.Max(Size.X, MathF.Max(Size.Y, Size.Z)));
        switch (Kind)
        {
            case ShapeKind.Limb:
                (_middle, _reach) = ((Place + End) / 2, Vector3.Distance(Place, End) / 2 + MathF.Max(Radius, EndRadius));
                break;
            case ShapeKind.Path:
                _middle = Points.Aggregate(Vector3.Zero, (sum, p) => sum + p) / Points.Length;
                _reach = Points.Zip(Radii).Max(p => Vector3.Distance(p.First, _middle) + p.Second);
                break;
            case ShapeKind.Ball:
                (_reach, _trust) = (high, low / high);
                break;
            case ShapeKind.Ring:
                (_reach, _trust) = ((Radius + EndRadius) * high, low / high);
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
        return this;
    }

    /// <summary>The distance is at least this; cheap, to leave most shapes out.</summary>
    public float AtLeast(Vector3 p) => (Vector3.Distance(p, _middle) - _reach) * _trust;

    /// <summary>The distance, and how far along the shape the point is, 0 to 1.</summary>
    public float Distance(Vector3 p, out float along)
    {
        switch (Kind)
        {
            case ShapeKind.Limb:
                return OnWay(Press(p - Place), _points[0], _points[1], Radius, EndRadius, out along) * (Flatness < 1 ? _trust : 1);
            case ShapeKind.Path:
                return OnPath(Press(p - Place), out along);
            case ShapeKind.Ball:
            {
                var q = Vector3.Transform(p - Place, Turn);
                along = Math.Clamp(0.5f + 0.5f * q.Y / Size.Y, 0, 1);
                var (near, steep) = ((q / Size).Length(), (q / (Size * Size)).Length());
                return steep < 1e-6f ? -MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z)) : near * (near - 1) / steep;
            }
            case ShapeKind.Box:
            {
                var q = Vector3.Transform(p - Place, Turn);
                along = Math.Clamp(0.5f + 0.5f * q.Y / Size.Y, 0, 1);
                var over = Vector3.Abs(q) - Size + new Vector3(Radius);
                return Vector3.Max(over, Vector3.Zero).Length() + MathF.Min(MathF.Max(over.X, MathF.Max(over.Y, over.Z)), 0) - Radius;
            }
            case ShapeKind.Ring:
            {
                var q = Vector3.Transform(p - Place, Turn) / Size;
                along = 0;
                var outward = new Vector2(q.X, q.Z).Length() - Radius;
                return (new Vector2(outward, q.Y).Length() - EndRadius) * MathF.Min(Size.X, MathF.Min(Size.Y, Size.Z));
            }
            default:
            {
                var q = Vector3.Transform(p - Place, Turn);
                along = Math.Clamp(0.5f + 0.5f * q.Y / Height, 0, 1);
                var side = (new Vector2(q.X, q.Z / Depth).Length() - float.Lerp(Radius, EndRadius, along) + Edge) * _trust;
                var top = MathF.Abs(q.Y) - Height + Edge;
                return MathF.Min(MathF.Max(side, top), 0) + new Vector2(MathF.Max(side, 0), MathF.Max(top, 0)).Length() - Edge;
            }
        }
    }

    float OnPath(Vector3 p, out float along)
    {
        var nearest = float.MaxValue;
        along = 0;
        for (var i = 0; i < _points.Length - 1; i++)
        {
            var distance = OnWay(p, _points[i], _points[i + 1], Radii[i], Radii[i + 1], out var t);
            if (distance < nearest)
                (nearest, along) = (distance, (i + t) / (_points.Length - 1));
        }
        return Flatness < 1 ? nearest * _trust : nearest;
    }

    static float OnWay(Vector3 p, Vector3 from, Vector3 to, float radius, float endRadius, out float along)
    {
        var way = to - from;
        along = Math.Clamp(Vector3.Dot(p - from, way) / MathF.Max(1e-9f, way.LengthSquared()), 0, 1);
        return (p - from - way * along).Length() - float.Lerp(radius, endRadius, along);
    }

    /// <summary>Stretches space where the shape is pressed flat; point and axis alike, or thin locks would sink into the head.</summary>
    Vector3 Press(Vector3 v) => Flatness < 1 ? v + FlatAlong * (Vector3.Dot(v, FlatAlong) * (1 / Flatness - 1)) : v;
}
