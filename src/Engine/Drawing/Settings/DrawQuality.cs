namespace Engine;

/// <summary>What drawing the world may cost.</summary>
public sealed record DrawQuality(string Name)
{
    /// <summary>Width of the shadow map in pixels; 0 leaves only round shadows below the characters.</summary>
    public int ShadowMap { get; init; }

    /// <summary>How far shadows reach; 1 is as far as the scene asks for.</summary>
    public float ShadowReach { get; init; } = 1;

    /// <summary>Whether the edges of shadows are rounded off.</summary>
    public bool SoftShadows { get; init; }

    /// <summary>Whether only what stands still throws real shadows, which are kept while the camera stays near. Bodies have round ones.</summary>
    public bool KeepsShadows { get; init; }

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
    public static readonly DrawQuality High = new("high") { ShadowMap = 2048, ShadowReach = 1.7f, SoftShadows = true, Outlines = true, Samples = 4 };

    /// <summary>The same picture with fewer corners and samples: for drawing without a graphics card.</summary>
    public static readonly DrawQuality Plain = new("plain") { ShadowMap = 1024, Outlines = true, Softens = true, Detail = 0.5f };

    /// <summary>With round shadows only.</summary>
    public static readonly DrawQuality Low = Plain with { Name = "low", ShadowMap = 0, Detail = 0.35f };
}
