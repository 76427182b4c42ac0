using ContentTool.Build;

namespace ContentTool.Sounds;

/// <summary>Notes of one instrument in a section.</summary>
public sealed class Part
{
    public required Instrument Instrument { get; init; }
    public int Octave { get; init; }
    public float Volume { get; init; } = 1;
    public float VolumeAtEnd { get; init; } = 1;

    /// <summary>Whether the notes follow the chords. They are written as if every chord were C.</summary>
    public bool FollowsChords { get; init; }

    /// <summary>Whether the notes of each chord are moved by octaves so that they are close together.</summary>
    public bool IsClose { get; init; }

    public List<(SourceLine Line, string Notes)> Lines { get; } = [];
}

/// <summary>A section of a score: some bars that can be played several times.</summary>
public sealed class Section
{
    public required SourceLine Line { get; init; }

    /// <summary>Length of an eighth in seconds.</summary>
    public required float Unit { get; set; }

    /// <summary>Number of eighths in a bar; 0 for sounds without bars.</summary>
    public required float Bar { get; set; }

    public required Key Key { get; set; }
    public int Shift { get; set; }
    public float Volume { get; set; } = 1;
    public float VolumeAtEnd { get; set; } = 1;

    /// <summary>Names of the parts that were written for this section and not copied from another one.</summary>
    public HashSet<string> Own { get; } = [];

    public List<(SourceLine Line, string Names)> Chords { get; private set; } = [];
    public Dictionary<string, Part> Parts { get; private set; } = [];

    /// <summary>Returns a copy of the section, from which a variation is made.</summary>
    public Section Copy(SourceLine line) => new()
    {
        Line = line, Unit = Unit, Bar = Bar, Key = Key, Shift = Shift, Volume = Volume, VolumeAtEnd = VolumeAtEnd, Chords = [.. Chords], Parts = new(Parts),
    };
}
