/// <summary>A skill, what it does, and a row for each thing that its next level asks for.</summary>
public sealed class SkillLevelUpDetailView : Component
{
    /// <summary>
    /// Each field is filled by binding, not by this class; null! merely satisfies the compiler
    /// until then.
    /// </summary>
    [Bound] LayoutRect _skillBarRoot = null!;
    [Bound] SceneObject _conditionRootObj = null!;
    /// <summary>
    /// Each condition has its own label and text pair, so a caller sets or hides one without
    /// touching the others.
    /// </summary>
    [Bound] LabelTextPair _jexpLabelTextPair = null!, _levelLabelTextPair = null!, _skillPointLabelTextPair = null!, _itemTextPair = null!;
    [Bound] LabelTextPair _preconditionSkillTextPair = null!, _exclusiveSkillTextPair = null!, _questClearTextPair = null!;
    [Bound] ScrollView _descriptionScrollView = null!;
    [Bound] Text _descriptionText = null!, _okButtonText = null!;
    [Bound] Button _okButton = null!;

    /// <summary>
    /// These properties only read the fields. A caller can change a part, such as its text or
    /// visibility, but can't put another in its place, and nothing here resets a row when a
    /// different skill is shown.
    /// </summary>
    public LayoutRect skillBarRoot => _skillBarRoot;
    public SceneObject conditionRootObj => _conditionRootObj;
    public LabelTextPair jexpLabelTextPair => _jexpLabelTextPair;
    public LabelTextPair levelLabelTextPair => _levelLabelTextPair;
    public LabelTextPair skillPointLabelTextPair => _skillPointLabelTextPair;
    public LabelTextPair itemTextPair => _itemTextPair;
    public LabelTextPair preconditionSkillTextPair => _preconditionSkillTextPair;
    public LabelTextPair exclusiveSkillTextPair => _exclusiveSkillTextPair;
    public LabelTextPair questClearTextPair => _questClearTextPair;
    public ScrollView descriptionScrollView => _descriptionScrollView;
    public Text descriptionText => _descriptionText;
    public Button okButton => _okButton;
    public Text okButtonText => _okButtonText;
}
