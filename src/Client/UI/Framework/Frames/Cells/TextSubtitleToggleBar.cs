public class TextSubtitleToggleBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextSubtitleToggleBar";

    [Bound] Toggle _toggle = null!;
    [Bound] Image _checkImage = null!;
    [Bound] Text _titleText = null!;
    [Bound] Text _subTitleText = null!;

    public Toggle toggle => _toggle;
    public Image checkImage => _checkImage;
    public Text titleText => _titleText;
    public Text subTitleText => _subTitleText;
}
