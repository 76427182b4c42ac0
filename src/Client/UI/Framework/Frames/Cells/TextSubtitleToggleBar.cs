public class TextSubtitleToggleBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextSubtitleToggleBar";

    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Image checkImage { get; } = null!;
    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public Text subTitleText { get; } = null!;
}
