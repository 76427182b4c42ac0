namespace Engine;

/// <summary>Collider for the ground of a map. It blocks rays and bodies only from above.</summary>
public sealed class GroundCollider : Collider
{
    /// <summary>Margin in metres for rounding errors on large maps.</summary>
    const float Margin = 0.01f;

    /// <summary>Heights of the ground, in world coordinates.</summary>
    [Bound]
    public MapHeights Heights = null!;

    /// <summary>Returns the heights of the map at a position; null where there is no map.</summary>
    internal static MapHeights? Under(Vector3 place)
    {
        foreach (var collider in Live)
        {
            if (collider is GroundCollider { Heights: { } heights } && heights.At(place.X, place.Z) is not null)
                return heights;
        }
        return null;
    }

    protected internal override bool Ray(Vector3 origin, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        distance = 0;
        normal = default;
        var corner = new Vector3(Heights.Corner.X, 0, Heights.Corner.Y);
        var beam = new Beam((origin - corner) / Heights.Step, direction / Heights.Step);
        var area = new Bounds(new(0, -float.MaxValue, 0), new(Heights.Columns - 1, float.MaxValue, Heights.Rows - 1));
        var end = MathF.Min(area.Cross(beam, out var enter), length);
        var start = MathF.Max(0, MathF.Max(enter.X, enter.Z));
        if (!(start <= end))
            return false;

        // Follows the ray from cell to cell, each time across the nearest border.
        var at = beam.Origin + beam.Direction * start;
        var column = Math.Clamp((int)at.X, 0, Heights.Columns - 2);
        var row = Math.Clamp((int)at.Z, 0, Heights.Rows - 2);
        var right = direction.X >= 0 ? 1 : -1;
        var up = direction.Z >= 0 ? 1 : -1;
        // A vertical ray never leaves its cell, even if it hits the border exactly.
        var across = direction.X == 0 ? float.MaxValue : (column + (right + 1) / 2 - beam.Origin.X) * beam.Inverse.X;
        var along = direction.Z == 0 ? float.MaxValue : (row + (up + 1) / 2 - beam.Origin.Z) * beam.Inverse.Z;
        var world = new Beam(origin, direction);
        while (true)
        {
            // First compares the heights of the cell and the ray, because most cells lie far below a ray that runs along the ground.
            var leave = MathF.Min(across, along);
            var lowest = origin.Y + direction.Y * (direction.Y < 0 ? MathF.Min(leave, length) : start);
            if (lowest <= Highest(column, row) + Margin && Meets(world, column, row, length, out distance, out normal))
                return true;
            if (!(leave <= end))
                return false;
            start = leave;
            if (across < along)
            {
                column += right;
                across += MathF.Abs(beam.Inverse.X);
            }
            else
            {
                row += up;
                along += MathF.Abs(beam.Inverse.Z);
            }
            if (column < 0 || row < 0 || column > Heights.Columns - 2 || row > Heights.Rows - 2)
                return false;
        }
    }

    protected internal override void FindNear(Vector3 middle, float distance, List<Contact> found)
    {
        if (Heights.At(middle.X, middle.Z) is not { } height)
            return;
        var above = middle.Y - height;
        var column = (int)((middle.X - Heights.Corner.X) / Heights.Step);
        var row = (int)((middle.Z - Heights.Corner.Y) / Heights.Step);
        Meets(new(middle with { Y = height + 1 }, -Vector3.UnitY), Math.Min(column, Heights.Columns - 2), Math.Min(row, Heights.Rows - 2), 2, out _, out var normal);
        if (Math.Abs(above * normal.Y) <= distance)
            found.Add(new(middle - normal * (above * normal.Y), normal));
    }

    /// <summary>Returns the height of a cell's highest corner.</summary>
    float Highest(int column, int row)
    {
        var near = Heights.Values.Slice(row * Heights.Columns + column);
        return MathF.Max(MathF.Max(near[0], near[1]), MathF.Max(near[Heights.Columns], near[Heights.Columns + 1]));
    }

    bool Meets(in Beam beam, int column, int row, float length, out float distance, out Vector3 normal)
    {
        var (first, second) = Heights.Cell(column, row);
        normal = first.Normal;
        if (first.Meets(beam, length, out distance))
            return true;
        normal = second.Normal;
        return second.Meets(beam, length, out distance);
    }
}
