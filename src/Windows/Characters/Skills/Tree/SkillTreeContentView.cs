/// <summary>Page with a tree of skills, the chosen skill, and the remaining points.</summary>
public sealed class SkillTreeContentView : FrameContentViewAbstract
{
    public static readonly string resourcePath = "GELM/SkillTree/SkillTreeContentView";

    /// <summary>
    /// Hidden while the controller builds the tree, until the lines are drawn one frame later.
    /// </summary>
    [field: Bound] public SceneObject baseObj { get; } = null!;
    [field: Bound] public Button descriptionCloseButton { get; } = null!;
    [field: Bound] public ScrollView scrollView { get; } = null!;
    [field: Bound] public SkillTreeLineCanvas lineCanvas { get; } = null!;
    [field: Bound] public SkillTreeNodeCanvas nodeCanvas { get; } = null!;
    [field: Bound] public SkillTreeDescriptionView descriptionView { get; } = null!;
    /// <summary>
    /// Inactive in preview mode, where no plan can be submitted.
    /// </summary>
    [field: Bound] public SceneObject footerArea { get; } = null!;
    [field: Bound] public Text jobExpText { get; } = null!;
    [field: Bound] public Text skillPointText { get; } = null!;
    /// <summary>
    /// When off, changes skip the list of levels, except a level-up that cannot be learned.
    /// </summary>
    [field: Bound] public Toggle popupDisplayToggle { get; } = null!;
    [field: Bound] public Text popupDisplayToggleText { get; } = null!;
    /// <summary>
    /// Starts switched on. Its state is passed to the plan when a level button is pressed.
    /// </summary>
    [field: Bound] public Toggle bulkLevelUpToggle { get; } = null!;
    [field: Bound] public Text bulkLevelUpToggleText { get; } = null!;
    [field: Bound] public Button submitButton { get; } = null!;
    [field: Bound] public Text submitButtonText { get; } = null!;
}
