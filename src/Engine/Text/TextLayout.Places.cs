namespace Engine;

/// <summary>
/// A visible character: its position in the text including tags, and its rectangle, measured from the lower left corner of the text's box.
/// </summary>
public readonly record struct TextCharacter(int Source, Vector2 Min, Vector2 Max);

public sealed partial class TextLayout
{
    /// <summary>All visible characters in reading order, without tags and spaces.</summary>
    public IEnumerable<TextCharacter> Characters
    {
        get
        {
            for (var line = 0; line < _lines.Count; line++)
            {
                for (var i = _spans[line].Start; i < _text.Count && _text.Letters[i].Source < _lines[line].End; i++)
                {
                    var letter = _text.Letters[i];
                    if (!letter.StartsCluster || letter.IsBlank)
                        continue;
                    var left = _lefts[i];
                    var bottom = _lines[line].Baseline - MainFace.Descent * Size;
                    yield return new(letter.Source, new(left, bottom), new(left + letter.Width * Size, bottom + LineHeight * Size));
                }
            }
        }
    }

    /// <summary>Height of the caret, and of a marking behind selected letters.</summary>
    public float CaretHeight => LineHeight * Size;

    /// <summary>
    /// Returns the lower and upper edge of the line at a height in the text's box. Between two lines, both values are the given height.
    /// </summary>
    public (float Bottom, float Top) LineAt(float height)
    {
        foreach (var line in _lines)
        {
            var bottom = line.Baseline - MainFace.Descent * Size;
            if (bottom < height && height < bottom + CaretHeight)
                return (bottom, bottom + CaretHeight);
        }
        return (height, height);
    }

    /// <summary>Returns the lower end of the caret when it stands before a character of the text.</summary>
    public Vector2 CaretAt(int source)
    {
        var line = _lines.Count - 1;
        while (line > 0 && _lines[line].Start > source)
            line--;
        if (line < 0)
            return Vector2.Zero;
        var span = _spans[line];
        var bottom = _lines[line].Baseline - MainFace.Descent * Size;
        var last = -1;
        for (var i = span.Start; i < span.Next; i++)
        {
            var letter = _text.Letters[i];
            if (!letter.StartsCluster || _text.Characters[i] == '\n')
                continue;
            if (letter.Source >= source)
                return new(_lefts[i] + (letter.Level % 2 == 1 ? letter.Width * Size : 0), bottom);
            last = i;
        }
        if (last < 0)
            return new(LineLeft(line), bottom);
        var end = _text.Letters[last];
        return new(_lefts[last] + (end.Level % 2 == 1 ? 0 : end.Width * Size), bottom);
    }

    /// <summary>Returns the position in the text at which the caret is nearest to a point.</summary>
    public int IndexAt(Vector2 point)
    {
        if (_lines.Count == 0)
            return 0;
        var line = 0;
        while (line < _lines.Count - 1 && point.Y < _lines[line].Baseline - MainFace.Descent * Size)
            line++;
        var span = _spans[line];
        var best = _lines[line].Start;
        var distance = float.PositiveInfinity;
        for (var i = span.Start; i <= span.Next; i++)
        {
            if (i < _text.Count && !_text.Letters[i].StartsCluster || i == span.Next && i > span.Start && _text.Characters[i - 1] == '\n')
                continue;
            var source = SourceOf(i);
            var away = MathF.Abs(CaretAt(source).X - point.X);
            if (i == span.Next && line < _lines.Count - 1 || away >= distance)
                continue;
            best = source;
            distance = away;
        }
        return best;
    }

    float LineLeft(int line) => ((int)_settings.Alignment % 3) switch
    {
        _ when !float.IsFinite(_box.X) => 0,
        0 => 0,
        1 => (_box.X - _lines[line].Width) / 2,
        _ => _box.X - _lines[line].Width,
    };
}
