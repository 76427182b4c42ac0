/// <summary>The pictures of windows, by pack and name. All packs come with the game.</summary>
public sealed class SpritePackManager
{
    public enum AtlasType { Common, PvP, Icon, ChallengeDungeon, MainUI, AvatarRanking, FeatureButton, TotalPointRanking }

    static readonly string[] names = Enum.GetNames<AtlasType>();

    public static SpritePackManager instance { get; } = new();

    /// <summary>None when the pack lacks the name.</summary>
    public Sprite? GetSprite(AtlasType atlasType, string spriteName) =>
        Sprites.Atlas(names[(int)atlasType]).TryGet(spriteName, out var sprite) ? sprite : null;

    /// <summary>Shows the sprite, if there is one; else the image stays as it is.</summary>
    public bool GetSprite(AtlasImage image, AtlasType atlasType, string spriteName)
    {
        if (GetSprite(atlasType, spriteName) is null)
            return false;
        image.atlas = Sprites.Atlas(names[(int)atlasType]);
        image.spriteName = spriteName;
        return true;
    }

    /// <inheritdoc cref="GetSprite(AtlasImage, AtlasType, string)"/>
    public bool GetSprite(Image image, AtlasType atlasType, string spriteName)
    {
        if (GetSprite(atlasType, spriteName) is not { } sprite)
            return false;
        image.Sprite = sprite;
        return true;
    }
}
