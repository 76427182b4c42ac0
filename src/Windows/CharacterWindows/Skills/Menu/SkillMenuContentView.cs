/// <summary>The skills of one source, and what can be done with the chosen one.</summary>
public sealed class SkillMenuContentView : FrameContentViewAbstract
{
    public static readonly string resourcePath = "GELM/SkillMenu/SkillMenuContentView";

    /// <summary>
    /// Nothing in this class assigns the bound fields, so they must not be used before binding.
    /// </summary>
    [Bound] Text _descLabel = null!;
    [Bound] ScrollView _skillScroll = null!, _descScroll = null!;
    [Bound] LayoutRect _detailBarRoot = null!;
    /// <summary>
    /// These buttons carry their caption in the pair, while the toggles below have theirs as
    /// separate Text parts that must be set on their own.
    /// </summary>
    [Bound] ButtonTextPair _levelUpButton = null!, _levelDownButton = null!, _submitButton = null!;
    [Bound] Text _jobExpText = null!, _skillPointText = null!;
    [Bound] Toggle _popupDisplayToggle = null!, _bulkLevelUpToggle = null!;
    [Bound] Text _popupDisplayToggleText = null!, _bulkLevelUpToggleText = null!;

    /// <summary>
    /// The page does not react to its own controls: handlers, texts and the enabled state come from
    /// the code that holds it, through these read-only properties.
    /// </summary>
    public Text descLabel => _descLabel;
    public ScrollView skillScroll => _skillScroll;
    public ScrollView descScroll => _descScroll;
    public LayoutRect detailBarRoot => _detailBarRoot;
    public ButtonTextPair levelUpButton => _levelUpButton;
    public ButtonTextPair levelDownButton => _levelDownButton;
    public Text jobExpText => _jobExpText;
    public Text skillPointText => _skillPointText;
    public Toggle popupDisplayToggle => _popupDisplayToggle;
    public Text popupDisplayToggleText => _popupDisplayToggleText;
    public Toggle bulkLevelUpToggle => _bulkLevelUpToggle;
    public Text bulkLevelUpToggleText => _bulkLevelUpToggleText;
    public ButtonTextPair submitButton => _submitButton;
}
