namespace ContentTool.Sounds;

public enum Source { Wave, Choir, String, Noise, Crackle, Drops }

public enum Pass { All, Low, Band, High }

/// <summary>One of the sounds of which an instrument consists, with its changes over time. Times are in seconds.</summary>
public sealed class Layer
{
    public Source Source { get; init; }

    /// <summary>Strengths of the partial tones, from the lowest one on.</summary>
    public float[] Partials { get; init; } = [1];

    public float Level { get; init; } = 1;

    /// <summary>For plucked strings, the seconds until they are silent; for crackle and drops, their number per second.</summary>
    public float Amount { get; init; }

    /// <summary>Brightness of plucked strings, from 0 to 1.</summary>
    public float Bright { get; init; }

    public float Ratio { get; set; } = 1;

    /// <summary>Fixed frequency in Hertz, whatever note is played; 0 for none.</summary>
    public float Hertz { get; set; }

    public float Attack { get; set; } = 0.005f;
    public float Decay { get; set; } = 1;
    public float Sustain { get; set; } = 1;
    public float Release { get; set; } = 0.1f;

    /// <summary>Semitones by which the pitch is off at the beginning of a note.</summary>
    public float Bend { get; set; }

    public float BendTime { get; set; } = 0.1f;

    public float VibratoRate { get; set; }
    public float VibratoDepth { get; set; }
    public float VibratoDelay { get; set; }

    public Pass Pass { get; set; }

    /// <summary>Frequency of the filter, in Hertz or as a multiple of the played pitch.</summary>
    public float Cutoff { get; set; }

    public bool FollowsPitch { get; set; }
    public float Resonance { get; set; } = 0.7f;

    /// <summary>Octaves by which the filter is off at the beginning of a note.</summary>
    public float Sweep { get; set; }

    public float SweepTime { get; set; } = 0.1f;

    /// <summary>Random changes of filter and loudness: how often a second, and by how many octaves.</summary>
    public float WanderRate { get; set; }

    public float WanderDepth { get; set; }

    /// <summary>Number of players, who are never quite in tune with each other.</summary>
    public int Players { get; set; } = 1;

    public float Cents { get; set; }

    /// <summary>A second tone that modulates the first one: its relative pitch, its strength, and how soon it fades.</summary>
    public float ShakeRatio { get; set; }

    public float ShakeDepth { get; set; }
    public float ShakeDecay { get; set; } = 1;
}
