using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>One style of a font, such as bold, ready for layout and drawing.</summary>
public sealed class FontFace
{
    readonly Face _tables;

    internal FontFace(SKTypeface typeface, byte number)
    {
        Typeface = typeface;
        Number = number;
        _tables = new Face(ReadTable) { UnitsPerEm = Math.Max(1, typeface.UnitsPerEm) };
        Shaper = new HarfBuzzSharp.Font(_tables);
        Shaper.SetFunctionsOpenType();
        Shaper.SetScale(_tables.UnitsPerEm, _tables.UnitsPerEm);
        Unit = 1f / _tables.UnitsPerEm;
        Drawer = new SKFont(typeface, 1000) { Subpixel = true, Hinting = SKFontHinting.Slight, Edging = SKFontEdging.Antialias };
        Ascent = -Drawer.Metrics.Ascent / 1000;
        Descent = Drawer.Metrics.Descent / 1000;
    }

    internal SKTypeface Typeface { get; }
    internal HarfBuzzSharp.Font Shaper { get; }
    internal SKFont Drawer { get; }

    /// <summary>Index of the font face in <see cref="Fonts"/>.</summary>
    internal byte Number { get; }

    /// <summary>Size of one unit of the font file's measurements, for text of size 1.</summary>
    internal float Unit { get; }

    /// <summary>Height above the baseline for text of size 1.</summary>
    public float Ascent { get; }

    /// <summary>Depth below the baseline for text of size 1.</summary>
    public float Descent { get; }

    /// <summary>Whether the font face has a glyph for a character.</summary>
    public bool Has(int character) => Shaper.TryGetNominalGlyph(character, out _);

    Blob ReadTable(Face face, Tag tag)
    {
        if (!Typeface.TryGetTableData(tag, out var data) || data.Length == 0)
            return Blob.Empty;
        var memory = Marshal.AllocHGlobal(data.Length);
        Marshal.Copy(data, 0, memory, data.Length);
        return new Blob(memory, data.Length, MemoryMode.ReadOnly, () => Marshal.FreeHGlobal(memory));
    }
}
