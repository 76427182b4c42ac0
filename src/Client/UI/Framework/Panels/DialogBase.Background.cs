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
        // The image must be on the same object as the button; the colored types fail without it.
        var image = backgroundButton.Get<Image>()!;
        switch (type)
        {
            // Both types share the tint; only TintButton lets the background react to presses.
            case BackgroundType.Tint or BackgroundType.TintButton:
                image.Color = UIUtil.DefaultTintColor;
                backgroundButton.Enabled = type == BackgroundType.TintButton;
                break;
            case BackgroundType.Invisible:
                image.Color = Color.Clear;
                backgroundButton.Enabled = false;
                break;
            case BackgroundType.InvisibleButton:
                image.Color = Color.Clear;
                backgroundButton.Object.Active = true;
                backgroundButton.Enabled = true;
                break;
            // Handles None and undefined values. It switches off the whole object, image and
            // button together, and leaves color and Enabled as they were.
            default:
                backgroundButton.Object.Active = false;
                break;
        }
    }
}
