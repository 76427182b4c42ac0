using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>What one instrument plays in a section.</summary>
public sealed class Part
{
    public required Instrument Instrument { get; init; }
    public int Octave { get; init; }
    public float Volume { get; init; } = 1;
    public float VolumeAtEnd { get; init; } = 1;

    /// <summary>Written as if every chord were C.</summary>
    public bool FollowsChords { get; init; }

    /// <summary>Tones of chords are moved by octaves so that they lie close together.</summary>
    public bool IsClose { get; init; }

    public List<(SourceLine Line, string Notes)> Lines { get; } = [];
}

/// <summary>Some bars that belong together, to be played once or often.</summary>
public sealed class Section
{
    public required SourceLine Line { get; init; }

    /// <summary>Seconds of an eighth.</summary>
    public required float Unit { get; set; }

    /// <summary>Eighths in a bar; 0 for sounds without bars.</summary>
    public required float Bar { get; set; }

    public required Key Key { get; set; }
    public int Shift { get; set; }
    public float Volume { get; set; } = 1;
    public float VolumeAtEnd { get; set; } = 1;

    /// <summary>What was written for this section itself, not taken from another one.</summary>
    public HashSet<string> Own { get; } = [];

    public List<(SourceLine Line, string Names)> Chords { get; private set; } = [];
    public Dictionary<string, Part> Parts { get; private set; } = [];

    /// <summary>The same once more, for a variation.</summary>
    public Section Copy(SourceLine line) => new()
    {
        Line = line, Unit = Unit, Bar = Bar, Key = Key, Shift = Shift, Volume = Volume, VolumeAtEnd = VolumeAtEnd, Chords = [.. Chords], Parts = new(Parts),
    };
}
