namespace Engine;

/// <summary>Ways to blend a surface with the image behind it.</summary>
public enum Blend { None, Alpha, Add, Multiply }

/// <summary>A way to draw a surface: the shader program, its features, and its position in the drawing order.</summary>
public sealed record Shader(string Program, string Features = "", int Queue = 2000)
{
    public Blend Blend { get; init; }

    /// <summary>Whether the back sides of triangles are drawn too.</summary>
    public bool IsTwoSided { get; init; }

    public bool TestsDepth { get; init; } = true;
    public bool WritesDepth { get; init; } = true;
    public bool HasOutline { get; init; }
    public bool CastsShadow { get; init; } = true;

    /// <summary>Whether the surface is visible from one side, but casts shadows from both.</summary>
    public bool IsHollow { get; init; }

    /// <summary>Whether the surface fades when it hides a character from the camera.</summary>
    public bool GivesWay { get; init; }

    /// <summary>Whether the surface is the crown of a tree, whose leaves fill the whole image if the camera is inside.</summary>
    public bool IsCrown { get; init; }

    /// <summary>
    /// Whether the surface belongs to a character or monster. The light around them is looked up for their position, because it cannot be
    /// baked into the vertices of moving objects.
    /// </summary>
    public bool IsBody { get; init; }

    /// <summary>Whether this is a simple round shadow, which is not drawn while there are real shadows.</summary>
    public bool ReplacesShadow { get; init; }

    /// <summary>Whether the shader uses a material parameter with this name.</summary>
    public bool Has(string name) => Program switch
    {
        "world" => name is "_Color" or "_DamageEffectColor" or "_LightDirection" or "_MainTex",
        "water" => name is "_Color",
        "effect" => name is "_TintColor" or "_CutOff" or "_MainTex",
        "ui" => name is "_TintColor" or "_HoleTex",
        _ => false,
    };

    /// <summary>Default for a material parameter, which leaves the surface unchanged.</summary>
    public static Vector4 UsualValue(string name) =>
        name == "_DamageEffectColor" ? new(0.5f, 0.5f, 0.5f, 1)
        : name.EndsWith("_ST", StringComparison.Ordinal) ? new(1, 1, 0, 0)
        : name.EndsWith("Color", StringComparison.Ordinal) ? Vector4.One : Vector4.Zero;
}

/// <summary>All shaders by name. The game adds its own names for the engine's shader programs.</summary>
public static class Shaders
{
    static readonly Shader Foliage = new("world", "FOLIAGE SWAY") { IsTwoSided = true, GivesWay = true };
    static readonly Shader Effect = new("effect", Queue: 3000) { Blend = Blend.Alpha, IsTwoSided = true, WritesDepth = false, CastsShadow = false };

    // The sky is drawn after all solid surfaces, because they hide most of it.
    static readonly Dictionary<string, Shader> Known = new()
    {
        ["Character"] = new("world", "CHARACTER") { HasOutline = true, IsBody = true },
        ["Solid"] = new("world", "SOLID") { GivesWay = true },
        // Walls and ceilings are visible only from the inside, and let sunlight in through their windows.
        ["Room"] = new("world", "SOLID") { IsHollow = true },
        ["Cloth"] = new("world", "SOLID SWAY CLOTH") { IsTwoSided = true, GivesWay = true },
        ["Backdrop"] = new("world", "SOLID FAR", Queue: 2450) { CastsShadow = false },
        ["Ground"] = new("world", "GROUND", Queue: 2400) { CastsShadow = false },
        ["Foliage"] = Foliage,
        ["Crown"] = Foliage with { IsCrown = true },
        ["Water"] = new("water", Queue: 2950) { Blend = Blend.Alpha, WritesDepth = false, CastsShadow = false },
        ["Effect"] = Effect,
        ["Effect Add"] = Effect with { Blend = Blend.Add, Queue = 3050 },
        ["Effect Multiply"] = Effect with { Blend = Blend.Multiply, Features = "MULTIPLY" },
        ["Shadow Disc"] = Effect with { Features = "DISC", Queue = 2900, ReplacesShadow = true },
        ["Fade"] = Effect with { Queue = 3100, TestsDepth = false },
        ["UI"] = new("ui"),
        ["UI Grey"] = new("ui", "GREY"),
        ["UI Hole"] = new("ui", "HOLE"),
        ["Copy"] = new("copy"),
        ["Copy Smooth"] = new("copy", "FXAA"),
        ["Copy Sharp"] = new("copy", "FXAA SHARP"),
        ["Copy Enlarged"] = new("copy", "ENLARGE"),
        ["Copy Tint"] = new("copy", "TINT"),
        ["Copy Blur"] = new("copy", "BLUR"),
        ["Copy Bright"] = new("copy", "BRIGHT"),
        ["Copy Add"] = new("copy", "TINT") { Blend = Blend.Add },
        ["Copy Resample"] = new("copy", "RESAMPLE"),
    };

    public static Shader? Find(string name) => Known.GetValueOrDefault(name);

    /// <summary>Defines a shader, or replaces the one of that name.</summary>
    public static void Define(string name, Shader shader) => Known[name] = shader;
}
