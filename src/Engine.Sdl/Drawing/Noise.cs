namespace Engine.Sdl;

/// <summary>
/// Cloudy texture that breaks up the colours of ground, walls and water. The red channel holds the clouds. The green and blue channels hold
/// the patches and strokes of meadows, so that the shader for the ground reads the texture once instead of three times.
/// </summary>
static class Noise
{
    const int Size = 256;

    public static Texture Make()
    {
        var texture = new Texture(Size, Size, "noise") { Repeats = true, HasSmallerCopies = true };
        var clouds = new float[Size * Size];
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var sum = 0f;
                var share = 0.5f;
                var cells = 8;
                for (var octave = 0; octave < 5; octave++, share *= 0.55f, cells *= 2)
                    sum += share * At((float)x / Size * cells, (float)y / Size * cells, cells, octave + 7);
                var t = Math.Clamp((sum / 1.05f - 0.3f) / 0.55f, 0, 1);
                clouds[y * Size + x] = t * t * (3 - 2 * t);
            }
        }
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var cloud = clouds[y * Size + x];
                var patch = cloud * 0.6f + Mean(clouds, x * 3, y * 3, 3, 3) * 0.4f;
                var stroke = Math.Clamp((Mean(clouds, x * 8 + y * 2, y * 4, 8, 4) - 0.50f) / 0.10f, 0, 1);
                texture.Pixels![y * Size + x] = MeshVertex.Pack(new(cloud, patch, stroke * stroke * (3 - 2 * stroke)));
            }
        }
        return texture;
    }

    static float Mean(float[] clouds, int left, int low, int width, int height)
    {
        var sum = 0f;
        for (var y = low; y < low + height; y++)
        {
            for (var x = left; x < left + width; x++)
                sum += clouds[y % Size * Size + x % Size];
        }
        return sum / (width * height);
    }

    static float At(float x, float y, int cells, int seed)
    {
        var left = (int)x;
        var low = (int)y;
        var across = x - left;
        var up = y - low;
        across = across * across * (3 - 2 * across);
        up = up * up * (3 - 2 * up);
        float Chance(int i, int j) => Hash((left + i) % cells, (low + j) % cells, seed);
        return float.Lerp(float.Lerp(Chance(0, 0), Chance(1, 0), across), float.Lerp(Chance(0, 1), Chance(1, 1), across), up);
    }

    static float Hash(int x, int y, int z)
    {
        var mixed = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
        mixed = (mixed ^ mixed >> 13) * 1274126177u;
        return ((mixed ^ mixed >> 16) & 0xFFFFFF) / 16777215f;
    }
}
