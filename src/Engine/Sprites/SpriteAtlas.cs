using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Engine;

/// <summary>A named group of sprites. Their pixels may be on texture pages that several atlases share.</summary>
public sealed class SpriteAtlas : EngineObject
{
    readonly Dictionary<string, Sprite> _sprites = [];
    readonly HashSet<string> _missing = [];

    internal SpriteAtlas(string name) => Name = name;

    /// <summary>
    /// Reads an atlas that refers to sprites of other atlases, one per line: "atlas/sprite", or to rename a sprite: "name", a tab and
    /// "atlas/sprite". "atlas/item-*" stands for all sprites whose names begin with "item-".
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

    /// <summary>Returns the sprite with this name. If it is missing, returns a placeholder and logs the name once.</summary>
    public Sprite Get(string name)
    {
        if (_sprites.TryGetValue(name, out var sprite))
            return sprite;
        if (_missing.Add(name))
            Log.Warning("sprites", $"The atlas '{Name}' has no sprite '{name}'. Name its picture in content/sprites/names.tsv.");
        return Sprites.Missing;
    }

    /// <summary>Adds a sprite, or replaces the sprite with the same name.</summary>
    public void Add(Sprite sprite) => _sprites[sprite.Name] = sprite;
}
