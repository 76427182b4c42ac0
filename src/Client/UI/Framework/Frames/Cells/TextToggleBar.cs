public class TextToggleBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextToggleBar";

    [Bound] Toggle _toggle = null!;
    [Bound] Image _checkImage = null!;
    [Bound] Text _text = null!;

    public Toggle toggle => _toggle;
    public Image checkImage => _checkImage;
    public Text text => _text;
}
