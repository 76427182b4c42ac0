namespace ContentTool.Sounds;

public enum Source { Wave, Choir, String, Noise, Crackle, Drops }

public enum Pass { All, Low, Band, High }

/// <summary>One of the sounds that are mixed into an instrument, and how it changes over time. Times are in seconds.</summary>
public sealed class Layer
{
    public Source Source { get; init; }

    /// <summary>Strengths of the harmonics, beginning with the lowest one.</summary>
    public float[] Partials { get; init; } = [1];

    public float Level { get; init; } = 1;

    /// <summary>For plucked strings, the seconds until they are silent. For crackling and drops, their number per second.</summary>
    public float Amount { get; init; }

    /// <summary>Brightness of plucked strings, from 0 to 1.</summary>
    public float Bright { get; init; }

    public float Ratio { get; set; } = 1;

    /// <summary>Fixed frequency in Hertz that does not depend on the note; 0 if the note decides.</summary>
    public float Hertz { get; set; }

    public float Attack { get; set; } = 0.005f;
    public float Decay { get; set; } = 1;
    public float Sustain { get; set; } = 1;
    public float Release { get; set; } = 0.1f;

    /// <summary>Pitch bend: semitones by which the pitch differs at the beginning of a note.</summary>
    public float Bend { get; set; }

    public float BendTime { get; set; } = 0.1f;

    public float VibratoRate { get; set; }
    public float VibratoDepth { get; set; }
    public float VibratoDelay { get; set; }

    public Pass Pass { get; set; }

    /// <summary>Cutoff frequency of the filter, in Hertz or as a multiple of the note's frequency.</summary>
    public float Cutoff { get; set; }

    public bool FollowsPitch { get; set; }
    public float Resonance { get; set; } = 0.7f;

    /// <summary>Octaves by which the filter's cutoff frequency differs at the beginning of a note.</summary>
    public float Sweep { get; set; }

    public float SweepTime { get; set; } = 0.1f;

    /// <summary>Random changes of the filter and the loudness: how many per second, and by how many octaves.</summary>
    public float WanderRate { get; set; }

    public float WanderDepth { get; set; }

    /// <summary>Number of musicians who play each note together, slightly out of tune with each other.</summary>
    public int Players { get; set; } = 1;

    public float Cents { get; set; }

    /// <summary>
    /// A second tone that modulates the frequency of the first one: ratio between both frequencies, strength, and how fast it fades.
    /// </summary>
    public float ShakeRatio { get; set; }

    public float ShakeDepth { get; set; }
    public float ShakeDecay { get; set; } = 1;
}
