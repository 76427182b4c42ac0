/// <summary>The page with all numbers of the own character.</summary>
public sealed class StatusContentView : FrameContentViewAbstract
{
    /// <summary>
    /// A const is copied into the code that uses it at compile time, so other assemblies have to be
    /// rebuilt after a change.
    /// </summary>
    public const string templatePath = "GELM/Status/StatusContentView";

    /// <summary>
    /// All parts of the page come from binding. The null! hides the gap from the compiler, so a
    /// read before binding yields null in spite of the non-null type.
    /// </summary>
    [Bound] Text _playerNameText = null!;
    [Bound] Text _levelText = null!, _levelValueText = null!;
    /// <summary>
    /// The experience text and the gauge are two separate parts. Nothing here keeps them in step,
    /// so whoever updates one has to update the other.
    /// </summary>
    [Bound] Text _nextText = null!, _expValueText = null!;
    [Bound] Image _expGauge = null!;
    [Bound] Text _jobText = null!, _jobValueText = null!, _jexpValueText = null!;
    [Bound] Text _playerRankText = null!, _playerRankValueText = null!;
    /// <summary>
    /// Unlike level, job and rank, the ranking has a single Text with no separate caption, so
    /// caption and number have to share one string if both are wanted.
    /// </summary>
    [Bound] Text _playerRankingText = null!;
    [Bound] Text _insoectionText = null!, _insoectionValueText = null!;
    [Bound] DropDown _inspectionReleaseTypeDropdown = null!;
    /// <summary>
    /// HP and SP have cells of their own, apart from the left and right cell templates below.
    /// </summary>
    [Bound] StatusCell _hpStatusCell = null!, _spStatusCell = null!;
    [Bound] SceneObject _statusHeaderArea = null!, _leftStatusHeader = null!, _statusBorder = null!;
    [Bound] Text _allocHeaderText = null!, _collectHeaderText = null!, _limitHeaderText = null!;
    [Bound] StatusCell _leftStatusCellTemplate = null!;
    [Bound] SceneObject _rightStatusHeader = null!;
    [Bound] StatusCell _rightStatusCellTemplate = null!;
    [Bound] Text _cautionText = null!;
    [Bound] Text _statusPointText = null!;
    /// <summary>
    /// Each button has its caption in a Text of its own, so switching what a button does means
    /// setting that text as well.
    /// </summary>
    [Bound] Button _statusUpButton = null!, _showModeChangeButton = null!;
    [Bound] Text _statusUpButtonText = null!, _showModeChangeButtonText = null!;

    /// <summary>
    /// The properties read their field on every call and have no setter. Callers fill in and show
    /// or hide the parts, but the page keeps no character data and does not refresh itself when the
    /// status changes.
    /// </summary>
    public Text playerNameText => _playerNameText;
    public Text levelText => _levelText;
    public Text levelValueText => _levelValueText;
    public Text nextText => _nextText;
    public Text expValueText => _expValueText;
    public Image expGauge => _expGauge;
    public Text jobText => _jobText;
    public Text jobValueText => _jobValueText;
    public Text jexpValueText => _jexpValueText;
    public Text playerRankText => _playerRankText;
    public Text playerRankValueText => _playerRankValueText;
    public Text playerRankingText => _playerRankingText;
    public Text inspectionText => _insoectionText;
    public Text inspectionValueText => _insoectionValueText;
    public DropDown inspectionReleaseTypeDropdown => _inspectionReleaseTypeDropdown;
    public StatusCell hpStatusCell => _hpStatusCell;
    public StatusCell spStatusCell => _spStatusCell;
    public SceneObject statusHeaderArea => _statusHeaderArea;
    public SceneObject leftStatusHeader => _leftStatusHeader;
    public SceneObject statusBorder => _statusBorder;
    public Text allocHeaderText => _allocHeaderText;
    public Text collectHeaderText => _collectHeaderText;
    public Text limitHeaderText => _limitHeaderText;
    public StatusCell leftStatusCellTemplate => _leftStatusCellTemplate;
    public SceneObject rightStatusHeader => _rightStatusHeader;
    public StatusCell rightStatusCellTemplate => _rightStatusCellTemplate;
    public Text cautionText => _cautionText;
    public Text statusPointText => _statusPointText;
    public Button statusUpButton => _statusUpButton;
    public Text statusUpButtonText => _statusUpButtonText;
    public Button showModeChangeButton => _showModeChangeButton;
    public Text showModeChangeButtonText => _showModeChangeButtonText;
}
