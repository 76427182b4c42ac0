using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class TextLayout
{
    /// <summary>Letters of one line. Spaces at the end of the line are not included, because they may extend beyond the edge.</summary>
    readonly record struct Span(int Start, int End, int Next, float Width, float Scale);

    /// <summary>
    /// Least distance between lines of Thai and Hindi letters, as a multiple of the letter height. With less, their marks would touch.
    /// </summary>
    const float TallLine = 1.5f;

    const float Tolerance = 0.01f;

    /// <summary>
    /// Share of a line that must be filled before the line may end early to keep the next phrase together. It may also end early if
    /// otherwise only a few letters would be on the next line.
    /// </summary>
    const float FullEnough = 0.7f;
    const int FewLetters = 5;

    /// <summary>Share of a line that must be filled before the line may end early to keep a word together.</summary>
    const float FullEnoughForWord = 0.5f;

    readonly List<Span> _spans = new(1);
    bool _brokeWord, _endedEarly;

    FontFace MainFace => _shape.Face;

    /// <summary>Height of one line for text of size 1.</summary>
    float LineHeight => MainFace.Ascent + MainFace.Descent;

    float LineStep => Math.Max(LineHeight * _settings.LineSpacing, _shape.IsTall ? TallLine : 0);

    /// <summary>Finds the largest size at which the whole text fits. The size shrinks in whole steps, down to the given limit.</summary>
    void Shrink(float smallest)
    {
        var low = smallest;
        var high = Size;
        if (Fits(high))
            return;
        while (high - low > 1)
        {
            var middle = MathF.Round((low + high) / 2);
            if (Fits(middle))
                low = middle;
            else
                high = middle;
        }
        Size = low;
    }

    bool Fits(float size)
    {
        BreakLines(size);
        return !_brokeWord && Widest * size <= _box.X + Tolerance && HeightOf(_spans.Count) * size <= _box.Y + Tolerance;
    }

    /// <summary>Width of the longest line for text of size 1.</summary>
    float Widest
    {
        get
        {
            var widest = 0f;
            foreach (ref readonly var span in CollectionsMarshal.AsSpan(_spans))
                widest = Math.Max(widest, span.Width);
            return widest;
        }
    }

    /// <summary>Height of this number of lines for text of size 1.</summary>
    float HeightOf(int lines)
    {
        var height = lines == 0 ? 0 : LineHeight;
        for (var i = 0; i < lines; i++)
            height += i == 0 ? (_spans[i].Scale - 1) * LineHeight : LineStep * _spans[i].Scale;
        return height;
    }

    void BreakLines(float size)
    {
        BreakLines(size, FullEnough);
        if (_endedEarly && HeightOf(_spans.Count) * size > _box.Y + Tolerance)
            BreakLines(size, float.PositiveInfinity);
    }

    void BreakLines(float size, float fullEnough)
    {
        _spans.Clear();
        _brokeWord = false;
        _endedEarly = false;
        var widest = _settings.Wraps ? (_box.X + Tolerance) / size : float.PositiveInfinity;
        var start = 0;
        do
            start = BreakLine(start, widest, widest * fullEnough);
        while (start < _text.Count);
        if (_text.Count > 0 && _text.Characters[^1] == '\n')
            _spans.Add(new(_text.Count, _text.Count, _text.Count, 0, 1));
    }

    int BreakLine(int start, float widest, float enough)
    {
        var letters = _text.Letters;
        var width = 0f;
        var chance = -1;
        var phrase = -1;
        var phraseWidth = 0f;
        var at = start;
        for (; at < letters.Length && _text.Characters[at] != '\n'; at++)
        {
            ref var letter = ref letters[at];
            if (!letter.StartsCluster)
                continue;
            if (letter.MayBreakBefore && at > start)
            {
                chance = at;
                if (letter.StartsPhrase)
                {
                    phrase = at;
                    phraseWidth = width;
                }
            }
            if (width + letter.Width > widest && !letter.IsBlank && at > start)
            {
                _brokeWord |= chance < 0;
                var needed = enough < widest && chance > 0 && CutsWord(chance) ? widest * FullEnoughForWord : enough;
                var isEarly = phrase >= 0 && phrase != chance && (phraseWidth >= needed || enough < widest && IsNearEnd(chance));
                _endedEarly |= isEarly;
                var end = isEarly ? phrase : chance < 0 ? at : chance;
                Add(start, end, end);
                return end;
            }
            width += letter.Width;
        }
        var next = Math.Min(at + 1, letters.Length);
        Add(start, at, next);
        return next;
    }

    bool CutsWord(int at) => LineBreaks.IsHiragana(_text.Characters[at - 1]) || LineBreaks.IsHiragana(_text.Characters[at]);

    bool IsNearEnd(int at)
    {
        var rest = _text.Characters[at..];
        var end = rest.IndexOf('\n');
        return (end < 0 ? rest.Length : end) <= FewLetters;
    }

    void Add(int start, int end, int next)
    {
        var letters = _text.Letters;
        while (end > start && letters[end - 1].IsBlank)
            end--;
        var width = 0f;
        var scale = 0f;
        for (var i = start; i < end; i++)
        {
            width += letters[i].Width;
            scale = Math.Max(scale, _shape.RelativeSize(letters[i].Style));
        }
        _spans.Add(new(start, end, next, width, scale == 0 ? 1 : scale));
    }
}
