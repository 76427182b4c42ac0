public class TextBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextBar";

    [Bound] private Button _button = null!;
    [Bound] private Text _text = null!;

    public Button button => _button;
    public Text text => _text;

    public static TextBar Create(SceneObject parent) => UIUtil.CreateUI<TextBar>(templatePath, parent);
}
