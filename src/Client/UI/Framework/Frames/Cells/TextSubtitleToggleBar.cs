public class TextSubtitleToggleBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextSubtitleToggleBar";

    [Bound] private Toggle _toggle = null!;
    [Bound] private Image _checkImage = null!;
    [Bound] private Text _titleText = null!;
    [Bound] private Text _subTitleText = null!;

    public Toggle toggle => _toggle;
    public Image checkImage => _checkImage;
    public Text titleText => _titleText;
    public Text subTitleText => _subTitleText;
}
