/*
 * Turns the source text into runs of glyphs measured at size 1. Shape parses the markup into
 * _text, then picks the font, a face and script for each letter, and the writing direction, in
 * this order, because each step builds on the one before. Neighbouring letters that agree in all
 * of these form a run, which ShapeRun sends through a cache to HarfBuzz. The results are _runs and
 * _glyphs, and the width and cluster start of each letter, which line breaking relies on. The
 * cache, the HarfBuzz buffer and _scripts are static and shared by all layouts, so only one text
 * can be shaped at a time.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

public sealed partial class TextLayout
{
    /// <summary>Letters that share face, script, direction and look.</summary>
    readonly record struct Run(int Start, int End, int FirstGlyph, int GlyphCount, byte Face, byte Level, ushort Style);

    /// <summary>A glyph of a run, in the order in which it is drawn; measures at size 1.</summary>
    readonly record struct ShapedGlyph(ushort Id, int Letter, float Advance, float X, float Y);

    /// <summary>
    /// Extra advance at size 1 where WantsAirAfter asks for it. For a letter of relative size 1
    /// drawn at size 20, this is a gap of 5.2.
    /// </summary>
    const float SpaceWidth = 0.26f;

    /// <summary>How many runs are remembered of each face and script, and how long they may be.</summary>
    const int MostKnown = 4000, LongestKnown = 60;

    /// <summary>
    /// Glyphs by the characters of a run. Style is not part of the key, because the glyphs are
    /// stored unscaled and ShapeRun applies the size. The arrays are handed out to many texts and
    /// must not be changed.
    /// </summary>
    static readonly Dictionary<(byte Face, Script Script), Dictionary<string, ShapedGlyph[]>> Known = [];
    static readonly Buffer Shaper = new();
    static readonly UnicodeFunctions Unicode = UnicodeFunctions.Default;
    /// <summary>
    /// Script of each letter of the text being shaped. Entries beyond its length are left over from
    /// other texts.
    /// </summary>
    static Script[] _scripts = new Script[64];

    readonly List<Run> _runs = new(1);
    ShapedGlyph[] _glyphs = [];
    int _glyphCount;
    Font _font = Fonts.Body;
    float _sizeFactor = 1;
    bool _isBold, _isTall;

    void Shape()
    {
        _runs.Clear();
        _glyphCount = 0;
        Markup.Parse(_source, new TextStyle(null, 0, false, _settings.IsItalic), _settings.HasMarkup, _text);
        ChooseFont();
        ChooseFaces();
        ChooseLevels();
        var letters = _text.Letters;
        for (var start = 0; start < letters.Length;)
        {
            var end = start + 1;
            // A line break always stands alone, whichever side of the comparison it is on.
            while (end < letters.Length && IsOneRun(letters[start], letters[end]) && _scripts[start] == _scripts[end]
                && _text.Characters[end] != '\n' && _text.Characters[start] != '\n')
                end++;
            if (_text.Characters[start] == '\n')
                letters[start].StartsCluster = true;
            else
                ShapeRun(start, end);
            start = end;
        }
    }

    static bool IsOneRun(in Letter a, in Letter b) => a.Face == b.Face && a.Level == b.Level && a.Style == b.Style;

    // A name and its value are put together without a space: "Level:5", "Plum x3", "Duels(3)", "■Team". They read better with one; "12:30" does not.
    bool WantsAirAfter(int at)
    {
        var text = _text.Characters;
        if (at + 1 >= text.Length)
            return false;
        var next = text[at + 1];
        // "Level:5" gets air because a letter stands before the colon; "12:30" has a digit there.
        // The x in "Plum x3" counts because a space precedes it, the one in "0x3" does not.
        return text[at] switch
        {
            ':' => at > 0 && char.IsLetter(text[at - 1]) && (char.IsLetterOrDigit(next) || next is '+' or '-'),
            '■' => char.IsLetterOrDigit(next),
            'x' or '×' => char.IsAsciiDigit(next) && (at == 0 || char.IsWhiteSpace(text[at - 1])),
            var c => next == '(' && char.IsLetter(c) && at + 2 < text.Length && char.IsAsciiDigit(text[at + 2]),
        };
    }

    /// <summary>A title whose font lacks one letter is set in the other font as a whole.</summary>
    void ChooseFont()
    {
        _font = _settings.Font;
        _sizeFactor = 1;
        _isBold = _settings.IsBold || _settings.Font.IsAlwaysBold;
        // Without a font for the whole text, letters that are missing are replaced one by one in
        // ChooseFaces.
        if (_font.WholeFallback is not { } other)
            return;
        var face = _font.Face(_isBold);
        for (var i = 0; i < _text.Count;)
        {
            var (c, units) = _text.At(i);
            if (!IsInvisible(c) && !face.Has(c))
            {
                _sizeFactor = _font.FallbackScale;
                _font = other;
                return;
            }
            i += units;
        }
    }

    void ChooseFaces()
    {
        var letters = _text.Letters;
        if (_scripts.Length < letters.Length)
            _scripts = new Script[letters.Length * 2];
        _isTall = false;
        Script script = Script.Latin;
        var before = 0;
        for (var i = 0; i < letters.Length;)
        {
            var (c, units) = _text.At(i);
            ref var letter = ref letters[i];
            var bold = _isBold || _text.Styles[letter.Style].IsBold;
            var own = _font.Face(bold);
            letter.IsBlank = LineBreaks.IsBlank(c);
            letter.MayBreakBefore = i > 0 && LineBreaks.MayBreakBetween(before, c);
            letter.StartsPhrase = letter.MayBreakBefore && LineBreaks.StartsPhrase(before, c);
            // Digits, spaces and punctuation in this range keep the script of the letter before
            // them, so that they do not split a run. At the start of a text they count as Latin.
            if (c < 0x250)
            {
                letter.Face = own.Number;
                if (char.IsAsciiLetter((char)c) || c >= 0xC0)
                    script = Script.Latin;
            }
            else
            {
                var found = Unicode.GetScript(c);
                var isMark = found == Script.Inherited;
                if (!isMark && found != Script.Common)
                    script = found;
                // An accent or joiner must have the face of the letter before it. In another face
                // it would land in a run of its own and could not combine with that letter.
                if (i > 0 && (isMark || IsInvisible(c)))
                    letter.Face = letters[i - 1].Face;
                else
                    letter.Face = (IsInvisible(c) || own.Has(c) ? own : Fonts.For(c, bold) ?? own).Number;
                // One letter in this range marks the whole text as tall.
                _isTall |= c is >= 0x0900 and < 0x0E80;
            }
            _scripts[i] = script;
            if (units == 2)
            {
                // The second half of a surrogate pair gets the same face and script, or the pair
                // would be torn into two runs.
                letters[i + 1].Face = letter.Face;
                _scripts[i + 1] = script;
            }
            before = c;
            i += units;
        }
    }

    /// <summary>
    /// Characters that draw nothing, such as spaces, joiners and variation selectors. A font that
    /// lacks them is not replaced for that reason.
    /// </summary>
    static bool IsInvisible(int c) =>
        LineBreaks.IsBlank(c) || c is 0xA0 or 0x2007 or 0x202F or >= 0xFE00 and <= 0xFE0F
        || c >= 0x80 && CharUnicodeInfo.GetUnicodeCategory(c) is UnicodeCategory.Format or UnicodeCategory.Control;

    void ChooseLevels()
    {
        var hasLeft = false;
        // Most of the work is skipped if nothing can run to the left; all levels then stay 0. Half
        // a surrogate pair does not reveal its direction, so it counts as a possible case.
        foreach (var c in _text.Characters)
            hasLeft |= c >= 0x590 && (Bidi.IsRightToLeft(c) || char.IsSurrogate(c));
        if (!hasLeft)
            return;
        // Each paragraph is resolved on its own. For "ab\ncd" the ranges are 0 to 2 and 3 to 5,
        // and the line break at 2 gets level 0.
        for (var start = 0; start < _text.Count;)
        {
            var length = _text.Characters[start..].IndexOf('\n');
            var end = length < 0 ? _text.Count : start + length;
            Bidi.Resolve(_text, start, end);
            if (length >= 0)
                _text.Letters[end].Level = 0;
            start = end + 1;
        }
    }

    void ShapeRun(int start, int end)
    {
        var letters = _text.Letters;
        var face = letters[start].Face;
        var style = letters[start].Style;
        var size = RelativeSize(style);
        var shapes = Remember(start, end);
        if (_glyphs.Length < _glyphCount + shapes.Length)
            Array.Resize(ref _glyphs, Math.Max(_glyphCount + shapes.Length, _glyphs.Length * 2));
        _runs.Add(new(start, end, _glyphCount, shapes.Length, face, letters[start].Level, style));
        foreach (var shape in shapes)
        {
            var at = start + shape.Letter;
            var advance = shape.Advance * size;
            // The gap depends on letters that may lie outside the run, so it is added here and not
            // stored in the cache.
            if (WantsAirAfter(at))
                advance += SpaceWidth * size;
            _glyphs[_glyphCount++] = new(shape.Id, at, advance, shape.X * size, shape.Y * size);
            // Widths add up if a letter has several glyphs. If "fi" becomes one glyph, f gets the
            // whole width, while i keeps 0 and starts no cluster.
            letters[at].Width += advance;
            letters[at].StartsCluster = true;
        }
    }

    /// <summary>The glyphs of a run; most were shaped before, for the same label or the same number.</summary>
    ShapedGlyph[] Remember(int start, int end)
    {
        // Letters that run to the left join those of the next run, and look different elsewhere.
        if (end - start > LongestKnown || _text.Letters[start].Level % 2 == 1)
            return Shape(start, end);
        // The reference points into Known, so nothing may be added to Known while it is in use.
        ref var known = ref CollectionsMarshal.GetValueRefOrAddDefault(Known, (_text.Letters[start].Face, _scripts[start]), out _);
        known ??= [];
        // Looks up by span, so that a string is created only when a new run is stored.
        var runs = known.GetAlternateLookup<ReadOnlySpan<char>>();
        var characters = _text.Characters[start..end];
        if (runs.TryGetValue(characters, out var shapes))
            return shapes;
        // Empties only the table of this face and script, which keeps its size limited.
        if (known.Count == MostKnown)
            known.Clear();
        return runs[characters] = Shape(start, end);
    }

    ShapedGlyph[] Shape(int start, int end)
    {
        var face = Fonts.Get(_text.Letters[start].Face);
        Shaper.ClearContents();
        // HarfBuzz gets the whole text with a range, so it can see the letters around the run. Its
        // cluster numbers therefore count from the start of the text, and the start is subtracted
        // below.
        Shaper.AddUtf16(_text.Characters, start, end - start);
        Shaper.Direction = _text.Letters[start].Level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        Shaper.Script = _scripts[start];
        face.Shaper.Shape(Shaper);
        var infos = Shaper.GetGlyphInfoSpan();
        var positions = Shaper.GetGlyphPositionSpan();
        // Copies the result, because both spans point into the shared buffer, which the next run
        // overwrites.
        var shapes = new ShapedGlyph[infos.Length];
        for (var i = 0; i < infos.Length; i++)
        {
            shapes[i] = new((ushort)infos[i].Codepoint, (int)infos[i].Cluster - start,
                positions[i].XAdvance * face.Unit, positions[i].XOffset * face.Unit, positions[i].YOffset * face.Unit);
        }
        return shapes;
    }
}
