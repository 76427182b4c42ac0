namespace ContentTool.Sounds;

public sealed class Instrument
{
    public required string Name { get; init; }
    public List<Layer> Layers { get; init; } = [];
    public float Gain { get; set; } = 1;

    /// <summary>Position from -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    /// <summary>Share of the sound that the room reflects.</summary>
    public float Echo { get; set; } = 0.25f;

    public float Chorus { get; set; }
    public int Octave { get; set; }

    /// <summary>Seconds in which the pitch slides from note to note.</summary>
    public float Glide { get; set; }

    /// <summary>Seconds between the tones of a chord.</summary>
    public float Strum { get; set; }

    public Instrument Copy(string name) =>
        new() { Name = name, Layers = [.. Layers], Gain = Gain, Pan = Pan, Echo = Echo, Chorus = Chorus, Octave = Octave, Glide = Glide, Strum = Strum };
}
