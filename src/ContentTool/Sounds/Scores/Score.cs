namespace ContentTool.Sounds;

public enum ScoreKind
{
    /// <summary>Stereo music that is played in a loop.</summary>
    Music,

    /// <summary>Ambient sound of a map that is played in a loop.</summary>
    Surround,

    /// <summary>Sound that is played once. Its length depends on how long its notes can be heard.</summary>
    Effect,
}

/// <summary>A note that an instrument plays. Times are in seconds and pitches in semitones; 69 is the A of 440 Hertz.</summary>
public readonly record struct Note(Instrument Instrument, float Start, float Length, float Pitch, float Velocity, float From = 0, float Glide = 0);

/// <summary>All notes of a piece of music or a sound, ready to be played.</summary>
public sealed class Score
{
    public ScoreKind Kind { get; set; } = ScoreKind.Effect;
    public float Length { get; set; }
    public List<Note> Notes { get; } = [];

    /// <summary>Loudness in decibels, relative to the usual loudness of this kind of score.</summary>
    public float Level { get; set; }

    /// <summary>Seconds until the reverberation of the room has died away.</summary>
    public float RoomTime { get; set; } = 1.6f;

    /// <summary>Share of the sound that the room's walls absorb, from 0 to 1.</summary>
    public float RoomSoftness { get; set; } = 0.35f;
}
