using System.Globalization;
using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>Reads a score: its instruments, its sections of notes, and the order in which they are played.</summary>
public sealed class ScoreReader
{
    public const string Ending = ".score";

    static readonly Dictionary<string, ScoreKind> Kinds = new() { ["music"] = ScoreKind.Music, ["surround"] = ScoreKind.Surround, ["effect"] = ScoreKind.Effect };

    readonly string _content;
    readonly Action<TextFault> _report;
    readonly Score _score = new();
    readonly Dictionary<string, Instrument> _instruments = [];
    readonly Dictionary<string, Section> _sections = [];
    readonly List<(SourceLine Line, string Section)> _order = [];
    readonly Section _start;
    Instrument? _instrument;
    Section _section;

    ScoreReader(string content, string path, Action<TextFault> report)
    {
        _content = content;
        _report = report;
        var line = new SourceLine(FileOf(path), 1, "C");
        _section = _start = new() { Line = line, Unit = 0.25f, Bar = 0, Key = Key.Read(line) };
    }

    public static string FileOf(string path) => $"sounds/{path}{Ending}";

    /// <summary>Returns the kind of a score, which is the first word of its file.</summary>
    public static ScoreKind KindOf(string content, string path) =>
        SourceLine.Read(content, FileOf(path)).FirstOrDefault() is { } line ? Kinds.GetValueOrDefault(line.Kind, ScoreKind.Effect) : ScoreKind.Effect;

    public static Score Read(string content, string path, Action<TextFault> report)
    {
        var reader = new ScoreReader(content, path, report);
        reader.ReadFile(FileOf(path));
        reader.Play();
        return reader._score;
    }

    void ReadFile(string file)
    {
        var number = 0;
        foreach (var text in File.ReadLines(Path.Combine(_content, file)))
        {
            // In scores, a # begins a comment only at the start of a line or after a blank; within a word it is a sharp. SourceLine would
            // take both for comments.
            var remark = text.StartsWith('#') ? 0 : text.IndexOf(" #", StringComparison.Ordinal);
            var plain = remark < 0 ? text : text[..remark];
            var notes = plain.IndexOfAny([':', '~']);
            var line = new SourceLine(file, ++number, notes < 0 ? plain.Replace("#", "^") : plain[..notes]);
            try
            {
                if (notes >= 0)
                    ReadNotes(line, plain[notes] == '~', plain[(notes + 1)..]);
                else if (!line.IsEnd)
                    ReadLine(line);
            }
            catch (TextFault fault)
            {
                _report(fault);
            }
        }
    }

    void ReadLine(SourceLine line)
    {
        var word = line.Word("");
        if (Kinds.TryGetValue(word, out var kind))
            _score.Kind = kind;
        else if (word == "use")
            Use(line);
        else if (word == "instrument")
            ReadInstrument(line);
        else if (word == "section")
            ReadSection(line);
        else if (word == "play")
            while (!line.IsEnd)
                _order.Add((line, line.Word("")));
        else if (word == "level")
            _score.Level = line.Float("The level");
        else if (word == "room")
        {
            _score.RoomTime = line.Positive("The time");
            _score.RoomSoftness = Math.Clamp(line.Float("The softness"), 0, 0.95f);
        }
        else if ((_instrument is null || !InstrumentText.Read(line, _instrument)) && !ReadSetting(line, word))
            throw line.Fault($"Nobody understands '{word}'.");
    }

    void Use(SourceLine line)
    {
        var file = FileOf(line.Word("The path"));
        if (!File.Exists(Path.Combine(_content, file)))
            throw line.Fault($"There is no {file}.");
        ReadFile(file);
        _instrument = null;
    }

    /// <summary>Reads an instrument: "instrument NAME [like OTHER]".</summary>
    void ReadInstrument(SourceLine line)
    {
        var name = line.Word("The instrument's name");
        _instrument = line.Has("like") ? Find(line, line.Word("The other instrument")).Copy(name) : new() { Name = name };
        _instruments[name] = _instrument;
    }

    Instrument Find(SourceLine line, string name) => _instruments.GetValueOrDefault(name) ?? throw line.Fault($"There is no instrument '{name}'.");

