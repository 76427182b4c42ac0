/// <summary>Page with the skills of a job.</summary>
public sealed class JobChangeSkillContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _detailArea = null!;

    [field: Bound] public ScrollView skillListArea { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public Button learnButton { get; } = null!;
    [field: Bound] public Text learnButtonText { get; } = null!;

    /// <summary>Line with the chosen skill, above its description.</summary>
    public SkillMenuBar skillDetailBar => field ??= SkillMenuBar.CreateDetail(_detailArea);
}
