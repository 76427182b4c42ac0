/// <summary>The icons of items, skills and emotions. What has none shows the sprite "skill".</summary>
public sealed class AtlasResources
{
    const string DefaultSprite = "skill";

    public static AtlasResources inst { get; } = new();

    /// <summary>Whether there is such an icon.</summary>
    public bool SetItemSpriteAtlas(AtlasImage image, string spriteName) => Set(image, "Item", spriteName);

    /// <inheritdoc cref="SetItemSpriteAtlas"/>
    public bool SetSkillSpriteAtlas(AtlasImage image, string spriteName) => Set(image, "Skill", spriteName);

    /// <inheritdoc cref="SetItemSpriteAtlas"/>
    public bool SetEmotionSpriteAtlas(AtlasImage image, string spriteName) => Set(image, "Emotion", spriteName);

    static bool Set(AtlasImage image, string name, string spriteName)
    {
        var atlas = Sprites.Atlas(name);
        var isKnown = atlas.Has(spriteName);
        (image.atlas, image.spriteName) = (atlas, isKnown ? spriteName : DefaultSprite);
        return isKnown;
    }
}
