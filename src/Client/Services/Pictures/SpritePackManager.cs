/// <summary>Sprites for windows, found by pack and name. All packs are installed with the game.</summary>
public sealed class SpritePackManager
{
    public enum AtlasType { Common, PvP, Icon, ChallengeDungeon, MainUI, AvatarRanking, FeatureButton, TotalPointRanking }

    static readonly string[] names = Enum.GetNames<AtlasType>();

    public static SpritePackManager instance { get; } = new();

    /// <summary>Sprite of a pack; null if the pack contains no sprite with that name.</summary>
    public Sprite? GetSprite(AtlasType atlasType, string spriteName) =>
        Sprites.Atlas(names[(int)atlasType]).TryGet(spriteName, out var sprite) ? sprite : null;

    /// <summary>Shows a sprite. If it does not exist, the image stays as it is and the method returns false.</summary>
    public bool GetSprite(AtlasImage image, AtlasType atlasType, string spriteName)
    {
        if (GetSprite(atlasType, spriteName) is null)
            return false;
        image.atlas = Sprites.Atlas(names[(int)atlasType]);
        image.spriteName = spriteName;
        return true;
    }

    /// <summary>Shows a sprite. If it does not exist, the image stays as it is and the method returns false.</summary>
    public bool GetSprite(Image image, AtlasType atlasType, string spriteName)
    {
        if (GetSprite(atlasType, spriteName) is not { } sprite)
            return false;
        image.Sprite = sprite;
        return true;
    }
}
