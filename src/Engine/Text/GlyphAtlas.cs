using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A drawn glyph: its part of a page, and its rectangle in pixels seen from the origin on the base line.</summary>
readonly record struct GlyphImage(Texture Page, Rectangle Uv, Vector2 Offset, Vector2 Size);

/// <summary>What makes one picture of a glyph differ from another; sizes are counted in quarters of a pixel.</summary>
readonly record struct GlyphKey(byte Face, ushort Id, ushort Size, ushort Outline, byte Shift, bool IsSlanted)
{
    // Every letter of a changed text is looked up, and the usual sum over all parts takes longer than the rest of it.
    public override int GetHashCode() => Id + (Size << 16) ^ Face + Shift * 63_029 + Outline * 251;
}

/// <summary>Draws glyphs when they are first needed and keeps them on texture pages, the first of which they share with the sprites.</summary>
static class GlyphAtlas
{
    const int PageSize = 1024;

    /// <summary>With more pages than this all but the shared ones are emptied and filled anew with what is still shown.</summary>
    const int MostPages = 12;

    /// <summary>Frames until no drawn geometry can use an emptied page any more.</summary>
    const int RestFrames = 3;

    readonly record struct Page(TexturePage Texture, ShelfPacker Room, bool IsShared);

    static readonly Dictionary<GlyphKey, GlyphImage> Images = [];
    static readonly List<Page> Pages = [];
    static readonly Queue<(TexturePage Texture, long Frame)> Resting = [];
    static (TexturePage Texture, int FirstFreeRow)[] _shared = [];

    /// <summary>Raised when pages were emptied: texts have to build their meshes anew.</summary>
    public static event Action? Emptied;

    /// <summary>Number of pages in use.</summary>
    public static int PageCount => Pages.Count;

    /// <summary>Puts glyphs above the rows that sprites take on their pages, so that both go out in one draw call.</summary>
    public static void Share(IEnumerable<(TexturePage Texture, int FirstFreeRow)> pages)
    {
        _shared = [.. pages];
        Renew();
    }

    /// <summary>Draws all glyphs anew: another device does not have them.</summary>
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

    /// <summary>The picture of a glyph. It holds until the next one is asked for.</summary>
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

    /// <summary>Gives up all pages but the shared ones; geometry that still shows them keeps its pictures until it is built anew.</summary>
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
