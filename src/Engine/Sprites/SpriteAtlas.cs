using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Engine;

/// <summary>A named group of sprites. Their pixels may lie on pages that several atlases share.</summary>
public sealed class SpriteAtlas : EngineObject
{
    readonly Dictionary<string, Sprite> _sprites = [];
    readonly HashSet<string> _missing = [];

    internal SpriteAtlas(string name) => Name = name;

    /// <summary>
    /// Reads an atlas that lists sprites of other atlases, one in each line: "atlas/sprite", or "name", a tab and "atlas/sprite" to rename
    /// it. "atlas/item-*" stands for all sprites whose names begin like this.
    /// </summary>
    public static SpriteAtlas Read(string name, byte[] file)
    {
        var atlas = new SpriteAtlas(name);
        foreach (var line in Encoding.UTF8.GetString(file).Split('\n', StringSplitOptions.RemoveEmptyEntries))
        {
            var cells = line.Split('\t');
            if (cells[^1].Split('/') is not [var from, var sprite])
                continue;
            if (!sprite.EndsWith('*'))
                atlas._sprites[cells.Length > 1 ? cells[0] : sprite] = Sprites.Get(from, sprite);
            else
                atlas.AddAll(Sprites.Atlas(from), sprite[..^1]);
        }
        return atlas;
    }

    void AddAll(SpriteAtlas others, string beginning)
    {
        foreach (var (name, sprite) in others._sprites.Where(pair => pair.Key.StartsWith(beginning, StringComparison.Ordinal)))
            _sprites[name] = sprite;
    }

    public IReadOnlyCollection<string> Names => _sprites.Keys;

    public bool Has(string name) => _sprites.ContainsKey(name);

    public bool TryGet(string name, [MaybeNullWhen(false)] out Sprite sprite) => _sprites.TryGetValue(name, out sprite);

    /// <summary>Sprite of that name. If it is missing, a placeholder is returned and the name is logged once.</summary>
    public Sprite Get(string name)
    {
        if (_sprites.TryGetValue(name, out var sprite))
            return sprite;
        if (_missing.Add(name))
            Log.Warning("sprites", $"The atlas '{Name}' has no sprite '{name}'. Name its picture in content/sprites/names.tsv.");
        return Sprites.Missing;
    }

    /// <summary>Adds a sprite, or replaces the one of the same name.</summary>
    public void Add(Sprite sprite) => _sprites[sprite.Name] = sprite;
}
