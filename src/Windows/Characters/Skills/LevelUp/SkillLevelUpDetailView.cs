/// <summary>Page with a skill, its description, and a row for each condition of its next level.</summary>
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

    // Button to learn the level; missing on pages that only show its conditions.
    [field: Bound] public Button? okButton { get; }
    [field: Bound] public Text? okButtonText { get; }
}
