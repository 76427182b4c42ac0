namespace Engine;

/// <summary>What the ground is made of, for the feet.</summary>
public enum MapFloor : byte { Grass, Earth, Stone, Planks }

/// <summary>Heights of the walkable ground at equal steps: one surface without holes.</summary>
public sealed class MapHeights
{
    readonly float[] _values;

    /// <summary>Columns go along x, rows along z; the values lie row by row.</summary>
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

    /// <summary>The place of the first value; x and z.</summary>
    public Vector2 Corner { get; }

    /// <summary>Metres between two values.</summary>
    public float Step { get; }

    public int Columns { get; }
    public int Rows { get; }
    public ReadOnlySpan<float> Values => _values;

    /// <summary>What lies at each value; grass where nothing is said.</summary>
    public byte[] Floors { get; init; } = [];

    /// <summary>What lies nearest to a place.</summary>
    public MapFloor FloorAt(float x, float z)
    {
        var column = (int)MathF.Round((x - Corner.X) / Step);
        var row = (int)MathF.Round((z - Corner.Y) / Step);
        var place = row * Columns + column;
        return column >= 0 && column < Columns && place >= 0 && place < Floors.Length ? (MapFloor)Floors[place] : MapFloor.Grass;
    }

    /// <summary>The height of a place, or none beyond the ground. It lies on the same triangles that are seen and walked on.</summary>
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

    /// <summary>The two faces of a cell.</summary>
    internal (Triangle First, Triangle Second) Cell(int column, int row)
    {
        var a = Point(column, row);
        var b = Point(column + 1, row);
        var c = Point(column, row + 1);
        var d = Point(column + 1, row + 1);
        return FallsFromLeft(column, row) ? (new(a, c, b), new(b, c, d)) : (new(a, c, d), new(a, d, b));
    }

    Vector3 Point(int column, int row) => new(Corner.X + column * Step, _values[row * Columns + column], Corner.Y + row * Step);

    /// <summary>Whether a cell is cut from its corner at the upper left to that at the lower right; neighbours differ, so that slopes get no grain.</summary>
    public static bool FallsFromLeft(int column, int row) => (column + row & 1) == 0;
}
