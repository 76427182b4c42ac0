public class TextToggleBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextToggleBar";

    [Bound] private Toggle _toggle = null!;
    [Bound] private Image _checkImage = null!;
    [Bound] private Text _text = null!;

    public Toggle toggle => _toggle;
    public Image checkImage => _checkImage;
    public Text text => _text;
}
