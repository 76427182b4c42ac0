/*
 * Builds the mesh of a text as one textured quad per visible glyph. BuildMesh runs AddGlyphs once
 * for an enabled outline and then for the letters, so that the outline's quads come first.
 * AddGlyphs converts layout positions to pixels, snaps them, fetches each image from the atlas and
 * converts back to canvas units.
 */
namespace Engine;

public partial class Text
{
    /// <summary>Larger letters are drawn at this height in pixels and stretched.</summary>
    const float LargestGlyph = 200;

    /// <summary>Below this height letters stand on quarters of a pixel, or their distances would look uneven.</summary>
    const float FineBelow = 30;

    protected override void BuildMesh(UiMesh mesh)
    {
        var layout = Layout;
        var scale = Canvas?.PixelsPerUnit ?? 1;
        if (Get<TextOutline>() is { Enabled: true } outline)
            AddGlyphs(mesh, layout, scale, outline);
        AddGlyphs(mesh, layout, scale, null);
    }

    void AddGlyphs(UiMesh mesh, TextLayout layout, float scale, TextOutline? outline)
    {
        var corner = Rect.Area.Min + (outline?.Offset ?? Vector2.Zero);
        foreach (ref readonly var glyph in layout.Glyphs)
        {
            var style = layout.StyleOf(glyph);
            var pixels = layout.SizeOf(glyph) * scale;
            var drawn = Math.Min(pixels, LargestGlyph);
            var x = (corner.X + glyph.X) * scale;
            // Counts quarter pixels: x = 10.3 gives 41, which is whole pixel 10 and a shift of 1
            // painted into the image. Larger letters always get shift 0.
            var quarters = pixels < FineBelow ? (int)MathF.Round(x * 4) : (int)MathF.Round(x) * 4;
            // Stretching also widens the outline, so it is reduced beforehand by the same factor.
            var width = outline is null ? 0 : (ushort)Math.Clamp(MathF.Round(outline.Thickness * scale * drawn / pixels * 4), 0, 400);
            var image = GlyphAtlas.Get(new(glyph.Face, glyph.Id, (ushort)MathF.Round(drawn * 4), (ushort)width, (byte)(quarters & 3), style.IsItalic));
            if (image.Size == Vector2.Zero)
                continue;
            var stretch = pixels / drawn;
            Vector2 origin = new(quarters >> 2, MathF.Round((corner.Y + glyph.Y) * scale));
            var from = (origin + image.Offset * stretch) / scale;
            var to = from + image.Size * stretch / scale;
            var color = outline?.Color ?? (style.Color is { } tag ? TagColor.In(Color, tag) : Color);
            mesh.Use(image.Page);
            // Tag and outline colours still lack the text's own opacity; the plain colour already
            // contains it and would fade twice.
            mesh.AddQuad(Rectangle.Between(from, to), image.Uv, (outline is null && style.Color is null ? color : color.WithAlpha(color.A * Color.A)).Packed);
        }
    }
}
