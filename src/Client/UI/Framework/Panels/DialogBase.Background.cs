public abstract partial class DialogBase
{
    public enum BackgroundType
    {
        None,
        Tint,
        TintButton,
        Invisible,
        InvisibleButton,
    }

    public virtual void SetBackgroundType(BackgroundType type)
    {
        var image = _backgroundButton.Get<Image>()!;
        switch (type)
        {
            case BackgroundType.Tint or BackgroundType.TintButton:
                image.Color = UIUtil.DefaultTintColor;
                _backgroundButton.Enabled = type == BackgroundType.TintButton;
                break;
            case BackgroundType.Invisible:
                image.Color = Color.Clear;
                _backgroundButton.Enabled = false;
                break;
            case BackgroundType.InvisibleButton:
                image.Color = Color.Clear;
                _backgroundButton.Object.Active = true;
                _backgroundButton.Enabled = true;
                break;
            default:
                _backgroundButton.Object.Active = false;
                break;
        }
    }
}
