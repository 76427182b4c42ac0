/*
 * Holds the controls of the salon page, which SalonMenuWindowController fills and operates. One
 * scrolling list serves each kind of option: the controller gives it textCell as template for
 * hairstyles and faces, and colorCell for colours.
 */
using GELM.Preview;

namespace GELM;

/// <summary>Page on which the player picks an option and sees it on their character at once.</summary>
public sealed class SalonMenuContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/Salon/SalonMenuContentView";

    [field: Bound] public SmartScrollController smartScrollController { get; } = null!;
    /// <summary>
    /// Joins the toggles of the cells, so that choosing one option turns the previous one off.
    /// </summary>
    [field: Bound] public ToggleGroup toggleGroup { get; } = null!;
    [field: Bound] public AvatarViewer viewer { get; } = null!;
    [field: Bound] public Button resetButton { get; } = null!;
    [field: Bound] public Button headEnableButton { get; } = null!;
    [field: Bound] public Button payButton { get; } = null!;
    [field: Bound] public SceneObject textCell { get; } = null!;
    [field: Bound] public SceneObject colorCell { get; } = null!;
    [field: Bound] public Text resetButtonText { get; } = null!;
    [field: Bound] public Text headEnableButtonText { get; } = null!;
    [field: Bound] public Text payButtonText { get; } = null!;
}
