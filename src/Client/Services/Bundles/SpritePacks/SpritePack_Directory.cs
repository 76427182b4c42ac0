/// <summary>Single pictures that come with the program.</summary>
public sealed class SpritePack_Directory(string basePath) : ISpritePack
{
    readonly Dictionary<string, Sprite?> loadedSprites = [];

    public Sprite? GetSprite(string name)
    {
        if (name.Length == 0)
            return null;
        // A picture that yields no sprite is stored as null too, so later calls return null
        // without trying to load it again.
        if (!loadedSprites.TryGetValue(name, out var sprite))
            loadedSprites[name] = sprite = UIUtil.GenerateSprite(GameConstants.BuiltInPicture($"{basePath}/{name}"));
        return sprite;
    }
}
