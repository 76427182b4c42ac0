using System.Globalization;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine;

/// <summary>All atlases of the game, loaded from the pages that the content tool packed.</summary>
public static class Sprites
{
    /// <summary>Windows higher than this get the sprites of double size.</summary>
    const int LargeWindow = 1300;

    /// <summary>Rows that each page keeps free for glyphs, so that texts and pictures go out together.</summary>
    const int GlyphRows = 1024;

    static readonly Dictionary<string, SpriteAtlas> Atlases = [];

    /// <summary>Stands in for every sprite that is missing.</summary>
    public static Sprite Missing { get; } = MakeMissing();

    /// <summary>Reads the packed pages of a folder, at the size that suits the window.</summary>
    public static void Load(string folder)
    {
        Atlases.Clear();
        var size = Screen.Main.Height > LargeWindow ? "2x" : "1x";
        var pages = new List<Texture>();
        foreach (var file in Directory.GetFiles(folder, size + "-*.png").Order(StringComparer.Ordinal))
            pages.Add(ReadPage(file));
        GlyphAtlas.Share(pages.Select(p => (p, p.Height - GlyphRows)));
        foreach (var line in File.ReadLines(Path.Combine(folder, size + ".tsv")).Skip(1))
            Add(line.Split('\t'), pages);
        White.Sprite = Get("kit", "white");
    }

    /// <summary>The atlas of that name, an empty one when there is none.</summary>
    public static SpriteAtlas Atlas(string name)
    {
        if (!Atlases.TryGetValue(name, out var atlas))
            Atlases[name] = atlas = new SpriteAtlas(name);
        return atlas;
    }

    public static bool Has(string atlas, string name) => Atlas(atlas).Has(name);

    /// <summary>The sprite of an atlas; a missing one shows a mark and is logged once.</summary>
    public static Sprite Get(string atlas, string name) => Atlas(atlas).Get(name);

    static void Add(string[] cells, List<Texture> pages)
    {
        var n = Array.ConvertAll(cells[2..], c => float.Parse(c, CultureInfo.InvariantCulture));
        Atlas(cells[0]).Add(new Sprite(pages[(int)n[0]], cells[1], n[1], n[2], n[3], n[4])
        {
            Border = new(n[5], n[6], n[7], n[8]),
            PixelsPerUnit = n[9],
        });
    }

    static Texture ReadPage(string file)
    {
        using var codec = SKCodec.Create(file) ?? throw new InvalidDataException($"'{file}' is no picture. Build the content anew.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var bitmap = new SKBitmap(info);
        codec.GetPixels(info, bitmap.GetPixels());
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var page = new Texture(info.Width, info.Height + GlyphRows, Path.GetFileNameWithoutExtension(file));
        for (var y = 0; y < info.Height; y++)
            page.SetBlock(0, info.Height - 1 - y, info.Width, 1, pixels.Slice(y * info.Width, info.Width));
        page.Upload();
        return page;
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
