namespace ContentTool.Models;

/// <summary>
/// The few shapes that decide the distance to the surface in one block of space, and the smallest and largest distance in that block.
/// </summary>
sealed record ClayBlock(Shape[] Shapes, float Least, float Most);

/// <summary>
/// Divides the space around a part into blocks, and finds for each block the shapes that affect the distance there. Leaving out the others
/// does not change the result, not even in its last digit.
/// </summary>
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

    /// <summary>Creates the blocks for a box. The box and the cell size are given in the part's own coordinates.</summary>
    public NearShapes(IEnumerable<Shape> shapes, Vector3 low, Vector3 high, float cell)
        : this(new ClayBlock([.. shapes.Where(s => s.Use != ShapeUse.Paint)], float.MinValue, float.MaxValue), low, high, cell * CellsOfBlock)
    {
        // Large blocks come first: they reduce the number of shapes to check for the small blocks, and are used for points outside the box.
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

    /// <summary>The large block around a point.</summary>
    public ClayBlock WideAt(Vector3 p) => _wide?.At(p) ?? _all;

    public ClayBlock At(Vector3 p)
    {
        var at = (p - _low) / _side;
        if (!(at.X >= 0 && at.Y >= 0 && at.Z >= 0 && at.X < _width && at.Y < _height && at.Z < _depth))
            return WideAt(p);
        var x = (int)at.X;
        var y = (int)at.Y;
        var z = (int)at.Z;
        // Several threads may compute the same block at once, which does no harm because the result is the same.
        return _blocks[(z * _height + y) * _width + x] ??= Find(_low + new Vector3(x + 0.5f, y + 0.5f, z + 0.5f) * _side);
    }

    /// <summary>
    /// Computes the bounds of the distance shape by shape, in the same way as <see cref="ClayPart.Distance"/> computes the distance itself.
    /// </summary>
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
                    // This shape is so close to the block that the shapes before it have no effect there.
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
