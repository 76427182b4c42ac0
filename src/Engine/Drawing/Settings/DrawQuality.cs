namespace Engine;

/// <summary>What drawing the world may cost.</summary>
public sealed record DrawQuality(string Name)
{
    /// <summary>Width of the shadow map in pixels; 0 leaves only round shadows below the characters.</summary>
    public int ShadowMap { get; init; }

    public bool Outlines { get; init; }

    /// <summary>Samples a pixel.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Whether hard edges are softened afterwards.</summary>
    public bool Softens { get; init; }

    /// <summary>Share of the screen's height at which the world is drawn.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>How far fine meshes and small things are shown; 1 is the distance they ask for.</summary>
    public float Detail { get; init; } = 1;

    /// <summary>For graphics cards.</summary>
    public static readonly DrawQuality High = new("high") { ShadowMap = 2048, Outlines = true, Samples = 4 };

    /// <summary>A quarter of the work: for weak machines and for drawing without a graphics card.</summary>
    public static readonly DrawQuality Low = new("low") { Softens = true, Scale = 0.5f, Detail = 0.5f };

    /// <summary>Enough to see in a test that something is there.</summary>
    public static readonly DrawQuality Smallest = new("smallest") { Scale = 0.25f, Detail = 0.1f };
}
