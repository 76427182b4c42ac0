/// <summary>The page on which points are spent.</summary>
public sealed class StatusUpContent : FrameContentViewAbstract
{
    /// <summary>
    /// Nothing in this class assigns the fields below. They start as null and are filled from
    /// outside through Bound, so read them only after the view has been bound.
    /// </summary>
    public const string templatePath = "GELM/Status/StatusUpContentView";

    [Bound] Text _messageText = null!;
    [Bound] Button _descriptionButton = null!, _okButton = null!, _canselButton = null!;
    [Bound] Text _descriptionButtonText = null!, _okButtonText = null!, _canselButtonText = null!;
    /// <summary>
    /// statusBarRoot and statusBarRootObj are two separate references, so hiding one in code does
    /// not by itself touch the other.
    /// </summary>
    [Bound] SceneObject _statusUpBarTemplate = null!, _statusBarRoot = null!, _statusBarRootObj = null!;
    [Bound] Text _statusPointLabelText = null!, _statusPointValueText = null!;
    [Bound] Text _statusLimitText = null!;

    /// <summary>
    /// The properties have no setters. A caller can change the text or state of a bound object, but
    /// cannot put another object in its place.
    /// </summary>
    public Text messageText => _messageText;
    public Button descriptionButton => _descriptionButton;
    public Text descriptionButtonText => _descriptionButtonText;
    public Button okButton => _okButton;
    public Text okButtonText => _okButtonText;
    public Button canselButton => _canselButton;
    public Text canselButtonText => _canselButtonText;
    public SceneObject statusUpBarTemplate => _statusUpBarTemplate;
    public SceneObject statusBarRoot => _statusBarRoot;

    /// <summary>What makes sense only beside the numbers.</summary>
    public SceneObject statusBarRootObj => _statusBarRootObj;
    public Text statusPointLabelText => _statusPointLabelText;
    public Text statusPointValueText => _statusPointValueText;
    public Text statusLimitText => _statusLimitText;
}
