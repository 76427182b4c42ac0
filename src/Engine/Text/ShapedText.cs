using System.Globalization;
using System.Runtime.InteropServices;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>Glyphs of a text without its tags. They do not depend on the text's size or box, so equal texts share one object.</summary>
sealed class ShapedText
{
    /// <summary>Neighbouring letters with the same font face, script, writing direction and style.</summary>
    public readonly record struct Run(int Start, int End, int FirstGlyph, int GlyphCount, byte Face, byte Level, ushort Style);

    /// <summary>One glyph, in drawing order. Its measurements are those for text of size 1.</summary>
    public readonly record struct Glyph(ushort Id, int Letter, float Advance, float X, float Y);

    readonly record struct Key(string Source, Font Font, float Size, bool IsBold, bool IsItalic, bool HasMarkup, bool HasWideSigns)
    {
        public override int GetHashCode() => Source.GetHashCode();
    }

    const float SpaceWidth = 0.26f;

    /// <summary>Number of texts that are kept in the cache, and greatest length of such a text, including its tags.</summary>
    const int MostKnown = 2000, LongestKnown = 100;

    static readonly Dictionary<Key, ShapedText> Known = [];
    static readonly Buffer Shaper = new();
    static readonly UnicodeFunctions Unicode = UnicodeFunctions.Default;
    static Script[] _scripts = new Script[64];

    readonly float _size;
    readonly bool _isBold;
    Glyph[] _glyphs = [];
    int _glyphCount;
    Font _font;

    static ShapedText() => Fonts.Changed += Known.Clear;

    ShapedText(string source, in TextSettings settings)
    {
        Text = new(source.Length);
        _size = settings.Size;
        _font = settings.Font;
        _isBold = settings.IsBold || _font.IsAlwaysBold;
        Markup.Parse(source, new TextStyle(null, 0, false, settings.IsItalic), settings.HasMarkup, Text);
        ChooseFont();
        ChooseFaces();
        ChooseLevels();
        var letters = Text.Letters;
        for (var start = 0; start < letters.Length;)
        {
            var end = start + 1;
            while (end < letters.Length && IsOneRun(letters[start], letters[end]) && _scripts[start] == _scripts[end]
                && Text.Characters[end] != '\n' && Text.Characters[start] != '\n')
                end++;
            if (Text.Characters[start] == '\n')
                letters[start].StartsCluster = true;
            else
                ShapeRun(start, end);
            start = end;
        }
    }

    public static ShapedText Empty { get; } = new("", new());

    public TextBuffer Text { get; }
    public List<Run> Runs { get; } = new(1);
    public ReadOnlySpan<Glyph> Glyphs => _glyphs.AsSpan(0, _glyphCount);

    /// <summary>Font face that most letters of the text use.</summary>
    public FontFace Face => _font.Face(_isBold);

    /// <summary>Factor for the size of the letters, which makes a replacement font look as large as the requested one.</summary>
    public float SizeFactor { get; private set; } = 1;

    /// <summary>Whether the text has letters, such as Thai ones, that need more space between lines.</summary>
    public bool IsTall { get; private set; }

    /// <summary>Size of letters with a certain style, as a multiple of the text's size.</summary>
    public float RelativeSize(int style) => Text.Styles[style].Size is > 0 and var own ? own / _size : 1;

    public static ShapedText Of(string source, in TextSettings settings)
    {
        if (source.Length > LongestKnown)
            return new(source, settings);
        var key = new Key(source, settings.Font, settings.Size, settings.IsBold, settings.IsItalic, settings.HasMarkup, Markup.HasWideSigns);
        if (Known.TryGetValue(key, out var known))
            return known;
        if (Known.Count == MostKnown)
            Known.Clear();
        return Known[key] = new(source, settings);
    }

    static bool IsOneRun(in Letter a, in Letter b) => a.Face == b.Face && a.Level == b.Level && a.Style == b.Style;

    // Whether to add a little space between a name and its value. The game assembles some texts without a space: "Level:5", "Plum x3",
    // "Duels(3)", "■Team". Times such as "12:30" stay as they are.
    bool WantsAirAfter(int at)
    {
        var text = Text.Characters;
        if (at + 1 >= text.Length)
            return false;
        var next = text[at + 1];
        return text[at] switch
        {
            ':' => at > 0 && char.IsLetter(text[at - 1]) && (char.IsLetterOrDigit(next) || next is '+' or '-'),
            '■' => char.IsLetterOrDigit(next),
            'x' or '×' => char.IsAsciiDigit(next) && (at == 0 || char.IsWhiteSpace(text[at - 1])),
            var c => next == '(' && char.IsLetter(c) && at + 2 < text.Length && char.IsAsciiDigit(text[at + 2]),
        };
    }

