namespace Engine;

/// <summary>How much of the sky is seen from the places of a map, 0 to 1, at equal steps. Bodies that move get that much of its light.</summary>
/// <param name="corner">The place of the first value; x and z.</param>
/// <param name="columns">Columns go along x, rows along z; the values lie row by row.</param>
public sealed class LightProbes(Vector2 corner, float step, int columns, float[] values)
{
    /// <summary>The light between the nearest probes; all of it beyond them.</summary>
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
