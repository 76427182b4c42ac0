namespace Engine.Sdl;

/// <summary>The cloudy picture with which grounds, walls and water break up their colours.</summary>
static class Noise
{
    const int Size = 256;

    public static Texture Make()
    {
        var texture = new Texture(Size, Size, "noise") { Repeats = true, HasSmallerCopies = true };
        for (var y = 0; y < Size; y++)
        {
            for (var x = 0; x < Size; x++)
            {
                var (sum, share, cells) = (0f, 0.5f, 8);
                for (var octave = 0; octave < 5; octave++, share *= 0.55f, cells *= 2)
                    sum += share * At((float)x / Size * cells, (float)y / Size * cells, cells, octave + 7);
                var t = Math.Clamp((sum / 1.05f - 0.3f) / 0.55f, 0, 1);
                var value = (uint)(255 * t * t * (3 - 2 * t));
                texture.Pixels![y * Size + x] = 0xFF000000 | value * 0x010101;
            }
        }
        return texture;
    }

    static float At(float x, float y, int cells, int seed)
    {
        var (left, low) = ((int)x, (int)y);
        var (across, up) = (x - left, y - low);
        (across, up) = (across * across * (3 - 2 * across), up * up * (3 - 2 * up));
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
