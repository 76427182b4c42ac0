/*
 * Turns the lines in _spans into glyphs with final positions in the text's box, where y grows
 * upwards. Place needs the shaped text and the broken lines to be ready. It counts the lines to
 * show, shortens those that need an ellipsis, finds the baseline and left edge of each, and lets
 * PlaceLine write the glyphs. _placed, _lines and _lefts are filled in the same pass and belong
 * together, because the caret and character lookups read _lines and _lefts side by side.
 */
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class TextLayout
{
    const char Dots = '…';

    /// <summary>
    /// Shared by all layouts: CollectRuns fills it and PlaceLine reads it straight afterwards, so
    /// two layouts must not place lines at the same time.
    /// </summary>
    static readonly List<ShapedText.Run> LineRuns = [];

    /// <summary>
    /// Only the first _placedCount entries are valid. The array is kept between calls, so older
    /// glyphs can remain behind them.
    /// </summary>
    PlacedGlyph[] _placed = [];
    int _placedCount;

    /// <summary>Horizontal position of each letter's left edge.</summary>
    float[] _lefts = [];

    void Place()
    {
        _placedCount = 0;
        _lines.Clear();
        if (_lefts.Length < _text.Count)
            _lefts = new float[_text.Count];
        var shown = CountShown();
        var cuts = _settings.Overflow == TextOverflow.Ellipsis;
        var height = HeightOf(shown) * Size;
        // The quotient by 3 picks the vertical alignment, the remainder the horizontal one. With a
        // box height of 40 and a text height of 24, the top lies at 40, 32 or 24; in the last case
        // the text ends exactly at 0.
        var top = ((int)_settings.Alignment / 3) switch
        {
            0 => _box.Y,
            1 => (_box.Y + height) / 2,
            _ => height,
        };
        // A box of unlimited height has no upper edge or middle, so the text stands on 0 instead.
        if (!float.IsFinite(top))
            top = height;
        var widest = 0f;
        var baseline = top;
        var isBehindTab = false;
        IsComplete = shown == _spans.Count;
        for (var i = 0; i < shown; i++)
        {
            var span = _spans[i];
            // Cuts the last shown line if more lines follow, and any line that is too wide by
            // itself. The span is a copy: _spans keeps the whole line, and only _lines learns the
            // shortened end.
            var isCut = cuts && (i == shown - 1 && shown < _spans.Count || span.Width * Size > _box.X + Tolerance);
            var dots = isCut ? Cut(ref span) : 0;
            // Takes the same steps as HeightOf and must stay in line with it. Then the last
            // baseline lies exactly one descent above the lower edge of the text.
            baseline -= Size * (i == 0 ? MainFace.Ascent + (span.Scale - 1) * LineHeight : LineStep * span.Scale);
            var width = (span.Width + dots) * Size;
            // If the text after a tab continues on another line, that line is aligned to the right edge as well.
            isBehindTab = i > 0 && _text.Characters[span.Start - 1] != '\n' && (isBehindTab || HasTab(_spans[i - 1]));
            var left = ((int)_settings.Alignment % 3) switch
            {
                _ when isBehindTab => _box.X - width,
                0 => 0,
                1 => (_box.X - width) / 2,
                _ => _box.X - width,
            };
            // With unlimited width the left edge would not be finite, so the line starts at 0 and
            // a tab gets no extra room.
            PlaceLine(span, float.IsFinite(left) ? left : 0, baseline, dots, float.IsFinite(_box.X) ? Math.Max(_box.X - width, 0) : 0);
            _lines.Add(new(SourceOf(span.Start), SourceOf(span.End), width, baseline));
            widest = Math.Max(widest, width);
            IsComplete &= !isCut;
            VisibleLength = isCut ? SourceOf(span.End) : SourceOf(span.Next);
        }
        Extent = new(widest, height);
    }

    bool HasTab(in Span span)
    {
        for (var i = span.Start; i < span.End; i++)
        {
            if (_source[_text.Letters[i].Source] == '\t')
                return true;
        }
        return false;
    }

    int CountShown()
    {
        if (_settings.Overflow == TextOverflow.Show)
            return _spans.Count;
        // One line is shown even if the box is too low for it.
        var count = 1;
        while (count < _spans.Count && HeightOf(count + 1) * Size <= _box.Y + Tolerance)
            count++;
        return count;
    }

    /// <summary>Converts a position in the text without tags to the position in the text with tags.</summary>
    int SourceOf(int letter) => letter < _text.Count ? _text.Letters[letter].Source : _source.Length;

    /// <summary>Shortens a line to make room for an ellipsis, and returns the width of the ellipsis for text of size 1.</summary>
    float Cut(ref Span span)
    {
        var letters = _text.Letters;
        var dots = DotsWidth();
        var end = span.End;
        var width = span.Width;
        // Example: with size 20 and a box width of 100, a line of width 5.4 and dots of 0.8 must
        // shrink to 4.2 or less. Letters of width 0.5 are dropped until 3.9 is left.
        while (end > span.Start && (width + dots) * Size > _box.X + Tolerance)
        {
            width -= letters[--end].Width;
            // Steps back to the start of the cluster, since a glyph that stands for several
            // letters cannot be split.
            while (end > span.Start && !letters[end].StartsCluster)
                end--;
        }
        // Drops spaces before the cut, so that the ellipsis directly follows a letter.
        while (end > span.Start && letters[end - 1].IsBlank)
            width -= letters[--end].Width;
        span = span with { End = end, Width = width };
        return dots;
    }

    /// <summary>
    /// If the main face has no ellipsis the width is 0, and PlaceLine then draws no dots.
    /// </summary>
    float DotsWidth() => MainFace.Shaper.TryGetNominalGlyph(Dots, out var id) ? MainFace.Shaper.GetHorizontalGlyphAdvance(id) * MainFace.Unit : 0;

    // The first tab in a line takes all free space, so that the text after it is aligned to the right edge.
    void PlaceLine(in Span span, float left, float baseline, float dots, float room)
    {
        var glyphs = _shape.Glyphs;
        var leftward = CollectRuns(span);
        var x = left;
        // A sentence written from right to left ends at the left, so its dots come first and push
        // the glyphs to the right.
        if (dots > 0 && leftward)
            x = PlaceDots(x, baseline, dots, span);
        foreach (var run in LineRuns)
        {
            var face = run.Face;
            for (var i = run.FirstGlyph; i < run.FirstGlyph + run.GlyphCount; i++)
            {
                ref readonly var glyph = ref glyphs[i];
                // CollectRuns clips the letters of a run to the line, but its glyph range still
                // covers the whole run. This skips glyphs that belong to other lines.
                if (glyph.Letter < run.Start || glyph.Letter >= run.End)
                    continue;
                ref readonly var letter = ref _text.Letters[glyph.Letter];
                // A letter can have several glyphs in a row; its left edge is that of the first.
                if (i == run.FirstGlyph || glyphs[i - 1].Letter != glyph.Letter)
                    _lefts[glyph.Letter] = x;
                if (!letter.IsBlank)
                    Place(new(glyph.Id, face, run.Style, x + glyph.X * Size, baseline + glyph.Y * Size));
                else if (room > 0 && _source[letter.Source] == '\t')
                {
                    x += room;
                    room = 0;
                }
                x += glyph.Advance * Size;
            }
        }
        if (dots > 0)
        {
            if (!leftward)
                PlaceDots(x, baseline, dots, span);
            return;
        }
        // Spaces at the end of a line get positions as well, because the caret can stand after them.
        var edge = leftward ? left : x;
        for (var i = span.End; i < span.Next; i++)
        {
            var width = _text.Letters[i].Width * Size;
            _lefts[i] = leftward ? edge -= width : edge;
            edge += leftward ? 0 : width;
        }
    }

    float PlaceDots(float x, float baseline, float width, in Span span)
    {
        // Runs only for a dots width above 0, which means DotsWidth has already found this glyph.
        MainFace.Shaper.TryGetNominalGlyph(Dots, out var id);
        var style = span.End > span.Start ? _text.Letters[span.End - 1].Style : (ushort)0;
        Place(new((ushort)id, MainFace.Number, style, x, baseline));
        return x + width * Size;
    }

    void Place(PlacedGlyph glyph)
    {
        // The first growth makes room for all shaped glyphs and one ellipsis; only further
        // ellipses need more.
        if (_placedCount == _placed.Length)
            Array.Resize(ref _placed, Math.Max(_shape.Glyphs.Length + 1, _placedCount * 2));
        _placed[_placedCount++] = glyph;
    }

    /// <summary>
    /// Collects the parts of a line from left to right. Returns true if the sentence as a whole is written from right to left.
    /// </summary>
    bool CollectRuns(in Span span)
    {
        LineRuns.Clear();
        byte highest = 0, lowest = byte.MaxValue;
        foreach (var run in _shape.Runs)
        {
            if (run.End <= span.Start || run.Start >= span.End)
                continue;
            LineRuns.Add(run with { Start = Math.Max(run.Start, span.Start), End = Math.Min(run.End, span.End) });
            highest = Math.Max(highest, run.Level);
            lowest = Math.Min(lowest, run.Level);
        }
        // Reverses each stretch of runs at or above a level, from the highest level down to 1.
        // Runs A B C D with levels 0 1 2 1 become A D C B: level 2 turns only C, level 1 turns B C
        // D. Glyphs inside a run are already in drawing order.
        for (var level = highest; level > 0; level--)
        {
            for (var i = 0; i < LineRuns.Count; i++)
            {
                var first = i;
                while (i < LineRuns.Count && LineRuns[i].Level >= level)
                    i++;
                CollectionsMarshal.AsSpan(LineRuns)[first..i].Reverse();
            }
        }
        // Numbers inside a right-to-left sentence have level 2, so the lowest level is what tells:
        // a single run of level 0 makes the result false.
        return LineRuns.Count > 0 && lowest > 0;
    }
}
