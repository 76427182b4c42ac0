public class TextBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextBar";

    [Bound] Image _icon = null!;

    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Text text { get; } = null!;

    /// <summary>Shows an icon before the text. An empty name removes the icon.</summary>
    public void SetIcon(string name)
    {
        _icon.Object.Active = name.Length > 0;
        if (name.Length > 0)
            SpritePackManager.instance.GetSprite(_icon, SpritePackManager.AtlasType.Icon, name);
    }

    public static TextBar Create(SceneObject parent) => UIUtil.CreateUI<TextBar>(templatePath, parent);
}
