namespace ContentTool.Sounds;

public sealed class Instrument
{
    public required string Name { get; init; }
    public List<Layer> Layers { get; init; } = [];
    public float Gain { get; set; } = 1;

    /// <summary>Stereo position from -1 (left) to 1 (right).</summary>
    public float Pan { get; set; }

    /// <summary>Share of the instrument's sound that gets reverberation.</summary>
    public float Echo { get; set; } = 0.25f;

    public float Chorus { get; set; }
    public int Octave { get; set; }

    /// <summary>Seconds that the pitch takes to slide from one note to the next.</summary>
    public float Glide { get; set; }

    /// <summary>Seconds between the single notes of a strummed chord.</summary>
    public float Strum { get; set; }

    public Instrument Copy(string name) =>
        new() { Name = name, Layers = [.. Layers], Gain = Gain, Pan = Pan, Echo = Echo, Chorus = Chorus, Octave = Octave, Glide = Glide, Strum = Strum };
}
