public class TextBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextBar";

    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Text text { get; } = null!;

    public static TextBar Create(SceneObject parent) => UIUtil.CreateUI<TextBar>(templatePath, parent);
}
