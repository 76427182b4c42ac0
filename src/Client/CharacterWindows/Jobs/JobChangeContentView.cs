using GELM.Preview;

/// <summary>The page on which the player looks at jobs and takes one.</summary>
public sealed class JobChangeContentView : FrameContentViewAbstract
{
    [Bound] private SkillAvatarViewer _avatarViewer = null!;
    [Bound] private ScrollView _jobCellScrollRect = null!, _descriptionScrollRect = null!;
    [Bound] private JobCell _jobCell = null!;
    [Bound] private JobRankCell _jobRankCell = null!;
    [Bound] private Text _jobNameText = null!, _jobDescMasterText = null!, _jobDescriptionText = null!, _coutionText = null!, _skillDescriptionText = null!;
    [Bound] private SceneObject _skillArea = null!;
    [Bound] private JobSkillIcon _skillIcon = null!;
    [Bound] private Button _jobChangeButton = null!, _skillButton = null!;
    [Bound] private Text _jobChangeButtonText = null!, _skillButtonText = null!;

    public SkillAvatarViewer avatarViewer => _avatarViewer;
    public ScrollView jobCellScrollRect => _jobCellScrollRect;
    public ScrollView descriptionScrollRect => _descriptionScrollRect;
    public JobCell jobCell => _jobCell;
    public JobRankCell jobRankCell => _jobRankCell;
    public Text jobNameText => _jobNameText;
    public Text jobDescMasterText => _jobDescMasterText;
    public Text jobDescriptionText => _jobDescriptionText;
    public Text coutionText => _coutionText;
    public Text skillDescriptionText => _skillDescriptionText;
    public SceneObject skillArea => _skillArea;
    public JobSkillIcon skillIcon => _skillIcon;
    public Button jobChangeButton => _jobChangeButton;
    public Text jobChangeButtonText => _jobChangeButtonText;
    public Button skillButton => _skillButton;
    public Text skillButtonText => _skillButtonText;
}
