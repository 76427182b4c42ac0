using GELM.Preview;

/// <summary>Page on which the player looks at jobs and takes one.</summary>
public sealed class JobChangeContentView : FrameContentViewAbstract
{
    [field: Bound] public SkillAvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public ScrollView jobCellScrollRect { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollRect { get; } = null!;
    [field: Bound] public JobCell jobCell { get; } = null!;
    [field: Bound] public JobRankCell jobRankCell { get; } = null!;
    [field: Bound] public Text jobNameText { get; } = null!;
    [field: Bound] public Text jobDescMasterText { get; } = null!;
    [field: Bound] public Text jobDescriptionText { get; } = null!;
    [field: Bound] public Text coutionText { get; } = null!;
    [field: Bound] public ScrollView skillDescriptionScrollRect { get; } = null!;
    [field: Bound] public Text skillDescriptionText { get; } = null!;
    [field: Bound] public SceneObject skillArea { get; } = null!;
    [field: Bound] public JobSkillIcon skillIcon { get; } = null!;
    [field: Bound] public Button jobChangeButton { get; } = null!;
    [field: Bound] public Text jobChangeButtonText { get; } = null!;
    [field: Bound] public Button skillButton { get; } = null!;
    [field: Bound] public Text skillButtonText { get; } = null!;

    public override Selectable? firstControl =>
        jobCellScrollRect.Object.GetAllBelow<JobCell>(withInactive: false).Find(cell => cell.toggle.IsOn)?.toggle;
}
