namespace Engine;

/// <summary>Settings that decide how much work drawing the world takes.</summary>
public sealed record DrawQuality(string Name)
{
    /// <summary>Width of the shadow map in pixels; 0 leaves only round shadows below the characters.</summary>
    public int ShadowMap { get; init; }

    /// <summary>Factor for the distance up to which shadows are drawn; 1 is the scene's own distance.</summary>
    public float ShadowReach { get; init; } = 1;

    /// <summary>Whether shadows have soft edges.</summary>
    public bool SoftShadows { get; init; }

    /// <summary>
    /// Whether shadows are kept for several frames while the camera stays near. Only things that stand still have real shadows then, and
    /// bodies round ones.
    /// </summary>
    public bool KeepsShadows { get; init; }

    public bool Outlines { get; init; }

    /// <summary>Number of samples for each pixel, for smooth edges.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Whether hard edges are softened afterwards.</summary>
    public bool Softens { get; init; }

    /// <summary>Share of the screen's height at which the world is drawn.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>Factor for the distance up to which fine meshes and small things are shown; 1 is their own distance.</summary>
    public float Detail { get; init; } = 1;

    /// <summary>Best quality, for machines with a graphics card.</summary>
    public static readonly DrawQuality High = new("high") { ShadowMap = 2048, ShadowReach = 1.7f, SoftShadows = true, Outlines = true, Samples = 4 };

    /// <summary>Quality for machines without a graphics card: the same look with fewer vertices and samples.</summary>
    public static readonly DrawQuality Plain = new("plain") { ShadowMap = 1024, Outlines = true, Softens = true, Detail = 0.5f };

    /// <summary>Lowest quality, in which only characters have shadows, and round ones.</summary>
    public static readonly DrawQuality Low = Plain with { Name = "low", ShadowMap = 0, Detail = 0.35f };
}
