namespace Engine;

/// <summary>Quality settings for drawing the 3D world. They decide how much work a frame takes.</summary>
public sealed record DrawQuality(string Name)
{
    /// <summary>Width of the shadow map in pixels. At 0, there are only simple round shadows below the characters.</summary>
    public int ShadowMap { get; init; }

    /// <summary>Factor for the distance up to which shadows are drawn; 1 is the distance that the scene sets.</summary>
    public float ShadowReach { get; init; } = 1;

    /// <summary>Whether shadows have soft edges.</summary>
    public bool SoftShadows { get; init; }

    /// <summary>
    /// Whether the same shadow map is used for several frames while the camera stays near. Only objects that stand still then have real
    /// shadows; characters and monsters have simple round ones.
    /// </summary>
    public bool KeepsShadows { get; init; }

    public bool Outlines { get; init; }

    /// <summary>Number of samples for each pixel, for smooth edges.</summary>
    public int Samples { get; init; } = 1;

    /// <summary>Whether the edges of the finished image are smoothed.</summary>
    public bool Softens { get; init; }

    /// <summary>Height of the 3D world's image, as a share of the screen's height.</summary>
    public float Scale { get; init; } = 1;

    /// <summary>
    /// Factor for the distance up to which fine meshes and small objects are shown; 1 uses the distances that each of them sets.
    /// </summary>
    public float Detail { get; init; } = 1;

    /// <summary>Highest quality, for machines with a graphics card.</summary>
    public static readonly DrawQuality High = new("high") { ShadowMap = 2048, ShadowReach = 1.7f, SoftShadows = true, Outlines = true, Samples = 4 };

    /// <summary>Quality for machines without a graphics card: the same style with fewer vertices and samples.</summary>
    public static readonly DrawQuality Plain = new("plain") { ShadowMap = 1024, Outlines = true, Softens = true, Detail = 0.5f };

    /// <summary>Lowest quality, in which only characters and monsters have shadows, and only simple round ones.</summary>
    public static readonly DrawQuality Low = Plain with { Name = "low", ShadowMap = 0, Detail = 0.35f };
}
