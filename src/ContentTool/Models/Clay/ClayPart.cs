namespace ContentTool.Models;

/// <summary>A part of a model. It consists of soft shapes, called clay, that merge into one surface.</summary>
public sealed class ClayPart(string name)
{
    /// <summary>Distance to the surface that is returned if there is no shape.</summary>
    public const float Outside = 9;

    /// <summary>Distance from the surface beyond which its fine structure (relief) has no effect.</summary>
    const float ReliefReach = 0.6f;

    public string Name { get; } = name;
    public List<Shape> Shapes { get; init; } = [];

    /// <summary>Edge length in metres of the grid cells in which the surface is searched.</summary>
    public float Cell { get; set; } = 0.021f;

    /// <summary>Width in metres of the transition between neighbouring bones on the surface.</summary>
    public float Softness { get; set; } = 0.016f;

    /// <summary>Largest deviation of the simplified surface from the true one, in metres.</summary>
    public float Tolerance { get; set; } = 0.0022f;

    /// <summary>Vertices that are deeper than this inside other parts are removed, because nobody can see them.</summary>
    public float HiddenDepth { get; set; } = 0.012f;

    /// <summary>Distance in metres up to which nearby surfaces darken hollows.</summary>
    public float ShadeReach { get; set; } = 0.10f;

    /// <summary>Thickness of an additional skin around all shapes.</summary>
    public float Growth { get; set; }

    public bool HasOutline { get; set; } = true;

    public HatEffect Hat { get; set; }

    /// <summary>
    /// Scales the shapes around a point and moves them, so that a head can be modelled once and then fitted to different bodies.
    /// </summary>
    public float Scale { get; set; } = 1;
    public Vector3 Shift { get; set; }

    /// <summary>Fine structure of the surface. It changes the computed distance near the surface.</summary>
    public Func<Vector3, float, float>? Relief { get; set; }

    /// <summary>Largest distance by which the relief moves the surface.</summary>
    public float ReliefDepth { get; set; } = ReliefReach;

    /// <summary>Changes the colour depending on position and normal.</summary>
    public Func<Vector3, Vector3, Paint, Paint>? Finish { get; set; }

    NearShapes? _near;

    /// <summary>
    /// Divides the space around the part into blocks, each with the shapes that matter there. This is done only when needed, because most
    /// parts are read but never measured.
    /// </summary>
    NearShapes Near => _near ??= new(Shapes, ToClay(Box.Low), ToClay(Box.High), Cell / Scale);

    /// <summary>Number of blocks of grid cells that fill the box around the surface.</summary>
    public (int Width, int Height, int Depth) Blocks => Near.Size;

    /// <summary>Lowest and highest corner of a box around the surface.</summary>
    public (Vector3 Low, Vector3 High) Box { get; private set; }

    /// <summary>Measures the part. Must be called after all shapes have been added.</summary>
    public ClayPart Ready()
    {
        var low = new Vector3(float.MaxValue);
        var high = new Vector3(float.MinValue);
        var start = new Vector3(float.MaxValue);
        var bulge = 0f;
        foreach (var shape in Shapes.Where(s => s.Use == ShapeUse.Add))
        {
            var (middle, reach) = shape.Bounds;
            start = Vector3.Min(start, middle - new Vector3(reach));
            low = Vector3.Min(low, shape.Box.Low);
            high = Vector3.Max(high, shape.Box.High);
            // Shapes that merge become thicker at the joint, so the box around them must be larger.
            bulge = MathF.Max(bulge, shape.Blend / 4);
            Overstatement = MathF.Max(Overstatement, 1 / MathF.Sqrt(shape.Flatness));
        }
        var rim = new Vector3(Growth + bulge * Scale + Cell * 2);
        // Keeps the origin of the grid where it is, because moving it would slightly change thin shapes in all existing models.
        start = FromClay(start) - new Vector3(Growth);
        var cells = (FromClay(low) - rim - start) / Cell;
        Box = (start + new Vector3(MathF.Floor(cells.X), MathF.Floor(cells.Y), MathF.Floor(cells.Z)) * Cell, FromClay(high) + rim);
        _near = null;
        return this;
    }

    public Vector3 ToClay(Vector3 p) => (p - Shift) / Scale;
    public Vector3 FromClay(Vector3 p) => p * Scale + Shift;

