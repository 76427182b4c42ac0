/// <summary>The icon of something that affects the own character.</summary>
public sealed class StatusEffectIconButton : Component
{
    [Bound] Image _image = null!;
    [Bound] Button _button = null!;

    public Image image => _image;
    public Button button => _button;
    public IStatusEffectInfo? statusEffectInfo { get; private set; }

    /// <summary>An effect without a picture keeps its place in the row.</summary>
    public void SetInfo(IStatusEffectInfo statusEffectInfo)
    {
        this.statusEffectInfo = statusEffectInfo;
        if (!SpritePackManager.instance.GetSprite(_image, SpritePackManager.AtlasType.Icon, statusEffectInfo.iconName))
            _image.Object.Destroy();
    }
}
