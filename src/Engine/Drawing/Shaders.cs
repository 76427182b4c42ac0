namespace Engine;

/// <summary>How a surface is mixed with what is already drawn.</summary>
public enum Blend { None, Alpha, Add, Multiply }

/// <summary>A way to draw a surface: the program, its features and its place in the order of drawing.</summary>
public sealed record Shader(string Program, string Features = "", int Queue = 2000)
{
    public Blend Blend { get; init; }

    /// <summary>Whether back sides are drawn too.</summary>
    public bool IsTwoSided { get; init; }

    public bool TestsDepth { get; init; } = true;
    public bool WritesDepth { get; init; } = true;
    public bool HasOutline { get; init; }
    public bool CastsShadow { get; init; } = true;

    /// <summary>Seen from one side only, it throws shadows from both.</summary>
    public bool IsHollow { get; init; }

    /// <summary>It fades where it hides whom a camera keeps in view.</summary>
    public bool GivesWay { get; init; }

    /// <summary>Leaves all around: a camera within it sees nothing else.</summary>
    public bool IsCrown { get; init; }

    /// <summary>It moves about, so that the light of its surroundings is not drawn into it.</summary>
    public bool IsBody { get; init; }

    /// <summary>Left out while a shadow map is drawn: the round stand-in for it.</summary>
    public bool ReplacesShadow { get; init; }

    /// <summary>Whether the surface changes with a value of that name.</summary>
    public bool Has(string name) => Program switch
    {
        "world" => name is "_Color" or "_DamageEffectColor" or "_LightDirection" or "_MainTex",
        "water" => name is "_Color",
        "effect" => name is "_TintColor" or "_CutOff" or "_MainTex",
        "ui" => name is "_TintColor" or "_HoleTex",
        _ => false,
    };

    /// <summary>The value that a material has before it is given one: it changes nothing.</summary>
    public static Vector4 UsualValue(string name) =>
        name == "_DamageEffectColor" ? new(0.5f, 0.5f, 0.5f, 1)
        : name.EndsWith("_ST", StringComparison.Ordinal) ? new(1, 1, 0, 0)
        : name.EndsWith("Color", StringComparison.Ordinal) ? Vector4.One : Vector4.Zero;
}

/// <summary>The shaders by name. The game adds names of its own that point to the engine's programs.</summary>
public static class Shaders
{
    static readonly Shader Foliage = new("world", "FOLIAGE SWAY") { IsTwoSided = true, GivesWay = true };
    static readonly Shader Effect = new("effect", Queue: 3000) { Blend = Blend.Alpha, IsTwoSided = true, WritesDepth = false, CastsShadow = false };

    // The background comes last of all that is solid: most of it is hidden by then.
    static readonly Dictionary<string, Shader> Known = new()
    {
        ["Character"] = new("world", "CHARACTER") { HasOutline = true, IsBody = true },
        ["Solid"] = new("world", "SOLID") { GivesWay = true },
        // Walls and ceilings are seen from within only, and let the sun in through their windows.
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

    /// <summary>Gives a shader a name, in place of what it meant before.</summary>
    public static void Define(string name, Shader shader) => Known[name] = shader;
}
