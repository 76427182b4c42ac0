namespace ContentTool.Sounds;

public enum ScoreKind
{
    /// <summary>Wide, and begins anew at its end.</summary>
    Music,

    /// <summary>Heard from a place, and begins anew at its end.</summary>
    Surround,

    /// <summary>Heard once; its length is that of what sounds in it.</summary>
    Effect,
}

/// <summary>One tone of an instrument. Times in seconds, pitch in semitones; 69 is the A of 440 Hertz.</summary>
public readonly record struct Note(Instrument Instrument, float Start, float Length, float Pitch, float Velocity, float From = 0, float Glide = 0);

/// <summary>All that is to be played, in plain notes.</summary>
public sealed class Score
{
    public ScoreKind Kind { get; set; } = ScoreKind.Effect;
    public float Length { get; set; }
    public List<Note> Notes { get; } = [];

    /// <summary>Decibels above or below what is usual for its kind.</summary>
    public float Level { get; set; }

    /// <summary>Seconds until the room is silent again.</summary>
    public float RoomTime { get; set; } = 1.6f;

    /// <summary>How much the walls swallow, 0 to 1.</summary>
    public float RoomSoftness { get; set; } = 0.35f;
}
