namespace Engine;

/// <summary>Kinds of ground, for the sound of footsteps.</summary>
public enum MapFloor : byte { Grass, Earth, Stone, Planks }

/// <summary>Heights of the walkable ground on a regular grid. The ground is one surface without holes.</summary>
public sealed class MapHeights
{
    readonly float[] _values;

    /// <summary>Creates the ground from its heights, row by row. Columns run along x, rows along z.</summary>
    public MapHeights(Vector2 corner, float step, int columns, float[] values)
    {
        if (step <= 0 || columns < 2 || values.Length < columns * 2 || values.Length % columns != 0)
            throw new ArgumentException("The ground needs two rows and two columns at least.");
        Corner = corner;
        Step = step;
        Columns = columns;
        Rows = values.Length / columns;
        _values = values;
    }

    /// <summary>Position (x and z) of the grid's first point.</summary>
    public Vector2 Corner { get; }

    /// <summary>Distance in metres between two neighbouring points of the grid.</summary>
    public float Step { get; }

    public int Columns { get; }
    public int Rows { get; }
    public ReadOnlySpan<float> Values => _values;

    /// <summary>Kind of ground at each height; empty if all of it is grass.</summary>
    public byte[] Floors { get; init; } = [];

    /// <summary>Returns the kind of ground that is nearest to a position.</summary>
    public MapFloor FloorAt(float x, float z)
    {
        var column = (int)MathF.Round((x - Corner.X) / Step);
        var row = (int)MathF.Round((z - Corner.Y) / Step);
        var place = row * Columns + column;
        return column >= 0 && column < Columns && place >= 0 && place < Floors.Length ? (MapFloor)Floors[place] : MapFloor.Grass;
    }

    /// <summary>
    /// Returns the height of the ground at a position; null outside the map. The height lies exactly on the triangles that are drawn and
    /// walked on.
    /// </summary>
    public float? At(float x, float z)
    {
        var u = (x - Corner.X) / Step;
        var v = (z - Corner.Y) / Step;
        if (!(u >= 0 && v >= 0 && u <= Columns - 1 && v <= Rows - 1))
            return null;
        var column = Math.Min((int)u, Columns - 2);
        var row = Math.Min((int)v, Rows - 2);
        u = u - column;
        v = v - row;
        var first = row * Columns + column;
        var a = _values[first];
        var b = _values[first + 1];
        var c = _values[first + Columns];
        var d = _values[first + Columns + 1];
        if (FallsFromLeft(column, row))
            return u + v <= 1 ? a + (b - a) * u + (c - a) * v : d + (c - d) * (1 - u) + (b - d) * (1 - v);
        return u > v ? a + (b - a) * u + (d - b) * v : a + (d - c) * u + (c - a) * v;
    }

    /// <summary>Returns both triangles of a cell in the grid.</summary>
    internal (Triangle First, Triangle Second) Cell(int column, int row)
    {
        var a = Point(column, row);
        var b = Point(column + 1, row);
        var c = Point(column, row + 1);
        var d = Point(column + 1, row + 1);
        return FallsFromLeft(column, row) ? (new(a, c, b), new(b, c, d)) : (new(a, c, d), new(a, d, b));
    }

    Vector3 Point(int column, int row) => new(Corner.X + column * Step, _values[row * Columns + column], Corner.Y + row * Step);

    /// <summary>
    /// Whether a cell's diagonal runs from its upper left to its lower right corner. The direction alternates between neighbouring cells,
    /// so that slopes show no stripes.
    /// </summary>
    public static bool FallsFromLeft(int column, int row) => (column + row & 1) == 0;
}
