namespace ContentTool.Models;

/// <summary>The few shapes that decide the distance in a block of space, and bounds of that distance.</summary>
sealed record ClayBlock(Shape[] Shapes, float Least, float Most);

/// <summary>The space around a part in blocks. All shapes that a block leaves out would change nothing there, not even the last digit.</summary>
sealed class NearShapes
{
    public const int CellsOfBlock = 3;
    const int BlocksOfWide = 4;

    readonly ClayBlock _all;
    readonly NearShapes? _wide;
    readonly ClayBlock?[] _blocks;
    readonly Vector3 _low;
    readonly float _side;
    readonly int _width, _height, _depth;

    /// <summary>The box and its cells are those of the clay.</summary>
    public NearShapes(IEnumerable<Shape> shapes, Vector3 low, Vector3 high, float cell)
        : this(new ClayBlock([.. shapes.Where(s => s.Use != ShapeUse.Paint)], float.MinValue, float.MaxValue), low, high, cell * CellsOfBlock)
    {
        // Wide blocks narrow the choice for the small ones, and serve those who ask from outside.
        var side = _side * BlocksOfWide;
        var rim = new Vector3(MathF.Ceiling(Vector3.Distance(low, high) / 4 / side) * side);
        _wide = new(_all, low - rim, high + rim, side);
    }

    NearShapes(ClayBlock all, Vector3 low, Vector3 high, float side)
    {
        _all = all;
        _low = low;
        _side = side;
        var size = (high - low) / side;
        _width = (int)size.X + 1;
        _height = (int)size.Y + 1;
        _depth = (int)size.Z + 1;
        _blocks = new ClayBlock[_width * _height * _depth];
    }

    public (int Width, int Height, int Depth) Size => (_width, _height, _depth);

    /// <summary>The wide block around a place.</summary>
    public ClayBlock WideAt(Vector3 p) => _wide?.At(p) ?? _all;

    public ClayBlock At(Vector3 p)
    {
        var at = (p - _low) / _side;
        if (!(at.X >= 0 && at.Y >= 0 && at.Z >= 0 && at.X < _width && at.Y < _height && at.Z < _depth))
            return WideAt(p);
        var x = (int)at.X;
        var y = (int)at.Y;
        var z = (int)at.Z;
        // Two who ask at once find the same.
        return _blocks[(z * _height + y) * _width + x] ??= Find(_low + new Vector3(x + 0.5f, y + 0.5f, z + 0.5f) * _side);
    }

    /// <summary>Follows the bounds of the distance through all shapes, as <see cref="ClayPart.Distance"/> follows the distance.</summary>
    ClayBlock Find(Vector3 middle)
    {
        var near = new List<Shape>();
        var radius = _side * 0.87f;
        var low = ClayPart.Outside;
        var high = ClayPart.Outside;
        foreach (var shape in WideAt(middle).Shapes)
        {
            var blend = shape.Blend + 0.0005f;
            var (least, most) = shape.Within(middle, radius);
            switch (shape.Use)
            {
                case ShapeUse.Add when least > high + blend:
                case ShapeUse.Cut when least > blend - low:
                case ShapeUse.Clip when most < low - blend:
                    continue;
                case ShapeUse.Add when most < low - blend:
                    // So near that nothing before it counts.
                    near.Clear();
                    low = least;
                    high = most;
                    break;
                case ShapeUse.Add:
                    low = MathF.Min(low, least) - blend / 4;
                    high = MathF.Min(high, most);
                    break;
                case ShapeUse.Cut:
                    high = MathF.Max(high, -least) + blend / 4;
                    break;
                default:
                    high = MathF.Max(high, most) + blend / 4;
                    break;
            }
            near.Add(shape.Near(middle, radius));
        }
        return new([.. near], low, high);
    }
}
