/// <summary>The page with the skills of a job.</summary>
public sealed class JobChangeSkillContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _detailArea = null!;

    [field: Bound] public ScrollView skillListArea { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public Button learnButton { get; } = null!;
    [field: Bound] public Text learnButtonText { get; } = null!;

    /// <summary>The chosen skill, above what is said about it.</summary>
    public SkillMenuBar skillDetailBar => field ??= SkillMenuBar.CreateDetail(_detailArea);
}
