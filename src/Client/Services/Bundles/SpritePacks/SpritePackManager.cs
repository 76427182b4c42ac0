/// <summary>The pictures of windows, by group and name. Groups are loaded at their first use; most are dropped when a frame passes without a use.</summary>
public sealed class SpritePackManager : SingletonBehaviour<SpritePackManager>
{
    public enum AtlasType { Common, PvP, Icon, ChallengeDungeon, MainUI, AvatarRanking, FeatureButton, TotalPointRanking }

    sealed record SpritePackSetting(Func<ISpritePack> Load, bool isStatic = false);

    static readonly Dictionary<AtlasType, SpritePackSetting> settingDict = new()
    {
        [AtlasType.Common] = new(() => Atlas("Common"), isStatic: true),
        [AtlasType.PvP] = new(() => Atlas("Pvp")),
        [AtlasType.Icon] = new(() => Atlas("Icon"), isStatic: true),
        [AtlasType.ChallengeDungeon] = new(() => Atlas("ChallengeDungeon")),
        [AtlasType.MainUI] = new(() => Atlas("MainUI"), isStatic: true),
        [AtlasType.AvatarRanking] = new(() => new SpritePack_Directory("images/AvatarRanking")),
        [AtlasType.FeatureButton] = new(() => new SpritePack_Directory("images/FeatureButton")),
        [AtlasType.TotalPointRanking] = new(() => Atlas("TotalPointRanking")),
    };

    readonly Dictionary<AtlasType, ISpritePack> loadedAtlas = [];

    public Sprite? GetSprite(AtlasType type, string name)
    {
        if (!loadedAtlas.TryGetValue(type, out var pack))
            loadedAtlas[type] = pack = settingDict[type].Load();
        return pack.GetSprite(name);
    }

    /// <summary>Shows a sprite. Without it the image stays as it is.</summary>
    public bool GetSprite(Image image, AtlasType type, string name)
    {
        if (GetSprite(type, name) is not { } sprite)
            return false;
        image.Sprite = sprite;
        return true;
    }

    /// <summary>Shows a sprite. Without it the image stays as it is.</summary>
    public bool GetSprite(RawImage image, AtlasType type, string name)
    {
        if (GetSprite(type, name) is not { } sprite)
            return false;
        (image.Texture, image.UvRect) = (sprite.Texture, sprite.Uv);
        return true;
    }

    protected override void OnUpdate()
    {
        foreach (var type in loadedAtlas.Keys)
            if (!settingDict[type].isStatic)
                loadedAtlas.Remove(type);
    }

    static SpritePack_SpriteAtlas Atlas(string name) => new(Sprites.Atlas(name));
}
