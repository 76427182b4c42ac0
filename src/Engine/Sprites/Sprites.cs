using System.Globalization;
using SkiaSharp;

namespace Engine;

/// <summary>All sprite atlases of the game. The sprites are on large textures (pages), which the content tool has packed.</summary>
public static class Sprites
{
    /// <summary>Height of the window in pixels above which sprites are loaded at double resolution.</summary>
    const int LargeWindow = 1300;

    /// <summary>Pixel rows that each page keeps free for the letters of texts, so that texts and sprites can be drawn together.</summary>
    const int GlyphRows = 1024;

    static readonly Dictionary<string, SpriteAtlas> Atlases = [];
    static TexturePage[] _pages = [];

    /// <summary>Placeholder that is shown for missing sprites.</summary>
    public static Sprite Missing { get; } = MakeMissing();

    /// <summary>Whether pages are decoded on background threads as soon as they are loaded, because the game will soon draw them.</summary>
    public static bool UnpacksAhead { get; set; }

    /// <summary>Loads the pages from a folder, at the resolution that suits the size of the window.</summary>
    public static void Load(string folder)
    {
        Atlases.Clear();
        var size = Screen.Main.Height > LargeWindow ? "2x" : "1x";
        _pages = [.. Directory.GetFiles(folder, size + "-*.png").Order(StringComparer.Ordinal).Select(OpenPage)];
        foreach (var page in UnpacksAhead ? _pages : [])
            page.Prepare();
        GlyphAtlas.Share(_pages.Select(p => (p, p.Height - GlyphRows)));
        foreach (var line in File.ReadLines(Path.Combine(folder, size + ".tsv")).Skip(1))
            Add(line.Split('\t'));
        White.Sprite = Get("kit", "white");
    }

    /// <summary>Returns the atlas with this name; an empty one if there is none.</summary>
    public static SpriteAtlas Atlas(string name)
    {
        if (!Atlases.TryGetValue(name, out var atlas))
        {
            atlas = new SpriteAtlas(name);
            Atlases[name] = atlas;
        }
        return atlas;
    }

    /// <summary>Whether an atlas has a sprite with this name. Does not log anything if it is missing.</summary>
    public static bool Has(string atlas, string name) => Atlas(atlas).Has(name);

    /// <summary>Returns a sprite of an atlas. If it is missing, returns a placeholder and logs the name once.</summary>
    public static Sprite Get(string atlas, string name) => Atlas(atlas).Get(name);

    static void Add(string[] cells)
    {
        var n = Array.ConvertAll(cells[2..], c => float.Parse(c, CultureInfo.InvariantCulture));
        Atlas(cells[0]).Add(new Sprite(_pages[(int)n[0]], cells[1], n[1], n[2], n[3], n[4])
        {
            Border = new(n[5], n[6], n[7], n[8]),
            PixelsPerUnit = n[9],
        });
    }

    static TexturePage OpenPage(string file)
    {
        using var codec = Open();
        return new(codec.Info.Width, codec.Info.Height + GlyphRows, Path.GetFileNameWithoutExtension(file), () =>
        {
            using var picture = Open();
            return Picture.ReadPixels(picture, SKAlphaType.Premul) ?? [];
        });

        SKCodec Open() => SKCodec.Create(file) ?? throw new InvalidDataException($"'{file}' is no picture. Build the content anew.");
    }

    static Sprite MakeMissing()
    {
        const int side = 16;
        var texture = new Texture(side, side, "missing");
        for (var i = 0; i < side * side; i++)
            texture.Pixels![i] = (i % side / 4 + i / side / 4) % 2 == 0 ? 0xFFFF00FF : 0xFF000000;
        texture.Upload();
        return new Sprite(texture, "missing", 0, 0, side, side);
    }
}
