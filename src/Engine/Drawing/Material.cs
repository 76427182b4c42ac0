namespace Engine;

/// <summary>How a surface is drawn: a shader and its named values.</summary>
public sealed class Material(string shader) : EngineObject
{
    readonly Dictionary<string, Vector4> _values = [];
    readonly Dictionary<string, Texture?> _textures = [];

    public string Shader { get; set; } = shader;

    /// <summary>Drawn in this order: about 2000 is solid, 3000 see-through; -1 is the shader's own.</summary>
    public int Queue { get; set; } = -1;

    /// <summary>Grows with every change.</summary>
    public int Version { get; private set; }

    public bool Has(string name) => _values.ContainsKey(name) || _textures.ContainsKey(name);

    public Vector4 Get(string name) => _values.GetValueOrDefault(name);

    public void Set(string name, Vector4 value)
    {
        _values[name] = value;
        Version++;
    }

    public void Set(string name, float value) => Set(name, new Vector4(value));

    public Texture? GetTexture(string name = "_MainTex") => _textures.GetValueOrDefault(name);

    public void SetTexture(string name, Texture? texture)
    {
        _textures[name] = texture;
        Version++;
    }

    /// <summary>The named values, for the drawing device.</summary>
    public IReadOnlyDictionary<string, Vector4> Values => _values;

    /// <summary>The named textures, for the drawing device.</summary>
    public IReadOnlyDictionary<string, Texture?> Textures => _textures;

    /// <summary>A material of its own with the same values.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name + " (Instance)", Queue = Queue };
        foreach (var (name, value) in _values)
            copy._values[name] = value;
        foreach (var (name, texture) in _textures)
            copy._textures[name] = texture;
        return copy;
    }
}
