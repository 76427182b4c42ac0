namespace OverheadPanel;

/// <summary>Small icons beside the name and the guild name above a character.</summary>
public sealed partial class OverheadIconCtrl : Component
{
    const float IconSize = 28;

    public enum IconPositionType { NameLeft, NameRight, GuildNameLeft, GuildNameRight }

    [Flags]
    public enum IconType
    {
        PROPERTY = 1,
        ORDER = 2,
        TOWER = 4,
        TEAMDEATHMATCH = 64,
        STATUS_EFFECT = 256,
        PVP_LEADER = 512,
        GUILD_ICON = 1024,
        MORTAR_RANKER = 2048,
    }

    readonly record struct LifeBarIcon(Image image, IconType type, string spriteName);

    [Bound] SceneObject _nameLeftAnchor = null!, _nameRightAnchor = null!, _guildLeftAnchor = null!, _guildRightAnchor = null!;

    readonly List<LifeBarIcon> iconList = [];

    /// <summary>Whether the icons that never change have been added.</summary>
    public bool initialized { get; set; }

    /// <summary>Adds an icon, which becomes visible with the panel's next update.</summary>
    public void AddIcon(IconPositionType position, string spriteName, IconType type)
    {
        var icon = new SceneObject("OverheadIcon", GetAnchor(position), isUi: true, isActive: false);
        icon.Rect.SizeDelta = new(IconSize);
        var image = icon.Add(new Image { IsHit = false, PreserveAspect = true });
        var atlas = type == IconType.MORTAR_RANKER ? SpritePackManager.AtlasType.AvatarRanking : SpritePackManager.AtlasType.Icon;
        if (SpritePackManager.instance.GetSprite(image, atlas, spriteName))
            iconList.Add(new(image, type, spriteName));
        else
            icon.Destroy();
    }

    public void ClearIcon() => Clear(_ => true);

    /// <summary>Removes all icons of some types, or only the icon with the given sprite.</summary>
    public void ClearIcon(IconType type, string? name = null) => Clear(icon => (icon.type & type) != 0 && (name is null || icon.spriteName == name));

    public bool ExistIcon(IconType type) => iconList.Exists(icon => (icon.type & type) != 0);

    /// <summary>Shows icons of the given types and hides all others.</summary>
    public void SetAllEnable(IconType shown)
    {
        foreach (var icon in iconList)
        {
            if (icon.image.Exists())
                icon.image.Object.Active = (icon.type & shown) != 0;
        }
    }

    public void StatusEffectCreate(string conditionName)
    {
        if (conditionName.Length > 0)
            AddIcon(IconPositionType.NameRight, conditionName, IconType.STATUS_EFFECT);
    }

    public void StatusEffectDelete(string conditionName)
    {
        if (conditionName.Length > 0)
            ClearIcon(IconType.STATUS_EFFECT, conditionName);
    }

    SceneObject GetAnchor(IconPositionType position) => position switch
    {
        IconPositionType.NameLeft => _nameLeftAnchor,
        IconPositionType.NameRight => _nameRightAnchor,
        IconPositionType.GuildNameLeft => _guildLeftAnchor,
        _ => _guildRightAnchor,
    };

    void Clear(Predicate<LifeBarIcon> match)
    {
        foreach (var icon in iconList.FindAll(match))
        {
            if (icon.image.Exists())
                icon.image.Object.Destroy();
        }
        iconList.RemoveAll(match);
    }
}
