/*
 * Gives other code access to the parts of the job page: the avatar viewer, the job cells, the
 * texts, the skill area and the buttons. It holds no logic or state of its own; the [Bound] fields
 * receive the parts, and the read-only properties pass them on.
 */
using GELM.Preview;

/// <summary>The page on which the player looks at jobs and takes one.</summary>
public sealed class JobChangeContentView : FrameContentViewAbstract
{
    /// <summary>
    /// The null! only quiets the compiler's null check. Nothing in this class assigns these fields,
    /// so they are usable only once binding has been done.
    /// </summary>
    [Bound] SkillAvatarViewer _avatarViewer = null!;
    [Bound] ScrollView _jobCellScrollRect = null!, _descriptionScrollRect = null!;
    [Bound] JobCell _jobCell = null!;
    [Bound] JobRankCell _jobRankCell = null!;
    [Bound] Text _jobNameText = null!, _jobDescMasterText = null!, _jobDescriptionText = null!, _coutionText = null!, _skillDescriptionText = null!;
    [Bound] SceneObject _skillArea = null!;
    [Bound] JobSkillIcon _skillIcon = null!;
    /// <summary>
    /// Buttons and their captions are separate parts, so a change of meaning needs both to be set.
    /// </summary>
    [Bound] Button _jobChangeButton = null!, _skillButton = null!;
    [Bound] Text _jobChangeButtonText = null!, _skillButtonText = null!;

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
