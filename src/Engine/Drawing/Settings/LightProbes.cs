namespace Engine;

/// <summary>
/// Share of the sky, 0 to 1, that is visible from each point of a grid on the map. Characters and monsters get this share of the sky's
/// light.
/// </summary>
/// <param name="corner">Position of the first value; x and z.</param>
/// <param name="columns">Number of values in a row. Rows run along x, and follow one another along z.</param>
public sealed class LightProbes(Vector2 corner, float step, int columns, float[] values)
{
    /// <summary>Share of the sky's light at a position, interpolated from the nearest values; 1 outside the grid.</summary>
    public float At(Vector3 place)
    {
        var u = (place.X - corner.X) / step;
        var v = (place.Z - corner.Y) / step;
        if (!(u >= 0 && v >= 0 && u < columns - 1 && v < values.Length / columns - 1))
            return 1;
        var first = (int)v * columns + (int)u;
        return float.Lerp(Between(first), Between(first + columns), v % 1);

        float Between(int left) => float.Lerp(values[left], values[left + 1], u % 1);
    }
}
