using ContentTool.Build;
using System.Globalization;

namespace ContentTool.Sounds;

/// <summary>
/// A note as written in a score. Start and Length are in eighths. Letter is 0 for C, and -1 for the instrument's default pitch. Late is the
/// number of grace notes before this note, and Tone its index in a chord.
/// </summary>
public readonly record struct Written(float Start, float Length, int Letter, int Octave, int? Accidental, float Loud, bool IsShort, int Late, int Tone);

/// <summary>Reads notes: letters with their lengths, such as "A2 d3 e f2 | [ceg]4 z4".</summary>
public sealed class NoteText(float bar)
{
    readonly List<Written> _notes = [];
    SourceLine _line = null!;
    string _text = "";
    int _at, _tripletsLeft;
    List<int> _tied = [];

    public IReadOnlyList<Written> Notes => _notes;

    /// <summary>Length of all notes read so far, in eighths.</summary>
    public float Length { get; private set; }

    char Now => _at < _text.Length ? _text[_at] : '\0';

    public void Read(SourceLine line, string text)
    {
        _line = line;
        _text = text;
        _at = 0;
        while (_at < _text.Length)
        {
            if (Has('|'))
                CheckBar();
            else if (Has('('))
            {
                if (!Has('3'))
                    throw line.Fault("Only groups of three, written (3abc, are known.");
                _tripletsLeft = 3;
            }
            else if (!char.IsWhiteSpace(Now))
                ReadNote();
            else
                _at++;
        }
        CheckBar();
    }

    void CheckBar()
    {
        var rest = bar > 0 ? Length % bar : 0;
        if (rest <= 0.01f || rest >= bar - 0.01f)
            return;
        var place = _at < _text.Length ? $"Before '{_text[_at..].Trim()}' the" : "The last";
        throw _line.Fault(string.Create(CultureInfo.InvariantCulture, $"{place} bar holds {rest:0.##} eighths, not {bar}."));
    }

    void ReadNote()
    {
        var late = 0;
        if (Has('{'))
            while (!Has('}'))
                _notes.Add(ReadTone() with { Loud = 0.8f, Late = late++ });
        var loud = Has('!') ? 1.3f : 1;
        var isShort = Has('.');

        var first = _notes.Count;
        var isRest = Has('z');
        if (Has('['))
            for (var tone = 0; !Has(']'); tone++)
                _notes.Add(ReadTone() with { Tone = tone });
        else if (!isRest)
            _notes.Add(ReadTone());
        var length = ReadLength();
        if (_tripletsLeft > 0)
        {
            _tripletsLeft--;
            length *= 2f / 3;
        }
        for (var i = first; i < _notes.Count; i++)
            _notes[i] = _notes[i] with { Length = length, IsShort = isShort, Loud = _notes[i].Loud * loud, Late = late };
        Length += length;
        Tie(first, length);
    }

    // A tied note is not played again, but makes the previous note longer.
    void Tie(int first, float length)
    {
        var last = new List<int>();
        for (var i = first; i < _notes.Count; i++)
        {
            var note = _notes[i];
            var before = _tied.FindIndex(t => _notes[t].Letter == note.Letter && _notes[t].Octave == note.Octave);
            if (before < 0)
            {
                last.Add(i);
                continue;
            }
            _notes[_tied[before]] = _notes[_tied[before]] with { Length = _notes[_tied[before]].Length + length };
            last.Add(_tied[before]);
            _notes.RemoveAt(i--);
        }
        _tied = Has('-') ? last : [];
    }

    Written ReadTone()
    {
        int? accidental = Has('^') ? 1 : Has('_') ? -1 : Has('=') ? 0 : null;
        var name = Now;
        var loud = 1f;
        _at++;
        var letter = "CDEFGABcdefgab".IndexOf(name);
        if (name is 'x' or 'X' or 'o')
            loud = name == 'X' ? 1.3f : name == 'o' ? 0.5f : 1;
        else if (letter < 0)
            throw _line.Fault(name == '\0' ? "The notes end too soon." : $"'{name}' is no note.");
        var octave = letter / 7;
        while (Now is '\'' or ',')
            octave += _text[_at++] == ',' ? -1 : 1;
        return new(Length, 0, letter < 0 ? -1 : letter % 7, octave, accidental, loud, false, 0, 0);
    }

    float ReadLength()
    {
        var length = ReadNumber() ?? 1;
        while (Has('/'))
            length /= ReadNumber() ?? 2;
        return float.IsFinite(length) ? length : throw _line.Fault("A length cannot be divided by 0.");
    }

    float? ReadNumber()
    {
        var start = _at;
        while (char.IsAsciiDigit(Now))
            _at++;
        return _at == start ? null : float.Parse(_text.AsSpan(start, _at - start), CultureInfo.InvariantCulture);
    }

    bool Has(char sign)
    {
        if (Now != sign)
            return false;
        _at++;
        return true;
    }
}
