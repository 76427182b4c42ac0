namespace ContentTool.Sounds;

public enum Source { Wave, Choir, String, Noise, Crackle, Drops }

public enum Pass { All, Low, Band, High }

/// <summary>One voice of an instrument: what sounds, and how it begins, moves and ends. Times in seconds.</summary>
public sealed class Layer
{
    public Source Source { get; init; }

    /// <summary>How strong the tones are that sound together, from the lowest on.</summary>
    public float[] Partials { get; init; } = [1];

    public float Level { get; init; } = 1;

    /// <summary>Plucked strings: seconds until they are silent. Crackle and drops: how many a second.</summary>
    public float Amount { get; init; }

    /// <summary>Plucked strings: how bright they are, 0 to 1.</summary>
    public float Bright { get; init; }

    public float Ratio { get; set; } = 1;

    /// <summary>Sounds at this pitch whatever is played.</summary>
    public float Hertz { get; set; }

    public float Attack { get; set; } = 0.005f;
    public float Decay { get; set; } = 1;
    public float Sustain { get; set; } = 1;
    public float Release { get; set; } = 0.1f;

    /// <summary>Begins this many semitones off and comes home.</summary>
    public float Bend { get; set; }

    public float BendTime { get; set; } = 0.1f;

    public float VibratoRate { get; set; }
    public float VibratoDepth { get; set; }
    public float VibratoDelay { get; set; }

    public Pass Pass { get; set; }

    /// <summary>In Hertz, or in multiples of the played pitch.</summary>
    public float Cutoff { get; set; }

    public bool FollowsPitch { get; set; }
    public float Resonance { get; set; } = 0.7f;

    /// <summary>The filter begins this many octaves off and comes home.</summary>
    public float Sweep { get; set; }

    public float SweepTime { get; set; } = 0.1f;

    /// <summary>Filter and loudness drift by chance: how often a second, and how many octaves.</summary>
    public float WanderRate { get; set; }

    public float WanderDepth { get; set; }

    /// <summary>Several players that are never quite in tune.</summary>
    public int Players { get; set; } = 1;

    public float Cents { get; set; }

    /// <summary>A second tone that shakes the first: its pitch against it, how much, and how soon it calms down.</summary>
    public float ShakeRatio { get; set; }

    public float ShakeDepth { get; set; }
    public float ShakeDecay { get; set; } = 1;
}
