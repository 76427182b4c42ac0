namespace Engine;

/// <summary>How a surface is drawn: a shader and its named values.</summary>
public sealed class Material : EngineObject
{
    static readonly Dictionary<string, string> PlacementNames = [];
    static int _lastNumber;

    string _shader;
    int _lookVersion = -1;
    Vector4 _color, _flash;

    public Material(string shader)
    {
        _shader = shader;
        Kind = Shaders.Find(shader);
    }

    /// <summary>The shader's name; an unknown or empty one draws nothing.</summary>
    public string Shader
    {
        get => _shader;
        set
        {
            _shader = value;
            Kind = Shaders.Find(value);
        }
    }

    /// <summary>The shader of that name.</summary>
    public Shader? Kind { get; private set; }

    /// <summary>Drawn in this order: about 2000 is solid, 3000 see-through; -1 is the shader's own.</summary>
    public int Queue { get; set; } = -1;

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    internal int Number { get; } = ++_lastNumber;

    /// <summary>The named values, for the drawing device.</summary>
    public Dictionary<string, Vector4> Values { get; } = [];

    /// <summary>The named textures, for the drawing device.</summary>
    public Dictionary<string, Texture?> Textures { get; } = [];

    /// <summary>Whether it was given a value of that name, or its shader knows one.</summary>
    public bool Has(string name) => Values.ContainsKey(name) || Textures.ContainsKey(name) || Kind is { } shader && shader.Has(name);

    /// <summary>A value by name; the usual one when none was given.</summary>
    public Vector4 Get(string name) => Values.TryGetValue(name, out var value) ? value : Engine.Shader.UsualValue(name);

    public void Set(string name, Vector4 value)
    {
        Values[name] = value;
        Version++;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public Texture? GetTexture(string name = "_MainTex") => Textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? texture)
    {
        Textures[name] = texture;
        Version++;
    }

    /// <summary>How often a texture repeats over the surface, and how far it is moved.</summary>
    public (Vector2 Scale, Vector2 Offset) GetPlacement(string texture = "_MainTex") =>
        Split(Get(PlacementName(texture)));

    public void SetPlacement(string texture, Vector2 scale, Vector2 offset) => Set(PlacementName(texture), new Vector4(scale, offset.X, offset.Y));

    /// <summary>A material of its own with the same values.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name + " (Instance)", Queue = Queue };
        foreach (var (name, value) in Values)
            copy.Values[name] = value;
        foreach (var (name, texture) in Textures)
            copy.Textures[name] = texture;
        return copy;
    }

    /// <summary>Frees it at once.</summary>
    public void Destroy()
    {
        IsDying = true;
        IsDestroyed = true;
    }

    /// <summary>The colour that all of the surface is multiplied with, and the flash colour, where half grey changes nothing.</summary>
    internal void GetLook(out Vector4 color, out Vector4 flash)
    {
        if (_lookVersion != Version)
        {
            _color = Get("_Color") * Get("_TintColor");
            _flash = Get("_DamageEffectColor");
            _lookVersion = Version;
        }
        color = _color;
        flash = _flash;
    }

    static (Vector2, Vector2) Split(Vector4 v) => (new(v.X, v.Y), new(v.Z, v.W));

    static string PlacementName(string texture)
    {
        if (!PlacementNames.TryGetValue(texture, out var name))
        {
            name = texture + "_ST";
            PlacementNames[texture] = name;
        }
        return name;
    }
}
