using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>Turns the parts of a section into notes with times and pitches.</summary>
public sealed class SectionPlayer
{
    const float GraceTime = 0.065f;
    const int MiddleC = 60;

    readonly Section _section;
    readonly List<(float Start, Chord Chord)> _chords = [];
    readonly List<Note> _notes = [];
    readonly Dictionary<Part, float> _last = [];
    float _length;
    Chance _chance;

    public SectionPlayer(Section section, bool isMusic)
    {
        _section = section;
        // Shifts the notes of music slightly in time, because musicians never play exactly together.
        var drift = isMusic ? 0.005f : 0;
        _chance = new((uint)section.Line.Number);
        foreach (var (line, names) in section.Chords)
            ReadChords(line, names);
        var parts = section.Parts.Values.Select(part => (Part: part, Text: Read(part))).ToArray();
        if (_chords.Count == 0)
            _length = parts.Select(p => p.Text.Length).DefaultIfEmpty().Max();
        foreach (var (part, text) in parts)
            Play(part, text, drift);
    }

    /// <summary>Notes of the section, with times in seconds from its start.</summary>
    public IReadOnlyList<Note> Notes => _notes;

    public float Seconds => _length * _section.Unit;

    /// <summary>
    /// Reads chords, with | between bars. The chords of a bar have equal lengths, and a dot continues the previous chord.
    /// </summary>
    void ReadChords(SourceLine line, string names)
    {
        foreach (var bar in names.Split('|', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var words = bar.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (var i = 0; i < words.Length; i++)
                if (words[i] != ".")
                    _chords.Add((_length + i * _section.Bar / words.Length, Chord.Read(words[i]) ?? throw line.Fault($"There is no chord '{words[i]}'.")));
            _length += _section.Bar;
        }
    }

    NoteText Read(Part part)
    {
        var text = new NoteText(_section.Bar);
        foreach (var (line, notes) in part.Lines)
            text.Read(line, notes);
        return text;
    }

    /// <summary>Adds the notes of a part. A part that follows chords and is shorter than them is repeated until the chords end.</summary>
    void Play(Part part, NoteText text, float drift)
    {
        var rounds = _chords.Count == 0 ? 1 : text.Length > 0 ? _length / text.Length : 0;
        if (MathF.Abs(rounds - MathF.Round(rounds)) > 0.001f || rounds == 0)
            throw part.Lines[^1].Line.Fault($"{text.Length / _section.Bar} bars do not fill the {_length / _section.Bar} bars of the chords evenly.");
        for (var round = 0; round < (int)MathF.Round(rounds); round++)
            foreach (var note in text.Notes)
                Play(part, note with { Start = note.Start + round * text.Length }, drift);
    }

    void Play(Part part, Written note, float drift)
    {
        // A note that is held while the chord changes continues with a tone of the new chord.
        var next = part.FollowsChords ? _chords.Find(c => c.Start > note.Start + 0.001f && c.Start < note.Start + note.Length - 0.001f) : default;
        if (next.Chord is not null && Pitch(part, note, note.Start) != Pitch(part, note, next.Start))
        {
            Play(part, note with { Length = next.Start - note.Start }, drift);
            Play(part, note with { Start = next.Start, Length = note.Start + note.Length - next.Start }, drift);
            return;
        }
        var instrument = part.Instrument;
        var pitch = Pitch(part, note, note.Start);
        var before = _last.GetValueOrDefault(part);
        var delay = note.Late * GraceTime + note.Tone * instrument.Strum + drift * (1 + _chance.Next());
        var length = note.Length == 0 ? GraceTime : note.Length * _section.Unit * (note.IsShort ? 0.45f : 0.98f) - note.Late * GraceTime;
        _notes.Add(new(instrument, note.Start * _section.Unit + delay, Math.Max(0.02f, length), pitch,
            Loud(part, note.Start) * note.Loud * (1 + 10 * drift * _chance.Next()),
            before, before > 0 && before != pitch ? instrument.Glide : 0));
        _last[part] = pitch;
    }

    float Pitch(Part part, Written note, float at)
    {
        var octaves = 12 * (part.Octave + part.Instrument.Octave);
        if (note.Letter < 0)
            return MiddleC + octaves;
        if (!part.FollowsChords)
            return MiddleC + octaves + _section.Shift + 12 * note.Octave + _section.Key.Pitch(note.Letter, note.Accidental);
        var chord = _chords.FindLast(c => c.Start <= at + 0.001f).Chord;
        if (chord is null)
            throw part.Lines[0].Line.Fault("There is no chord that it could follow.");
        // Closely spaced notes always use the chord's root and leave the bass note to other instruments, because the bass note in place of
        // the root would make another chord.
        var pitch = chord.Pitch(note.Letter, note.Octave, note.Accidental ?? 0, _section.Key, hasBass: !part.IsClose);
        if (part.IsClose)
            pitch = (pitch + 29) % 12 - 5;
        return MiddleC + octaves + _section.Shift + pitch;
    }

    float Loud(Part part, float at)
    {
        var share = _length > 0 ? at / _length : 0;
        return float.Lerp(part.Volume, part.VolumeAtEnd, share) * float.Lerp(_section.Volume, _section.VolumeAtEnd, share);
    }
}
