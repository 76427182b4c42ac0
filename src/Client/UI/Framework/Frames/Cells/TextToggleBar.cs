public class TextToggleBar : Component
{
    public const string templatePath = "GELM/FrameWindow/Common/TextToggleBar";

    [field: Bound] public Toggle toggle { get; } = null!;
    [field: Bound] public Image checkImage { get; } = null!;
    [field: Bound] public Text text { get; } = null!;
}
