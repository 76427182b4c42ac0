using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>Reads a score: instruments, then sections of notes, then the order in which they are played.</summary>
public sealed partial class ScoreReader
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
        (_content, _report) = (content, report);
        var line = new SourceLine(FileOf(path), 1, "C");
        _section = _start = new() { Line = line, Unit = 0.25f, Bar = 0, Key = Key.Read(line) };
    }

    public static string FileOf(string path) => $"sounds/{path}{Ending}";

    /// <summary>What a score says it is, in its first word.</summary>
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
            // Sharps stand within words, remarks after a blank. A line of words would take both for remarks.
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
            (_score.RoomTime, _score.RoomSoftness) = (line.Positive("The time"), Math.Clamp(line.Float("The softness"), 0, 0.95f));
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

    /// <summary>instrument NAME [like OTHER]</summary>
    void ReadInstrument(SourceLine line)
    {
        var name = line.Word("The instrument's name");
        _instrument = line.Has("like") ? Find(line, line.Word("The other instrument")).Copy(name) : new() { Name = name };
        _instruments[name] = _instrument;
    }

    Instrument Find(SourceLine line, string name) => _instruments.GetValueOrDefault(name) ?? throw line.Fault($"There is no instrument '{name}'.");

    /// <summary>Puts the sections together.</summary>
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
}
