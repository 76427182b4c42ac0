/// <summary>A list of sprite atlases, which are searched for a sprite in the order of the list.</summary>
public sealed class AtlasPearArray(params SpriteAtlas?[] atlases)
{
    public AtlasPear[] pears { get; } = Array.ConvertAll(atlases, atlas =>
    {
        var pear = new AtlasPear();
        pear.SetAtlas(atlas);
        return pear;
    });

    public AtlasPear? GetPear(int index) => index >= 0 && index < pears.Length ? pears[index] : null;

    public SpriteAtlas? GetColorAtlas(int index) => GetPear(index)?.color_atlas;

    /// <summary>The first atlas in the list that contains the sprite.</summary>
    public SpriteAtlas? GetColorAtlas(string spriteName)
    {
        foreach (var pear in pears)
        {
            if (pear.color_atlas is { } atlas && atlas.Has(spriteName))
                return atlas;
        }
        return null;
    }

    public SpriteAtlas? GetColorAtlasOrDefault(string spriteName, SpriteAtlas? defaultAtlas) => GetColorAtlas(spriteName) ?? defaultAtlas;

    /// <summary>Shows a sprite. If the sprite is missing, shows the default sprite and returns false.</summary>
    public bool SetColorSpriteAtlas(AtlasImage image, string spriteName, SpriteAtlas? defaultAtlas, string defaultSpriteName)
    {
        var atlas = GetColorAtlas(spriteName);
        image.atlas = atlas ?? defaultAtlas;
        image.spriteName = atlas is null ? defaultSpriteName : spriteName;
        return atlas is not null;
    }
}
