/// <summary>Page on which players spend points on the stats of their character.</summary>
public sealed class StatusUpContent : FrameContentViewAbstract
{
    public const string templatePath = "GELM/Status/StatusUpContentView";

    [field: Bound] public Text messageText { get; } = null!;
    [field: Bound] public Button descriptionButton { get; } = null!;
    [field: Bound] public Text descriptionButtonText { get; } = null!;
    [field: Bound] public Button okButton { get; } = null!;
    [field: Bound] public Text okButtonText { get; } = null!;
    [field: Bound] public Button canselButton { get; } = null!;
    [field: Bound] public Text canselButtonText { get; } = null!;
    [field: Bound] public SceneObject statusUpBarTemplate { get; } = null!;
    /// <summary>
    /// Rows have to be placed below this object, because firstControl searches for them here.
    /// </summary>
    [field: Bound] public SceneObject statusBarRoot { get; } = null!;

    /// <summary>Elements that are hidden while descriptions are shown instead of numbers.</summary>
    [field: Bound] public SceneObject statusBarRootObj { get; } = null!;
    [field: Bound] public Text statusPointLabelText { get; } = null!;
    [field: Bound] public Text statusPointValueText { get; } = null!;
    [field: Bound] public Text statusLimitText { get; } = null!;

    /// <summary>
    /// Takes the first row that is found and skips inactive ones, since a hidden button is no use
    /// as a starting point. Null if there is no active row, for example before the rows are made.
    /// </summary>
    public override Selectable? firstControl => statusBarRoot.GetBelow<StatusUpBar>(withInactive: false)?.plusButton;
}
