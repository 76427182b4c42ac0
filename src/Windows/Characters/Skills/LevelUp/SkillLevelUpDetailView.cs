/// <summary>A skill, what it does, and a row for each thing that its next level asks for.</summary>
public sealed class SkillLevelUpDetailView : Component
{
    [field: Bound] public LayoutRect skillBarRoot { get; } = null!;
    [field: Bound] public SceneObject conditionRootObj { get; } = null!;
    [field: Bound] public LabelTextPair jexpLabelTextPair { get; } = null!;
    [field: Bound] public LabelTextPair levelLabelTextPair { get; } = null!;
    [field: Bound] public LabelTextPair skillPointLabelTextPair { get; } = null!;
    [field: Bound] public LabelTextPair itemTextPair { get; } = null!;
    [field: Bound] public LabelTextPair preconditionSkillTextPair { get; } = null!;
    [field: Bound] public LabelTextPair exclusiveSkillTextPair { get; } = null!;
    [field: Bound] public LabelTextPair questClearTextPair { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;

    // Where the level is only looked at there is none.
    [field: Bound] public Button? okButton { get; }
    [field: Bound] public Text? okButtonText { get; }
}