    /// <summary>
    /// Uses another font for the whole text if the chosen one lacks a single letter and has a replacement for whole texts. The font for
    /// titles has one.
    /// </summary>
    void ChooseFont()
    {
        if (_font.WholeFallback is not { } other)
            return;
        var face = Face;
        for (var i = 0; i < Text.Count;)
        {
            var (c, units) = Text.At(i);
            if (!IsInvisible(c) && !face.Has(c))
            {
                SizeFactor = _font.FallbackScale;
                _font = other;
                return;
            }
            i += units;
        }
    }

    void ChooseFaces()
    {
        var letters = Text.Letters;
        if (_scripts.Length < letters.Length)
            _scripts = new Script[letters.Length * 2];
        Script script = Script.Latin;
        var before = 0;
        for (var i = 0; i < letters.Length;)
        {
            var (c, units) = Text.At(i);
            ref var letter = ref letters[i];
            var bold = _isBold || Text.Styles[letter.Style].IsBold;
            var own = _font.Face(bold);
            letter.IsBlank = LineBreaks.IsBlank(c);
            letter.MayBreakBefore = i > 0 && LineBreaks.MayBreakBetween(before, c);
            letter.StartsPhrase = letter.MayBreakBefore && LineBreaks.StartsPhrase(before, c) && !LineBreaks.LeadsOn(Text.Characters[..i]);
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
                if (i > 0 && (isMark || IsInvisible(c)))
                    letter.Face = letters[i - 1].Face;
                else if (IsInvisible(c) || own.Has(c))
                    letter.Face = own.Number;
                else if (Fonts.For(c, bold) is { } other)
                    letter.Face = other.Number;
                else
                {
                    letter.Face = own.Number;
                    if (LookAlike(c) is { } sign)
                        Text.Replace(i, sign);
                }
                IsTall |= c is >= 0x0900 and < 0x0E80;
            }
            _scripts[i] = script;
            if (units == 2)
            {
                letters[i + 1].Face = letter.Face;
                _scripts[i + 1] = script;
            }
            before = c;
            i += units;
        }
    }

    // Returns a similar character for Japanese dots and dashes, which also occur in English texts. Not every system has a Japanese font.
    static char? LookAlike(int c) => c switch
    {
        '・' => '·',
        '～' => '–',
        _ => null,
    };

    static bool IsInvisible(int c) =>
        LineBreaks.IsBlank(c) || c is 0xA0 or 0x2007 or 0x202F or >= 0xFE00 and <= 0xFE0F
        || c >= 0x80 && CharUnicodeInfo.GetUnicodeCategory(c) is UnicodeCategory.Format or UnicodeCategory.Control;

    void ChooseLevels()
    {
        var hasLeft = false;
        foreach (var c in Text.Characters)
            hasLeft |= c >= 0x590 && (Bidi.IsRightToLeft(c) || char.IsSurrogate(c));
        if (!hasLeft)
            return;
        for (var start = 0; start < Text.Count;)
        {
            var length = Text.Characters[start..].IndexOf('\n');
            var end = length < 0 ? Text.Count : start + length;
            Bidi.Resolve(Text, start, end);
            if (length >= 0)
                Text.Letters[end].Level = 0;
            start = end + 1;
        }
    }

    void ShapeRun(int start, int end)
    {
        var letters = Text.Letters;
        var first = letters[start];
        var face = Fonts.Get(first.Face);
        Shaper.ClearContents();
        Shaper.AddUtf16(Text.Characters, start, end - start);
        Shaper.Direction = first.Level % 2 == 1 ? Direction.RightToLeft : Direction.LeftToRight;
        Shaper.Script = _scripts[start];
        face.Shaper.Shape(Shaper);
        var infos = Shaper.GetGlyphInfoSpan();
        var positions = Shaper.GetGlyphPositionSpan();
        var size = RelativeSize(first.Style);
        Runs.Add(new(start, end, _glyphCount, infos.Length, first.Face, first.Level, first.Style));
        if (_glyphs.Length < _glyphCount + infos.Length)
            Array.Resize(ref _glyphs, _glyphCount + infos.Length);
        for (var i = 0; i < infos.Length; i++)
        {
            var at = (int)infos[i].Cluster;
            var advance = positions[i].XAdvance * face.Unit * size;
            if (WantsAirAfter(at))
                advance += SpaceWidth * size;
            _glyphs[_glyphCount++] = new((ushort)infos[i].Codepoint, at, advance, positions[i].XOffset * face.Unit * size, positions[i].YOffset * face.Unit * size);
            letters[at].Width += advance;
            letters[at].StartsCluster = true;
        }
    }
}