    /// <summary>Joins the sections of the score in the order in which they are played.</summary>
    void Play()
    {
        if (_start.Parts.Count > 0)
            _sections[""] = _start;
        var played = new Dictionary<string, SectionPlayer>();
        foreach (var (name, section) in _sections)
        {
            try
            {
                played[name] = new(section, _score.Kind == ScoreKind.Music);
            }
            catch (TextFault fault)
            {
                _report(fault);
            }
        }
        if (_order.Count == 0)
            _order.AddRange(_sections.Select(section => (section.Value.Line, section.Key)));
        foreach (var (line, name) in _order)
        {
            if (!_sections.ContainsKey(name))
                _report(line.Fault($"There is no section '{name}'."));
            if (!played.TryGetValue(name, out var section))
                continue;
            _score.Notes.AddRange(section.Notes.Select(note => note with { Start = note.Start + _score.Length }));
            _score.Length += section.Seconds;
        }
        if (_score.Notes.Count == 0)
            _report(_start.Line.Fault("There is nothing to play."));
    }

    // Settings above the first section apply to all sections.

    bool ReadSetting(SourceLine line, string word)
    {
        switch (word)
        {
            case "tempo": _section.Unit = 30 / line.Positive("The tempo"); break;
            case "unit": _section.Unit = line.Positive("The time"); break;
            case "bar": _section.Bar = line.Positive("The length of a bar"); break;
            case "key": _section.Key = Key.Read(line); break;
            case "shift": _section.Shift = (int)line.Float("The semitones"); break;
            case "volume": (_section.Volume, _section.VolumeAtEnd) = Volumes(line, line.Word("The volume")); break;
            case "without":
                while (!line.IsEnd)
                    if (line.Word("") is var part && !_section.Parts.Remove(part))
                        throw line.Fault($"Nobody plays '{part}' here.");
                break;
            default: return false;
        }
        return true;
    }

    /// <summary>Reads a section: "section NAME [= OTHER]".</summary>
    void ReadSection(SourceLine line)
    {
        var name = line.Word("The section's name");
        var other = _start;
        if (line.Has("=") && line.Word("The other section") is var model && !_sections.TryGetValue(model, out other))
            throw line.Fault($"There is no section '{model}' above.");
        _section = other.Copy(line);
        _instrument = null;
        if (!_sections.TryAdd(name, _section))
            throw line.Fault($"There is a section '{name}' already.");
    }

    /// <summary>
    /// Reads notes: "INSTRUMENT[/PART] [+OCTAVES] [VOLUME[-VOLUME]] [close] : NOTES". With ~ instead of the colon the notes follow the
    /// chords. Several lines for the same instrument continue each other. In a variation of a section, the first such line replaces the
    /// notes of the original.
    /// </summary>
    void ReadNotes(SourceLine line, bool followsChords, string notes)
    {
        var name = line.Word("The instrument");
        var isFirst = _section.Own.Add(name);
        if (name == "chords")
        {
            if (isFirst)
                _section.Chords.Clear();
            _section.Chords.Add((line, notes));
            return;
        }
        if (isFirst)
            _section.Parts[name] = ReadPart(line, Find(line, name.Split('/')[0]), followsChords);
        _section.Parts[name].Lines.Add((line, notes));
    }

    static Part ReadPart(SourceLine line, Instrument instrument, bool followsChords)
    {
        var octave = 0;
        var isClose = false;
        var from = 1f;
        var to = 1f;
        while (!line.IsEnd)
        {
            var word = line.Word("");
            if (word == "close")
                isClose = true;
            else if (word[0] is '+' or '-' && int.TryParse(word, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var octaves))
                octave = octaves;
            else
                (from, to) = Volumes(line, word);
        }
        return new() { Instrument = instrument, Octave = octave, IsClose = isClose, Volume = from, VolumeAtEnd = to, FollowsChords = followsChords };
    }

    static (float From, float To) Volumes(SourceLine line, string word)
    {
        var parts = word.Split('-');
        var volumes = parts.Select(part => float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var volume) ? volume : -1).ToArray();
        return volumes.Length <= 2 && volumes.All(volume => volume >= 0) ? (volumes[0], volumes[^1]) : throw line.Fault($"'{word}' is neither an octave nor a volume.");
    }
}
