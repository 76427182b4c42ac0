namespace ContentTool.Models;

/// <summary>Random values that depend only on the position: the same position gives the same value on every machine.</summary>
public static class Noise
{
    /// <summary>Random value from 0 to 1 for a cell of a grid.</summary>
    public static float Chance(int x, int y, int z)
    {
        var h = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
        h = (h ^ h >> 13) * 1274126177u;
        return ((h ^ h >> 16) & 0xffffff) / 16777215f;
    }

    /// <summary>Smooth noise between 0 and 1, with about one hill for each metre.</summary>
    public static float At(Vector3 p)
    {
        var x = (int)MathF.Floor(p.X);
        var y = (int)MathF.Floor(p.Y);
        var z = (int)MathF.Floor(p.Z);
        var u = Soft(p.X - x);
        var v = Soft(p.Y - y);
        var w = Soft(p.Z - z);
        return float.Lerp(Layer(z), Layer(z + 1), w);

        float Layer(int at) => float.Lerp(
            float.Lerp(Chance(x, y, at), Chance(x + 1, y, at), u),
            float.Lerp(Chance(x, y + 1, at), Chance(x + 1, y + 1, at), u), v);
        static float Soft(float t) => t * t * (3 - 2 * t);
    }

    public static float At(float x, float y, float z) => At(new Vector3(x, y, z));

    /// <summary>Smooth noise with smaller hills on the larger ones.</summary>
    public static float Rough(Vector3 p, int octaves = 4)
    {
        var sum = 0f;
        var strength = 0.5f;
        for (var i = 0; i < octaves; i++)
        {
            sum += strength * At(p);
            p = p * 2.03f + new Vector3(17.1f, 3.3f, 9.7f);
            strength /= 2;
        }
        return sum;
    }

    /// <summary>
    /// Returns 0 below the first edge, 1 above the second one, and a smooth transition in between. The first edge may also be the higher
    /// one.
    /// </summary>
    public static float Step(float from, float to, float x)
    {
        x = Math.Clamp((x - from) / (to - from), 0, 1);
        return x * x * (3 - 2 * x);
    }
}
