/// <summary>Page with the skills of one source, such as a job, and the buttons for the chosen one.</summary>
public sealed class SkillMenuContentView : FrameContentViewAbstract
{
    public static readonly string resourcePath = "GELM/SkillMenu/SkillMenuContentView";

    [field: Bound] public Text descLabel { get; } = null!;
    [field: Bound] public ScrollView skillScroll { get; } = null!;
    [field: Bound] public ScrollView descScroll { get; } = null!;
    [field: Bound] public LayoutRect detailBarRoot { get; } = null!;
    /// <summary>
    /// Also serves for switching a passive skill or the boost on and off, depending on the chosen
    /// skill.
    /// </summary>
    [field: Bound] public ButtonTextPair levelUpButton { get; } = null!;
    [field: Bound] public ButtonTextPair levelDownButton { get; } = null!;
    [field: Bound] public Text jobExpText { get; } = null!;
    [field: Bound] public Text skillPointText { get; } = null!;
    /// <summary>
    /// If on, the conditions are shown before learning even when only one result is possible.
    /// </summary>
    [field: Bound] public Toggle popupDisplayToggle { get; } = null!;
    [field: Bound] public Text popupDisplayToggleText { get; } = null!;
    /// <summary>
    /// Applies to giving up levels as well as to learning them.
    /// </summary>
    [field: Bound] public Toggle bulkLevelUpToggle { get; } = null!;
    [field: Bound] public Text bulkLevelUpToggleText { get; } = null!;
    [field: Bound] public ButtonTextPair submitButton { get; } = null!;

    /// <summary>
    /// Looks only at active rows, and gives null if none of them is selected.
    /// </summary>
    public override Selectable? firstControl =>
        skillScroll.Object.GetAllBelow<SelectBar>(withInactive: false).Find(bar => bar.selected)?.Get<Button>();
}
