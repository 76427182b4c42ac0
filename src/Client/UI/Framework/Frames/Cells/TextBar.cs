public class TextBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextBar";

    [Bound] Button _button = null!;
    [Bound] Text _text = null!;

    public Button button => _button;
    public Text text => _text;

    public static TextBar Create(SceneObject parent) => UIUtil.CreateUI<TextBar>(templatePath, parent);
}