    /// <summary>Near flat shapes, the computed distance to the surface can be too large by up to this factor.</summary>
    public float Overstatement { get; private set; } = 1;

    /// <summary>
    /// Lower bound of a point's distance to the surface, which is fast to compute. It is 0 in the box around the surface.
    /// </summary>
    public float AtLeast(Vector3 p) => Vector3.Max(Vector3.Max(Box.Low - p, p - Box.High), Vector3.Zero).Length();

    /// <summary>Distance of a point to the surface; negative inside.</summary>
    public float Distance(Vector3 p) => DistanceInClay(ToClay(p)) * Scale - Growth;

    /// <summary>
    /// Position of the block around a point: 1 if it is completely outside, -1 if it is completely inside, 0 if the surface may cross it.
    /// </summary>
    public int SideOf(Vector3 p)
    {
        var clay = ToClay(p);
        return Side(Near.WideAt(clay)) is var side and not 0 ? side : Side(Near.At(clay));

        int Side(ClayBlock block)
        {
            var relief = Relief is null ? 0 : ReliefDepth;
            return (block.Least - relief) * Scale > Growth ? 1 : (block.Most + relief) * Scale < Growth ? -1 : 0;
        }
    }

    /// <summary>Direction in which the distance grows fastest, computed from four points that are a step away.</summary>
    public Vector3 Normal(Vector3 p, float step)
    {
        step /= MathF.Sqrt(3);
        var a = Distance(p + new Vector3(step, step, step));
        var b = Distance(p + new Vector3(step, -step, -step));
        var c = Distance(p + new Vector3(-step, step, -step));
        var d = Distance(p + new Vector3(-step, -step, step));
        var slope = new Vector3(a + b - c - d, a - b + c - d, a - b - c + d);
        var length = slope.Length();
        return length < 1e-9f ? Vector3.UnitY : slope / length;
    }

    /// <summary>Point where a ray from the front hits the part, and the normal at that point.</summary>
    public (Vector3 Place, Vector3 Normal) Throw(float x, float y)
    {
        var p = new Vector3(x, y, 2);
        for (var i = 0; i < 90 && DistanceInClay(p) is var distance && distance >= 0.0003f && p.Z > -1; i++)
            p.Z -= distance * 0.8f;
        var place = FromClay(p);
        return (place, Normal(place, 0.004f * Scale));
    }

    /// <summary>
    /// Creates a border that always fits the part: a slightly thicker copy of its surface, cut out by a box and in one colour.
    /// </summary>
    public ClayPart Trim(string name, float growth, Paint color, Vector3 middle, Vector3 size)
    {
        var shapes = Shapes.Where(s => s.Use != ShapeUse.Paint).Select(s =>
        {
            var copy = s.Copy();
            copy.Color = color;
            copy.EndColor = color;
            copy.Shine = 0;
            return copy;
        });
        var box = new Shape { Kind = ShapeKind.Box, Use = ShapeUse.Clip, Place = middle, Size = size, Radius = 0.004f, Blend = 0.005f }.Ready();
        return new ClayPart(name)
        {
            Shapes = [.. shapes, box], Cell = Cell, Softness = Softness, Tolerance = Tolerance, HiddenDepth = HiddenDepth,
            ShadeReach = ShadeReach, Growth = Growth + growth, Scale = Scale, Shift = Shift, Relief = Relief, Hat = Hat,
        }.Ready();
    }

    float DistanceInClay(Vector3 p)
    {
        var distance = Outside;
        foreach (var shape in Near.At(p).Shapes)
        {
            var blend = shape.Blend;
            if (shape.Use != ShapeUse.Clip && shape.AtLeast(p) > (shape.Use == ShapeUse.Add ? distance + blend : blend - distance))
                continue;
            var other = shape.Distance(p, out _);
            if (shape.Use == ShapeUse.Cut)
                other = -other;
            var near = MathF.Max(blend - MathF.Abs(distance - other), 0) / blend;
            var soft = near * near * blend * 0.25f;
            distance = shape.Use == ShapeUse.Add ? MathF.Min(distance, other) - soft : MathF.Max(distance, other) + soft;
        }
        return Relief is not null && MathF.Abs(distance) < ReliefReach ? Relief(p, distance) : distance;
    }
}
