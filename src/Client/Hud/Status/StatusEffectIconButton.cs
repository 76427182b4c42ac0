/// <summary>Icon of a status effect on the player's own character.</summary>
public sealed class StatusEffectIconButton : Component
{
    [field: Bound] public Image image { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
    public IStatusEffectInfo? statusEffectInfo { get; private set; }

    /// <summary>
    /// Shows a status effect. If the effect has no picture, only the image is removed, so that the effect keeps its position in the row.
    /// </summary>
    public void SetInfo(IStatusEffectInfo statusEffectInfo)
    {
        this.statusEffectInfo = statusEffectInfo;
        if (!SpritePackManager.instance.GetSprite(image, SpritePackManager.AtlasType.Icon, statusEffectInfo.iconName))
            image.Object.Destroy();
    }
}
