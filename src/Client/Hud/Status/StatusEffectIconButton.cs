/// <summary>The icon of something that affects the own character.</summary>
public sealed class StatusEffectIconButton : Component
{
    [field: Bound] public Image image { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
    public IStatusEffectInfo? statusEffectInfo { get; private set; }

    /// <summary>An effect without a picture keeps its place in the row.</summary>
    public void SetInfo(IStatusEffectInfo statusEffectInfo)
    {
        this.statusEffectInfo = statusEffectInfo;
        if (!SpritePackManager.instance.GetSprite(image, SpritePackManager.AtlasType.Icon, statusEffectInfo.iconName))
            image.Object.Destroy();
    }
}
