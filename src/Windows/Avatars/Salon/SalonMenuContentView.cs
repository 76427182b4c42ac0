using GELM.Preview;

namespace GELM;

/// <summary>The page on which the player picks a style and sees it on the own character at once.</summary>
public sealed class SalonMenuContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/Salon/SalonMenuContentView";

    [Bound] SmartScrollController _smartScrollController = null!;
    [Bound] ToggleGroup _toggleGroup = null!;
    [Bound] AvatarViewer _viewer = null!;
    [Bound] Button _resetButton = null!, _headEnableButton = null!, _payButton = null!;
    [Bound] SceneObject _textCell = null!, _colorCell = null!;
    [Bound] Text _resetButtonText = null!, _headEnableButtonText = null!, _payButtonText = null!;

    public SmartScrollController smartScrollController => _smartScrollController;
    public ToggleGroup toggleGroup => _toggleGroup;
    public AvatarViewer viewer => _viewer;
    public Button resetButton => _resetButton;
    public Button headEnableButton => _headEnableButton;
    public Button payButton => _payButton;
    public SceneObject textCell => _textCell;
    public SceneObject colorCell => _colorCell;
    public Text resetButtonText => _resetButtonText;
    public Text headEnableButtonText => _headEnableButtonText;
    public Text payButtonText => _payButtonText;
}
