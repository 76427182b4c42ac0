/// <summary>Page with all stats of the player's character.</summary>
public sealed class StatusContentView : FrameContentViewAbstract
{
    /// <summary>
    /// StatusContentViewController.Create builds the page from this path, so it must match the
    /// place of the template.
    /// </summary>
    public const string templatePath = "GELM/Status/StatusContentView";

    /// <summary>
    /// Read from outside through inspectionText and inspectionValueText, so these fields can stay
    /// private.
    /// </summary>
    [Bound] Text _insoectionText = null!, _insoectionValueText = null!;

    /// <summary>
    /// The attribute goes to the hidden field behind the property. The null! only quiets the null
    /// check of the compiler, so the element must not be read before it is bound.
    /// </summary>
    [field: Bound] public Text playerNameText { get; } = null!;
    [field: Bound] public Text levelText { get; } = null!;
    [field: Bound] public Text levelValueText { get; } = null!;
    [field: Bound] public Text nextText { get; } = null!;
    [field: Bound] public Text expValueText { get; } = null!;
    [field: Bound] public Image expGauge { get; } = null!;
    [field: Bound] public Text jobText { get; } = null!;
    [field: Bound] public Text jobValueText { get; } = null!;
    [field: Bound] public Text jexpValueText { get; } = null!;
    [field: Bound] public Text playerRankText { get; } = null!;
    [field: Bound] public Text playerRankValueText { get; } = null!;
    [field: Bound] public Text playerRankingText { get; } = null!;
    public Text inspectionText => _insoectionText;
    public Text inspectionValueText => _insoectionValueText;
    [field: Bound] public DropDown inspectionReleaseTypeDropdown { get; } = null!;
    [field: Bound] public StatusCell hpStatusCell { get; } = null!;
    [field: Bound] public StatusCell spStatusCell { get; } = null!;
    [field: Bound] public SceneObject statusHeaderArea { get; } = null!;
    [field: Bound] public SceneObject leftStatusHeader { get; } = null!;
    [field: Bound] public SceneObject statusBorder { get; } = null!;
    [field: Bound] public Text allocHeaderText { get; } = null!;
    [field: Bound] public Text collectHeaderText { get; } = null!;
    [field: Bound] public Text limitHeaderText { get; } = null!;
    /// <summary>
    /// Copied once for each of the five stats. Clear destroys everything under its parent except
    /// this cell and leftStatusHeader, so nothing else may be placed there.
    /// </summary>
    [field: Bound] public StatusCell leftStatusCellTemplate { get; } = null!;
    [field: Bound] public SceneObject rightStatusHeader { get; } = null!;
    [field: Bound] public StatusCell rightStatusCellTemplate { get; } = null!;
    [field: Bound] public Text cautionText { get; } = null!;
    [field: Bound] public Text statusPointText { get; } = null!;
    [field: Bound] public Button statusUpButton { get; } = null!;
    /// <summary>
    /// SetContent shows either this button or statusUpButton, never both; a click on either runs
    /// OnStatusUpButton.
    /// </summary>
    [field: Bound] public Button takeBackButton { get; } = null!;
    [field: Bound] public Button showModeChangeButton { get; } = null!;
    [field: Bound] public Text showModeChangeButtonText { get; } = null!;

    /// <summary>
    /// Null while takeBackButton has taken the place of statusUpButton.
    /// </summary>
    public override Selectable? firstControl => statusUpButton.Object.Active ? statusUpButton : null;
}
