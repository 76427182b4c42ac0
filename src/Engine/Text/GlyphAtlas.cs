using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Image of a glyph: its area on a texture page, and its offset and size in pixels. The offset is relative to the glyph's origin on the
/// baseline.
/// </summary>
readonly record struct GlyphImage(Texture Page, Rectangle Uv, Vector2 Offset, Vector2 Size);

/// <summary>Properties that decide how a glyph looks. Sizes are measured in quarters of a pixel.</summary>
readonly record struct GlyphKey(byte Face, ushort Id, ushort Size, ushort Outline, byte Shift, bool IsSlanted)
{
    // Faster than the default hash of all fields, which would take most of the time when a changed text looks up its glyphs.
    public override int GetHashCode() => Id + (Size << 16) ^ Face + Shift * 63_029 + Outline * 251;
}

/// <summary>
/// Draws glyphs when they are first needed, and keeps them on texture pages. They share the first pages with the sprites.
/// </summary>
static class GlyphAtlas
{
    const int PageSize = 1024;

    /// <summary>
    /// Number of pages above which all pages without sprites are cleared. Only glyphs that are still in use are then drawn again.
    /// </summary>
    const int MostPages = 12;

    /// <summary>Number of frames before a cleared page can be used again, because texts that are still visible may refer to it.</summary>
    const int RestFrames = 3;

    readonly record struct Page(TexturePage Texture, ShelfPacker Room, bool IsShared);

    static readonly Dictionary<GlyphKey, GlyphImage> Images = [];
    static readonly List<Page> Pages = [];
    static readonly Queue<(TexturePage Texture, long Frame)> Resting = [];
    static (TexturePage Texture, int FirstFreeRow)[] _shared = [];

    /// <summary>Raised when pages were cleared, so that texts have to build their meshes again.</summary>
    public static event Action? Emptied;

    /// <summary>Number of pages in use.</summary>
    public static int PageCount => Pages.Count;

    /// <summary>
    /// Sets the pages that glyphs share with sprites, so that texts and sprites can be drawn with one call. Glyphs use the rows above the
    /// sprites.
    /// </summary>
    public static void Share(IEnumerable<(TexturePage Texture, int FirstFreeRow)> pages)
    {
        _shared = [.. pages];
        Renew();
    }

    /// <summary>Removes all drawn glyphs, because a new drawing device does not have them yet.</summary>
    public static void Renew()
    {
        Images.Clear();
        Pages.RemoveAll(static p => p.IsShared);
        var at = 0;
        foreach (var (texture, row) in _shared)
        {
            var room = new ShelfPacker(texture.Width, texture.Height);
            room.StartAt(row);
            Pages.Insert(at++, new(texture, room, IsShared: true));
        }
        Empty();
    }

    /// <summary>
    /// Returns the image of a glyph, and draws it first if needed. The returned reference is only valid until the next call.
    /// </summary>
    public static ref readonly GlyphImage Get(in GlyphKey key)
    {
        ref var known = ref CollectionsMarshal.GetValueRefOrNullRef(Images, key);
        if (!Unsafe.IsNullRef(ref known))
            return ref known;
        Images[key] = Paint(key);
        return ref CollectionsMarshal.GetValueRefOrNullRef(Images, key);
    }

    static GlyphImage Paint(in GlyphKey key)
    {
        var pixels = GlyphPainter.Paint(key, out var offset, out var width, out var height);
        if (width == 0)
            return new(Pages.Count > 0 ? Pages[0].Texture : AddPage().Texture, default, default, default);
        var (page, x, y) = Place(width, height);
        page.SetBlock(x, y, width, height, pixels);
        page.Upload();
        Rectangle uv = new((float)x / page.Width, (float)y / page.Height, (float)width / page.Width, (float)height / page.Height);
        return new(page, uv, offset, new(width, height));
    }

    static (Texture Page, int X, int Y) Place(int width, int height)
    {
        foreach (var known in Pages)
        {
            if (known.Room.TryPlace(width, height, out var x, out var y))
                return (known.Texture, x, y);
        }
        if (Pages.Count >= MostPages)
            Empty();
        var page = AddPage();
        page.Room.TryPlace(width, height, out var left, out var bottom);
        return (page.Texture, left, bottom);
    }

    static Page AddPage()
    {
        TexturePage? texture = null;
        if (Resting.TryPeek(out var oldest) && oldest.Frame + RestFrames <= Clock.Frame)
            texture = Resting.Dequeue().Texture;
        Pages.Add(new(texture ?? new TexturePage(PageSize, PageSize, "glyphs"), new ShelfPacker(PageSize, PageSize), IsShared: false));
        return Pages[^1];
    }

    /// <summary>
    /// Clears all pages without sprites. Their pixels are kept for a few frames, until the texts have built their meshes again.
    /// </summary>
    static void Empty()
    {
        var kept = new HashSet<Texture>();
        foreach (var page in Pages)
        {
            if (page.IsShared)
                kept.Add(page.Texture);
            else
                Resting.Enqueue((page.Texture, Clock.Frame));
        }
        Pages.RemoveAll(static p => !p.IsShared);
        foreach (var (key, image) in Images)
        {
            if (!kept.Contains(image.Page))
                Images.Remove(key);
        }
        Emptied?.Invoke();
    }
}
