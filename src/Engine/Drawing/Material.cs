namespace Engine;

/// <summary>Settings for drawing a surface: a shader and the values of its named parameters.</summary>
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

    /// <summary>Name of the shader. Surfaces whose shader is unknown or empty are not drawn.</summary>
    public string Shader
    {
        get => _shader;
        set
        {
            _shader = value;
            Kind = Shaders.Find(value);
        }
    }

    /// <summary>The shader itself; null if its name is unknown.</summary>
    public Shader? Kind { get; private set; }

    /// <summary>
    /// Position in the drawing order: about 2000 for solid surfaces, 3000 for transparent ones; -1 uses the shader's own value.
    /// </summary>
    public int Queue { get; set; } = -1;

    /// <summary>Number that increases with every change, so that other code can detect changes.</summary>
    public int Version { get; private set; }

    internal int Number { get; } = ++_lastNumber;

    /// <summary>Values of the shader's parameters by name, for the drawing device.</summary>
    public Dictionary<string, Vector4> Values { get; } = [];

    /// <summary>Textures by parameter name, for the drawing device.</summary>
    public Dictionary<string, Texture?> Textures { get; } = [];

    /// <summary>Whether the material or its shader has a parameter with this name.</summary>
    public bool Has(string name) => Values.ContainsKey(name) || Textures.ContainsKey(name) || Kind is { } shader && shader.Has(name);

    /// <summary>Returns the value of a parameter, or the shader's default if the material does not set it.</summary>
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

    /// <summary>Scale and offset of a texture on the surface. A scale of 2 repeats the texture twice.</summary>
    public (Vector2 Scale, Vector2 Offset) GetPlacement(string texture = "_MainTex") =>
        Split(Get(PlacementName(texture)));

    public void SetPlacement(string texture, Vector2 scale, Vector2 offset) => Set(PlacementName(texture), new Vector4(scale, offset.X, offset.Y));

    /// <summary>Creates an independent material with the same values.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name + " (Instance)", Queue = Queue };
        foreach (var (name, value) in Values)
            copy.Values[name] = value;
        foreach (var (name, texture) in Textures)
            copy.Textures[name] = texture;
        return copy;
    }

    /// <summary>Frees the material at once.</summary>
    public void Destroy()
    {
        IsDying = true;
        IsDestroyed = true;
    }

    /// <summary>
    /// Returns the colour by which the whole surface is multiplied, and the colour of the flash when it is hit. A flash of medium grey
    /// changes nothing.
    /// </summary>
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
