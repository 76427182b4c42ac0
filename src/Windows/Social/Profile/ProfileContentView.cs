using GELM.Preview;

namespace GELM;

/// <summary>The page with a player's profile.</summary>
public sealed class ProfileContentView : FrameContentViewAbstract
{
    [Bound] SceneObject _infoAreaRoot = null!;
    [Bound] LabelTextPair _infoTextTemplate = null!;
    [Bound] Button _iconChangeButton = null!, _nameHistoryButton = null!, _guildInfoButton = null!, _deletedListButton = null!;
    [Bound] Text _iconChangeButtonText = null!, _nameHistoryButtonText = null!, _guildInfoButtonText = null!, _deletedListButtonText = null!;
    [Bound] ProfileIcon _profileIcon = null!;
    [Bound] FlexibleInputField _introductionInput = null!;
    [Bound] Text _introductionInputPlaceholder = null!;
    [Bound] AvatarViewer _avatarViewer = null!;

    public SceneObject infoAreaRoot => _infoAreaRoot;
    public LabelTextPair infoTextTemplate => _infoTextTemplate;
    public Button iconChangeButton => _iconChangeButton;
    public Text iconChangeButtonText => _iconChangeButtonText;
    public Button nameHistoryButton => _nameHistoryButton;
    public Text nameHistoryButtonText => _nameHistoryButtonText;
    public Button guildInfoButton => _guildInfoButton;
    public Text guildInfoButtonText => _guildInfoButtonText;
    public Button deletedListButton => _deletedListButton;
    public Text deletedListButtonText => _deletedListButtonText;
    public ProfileIcon profileIcon => _profileIcon;
    public FlexibleInputField introductionInput => _introductionInput;
    public Text introductionInputPlaceholder => _introductionInputPlaceholder;
    public AvatarViewer avatarViewer => _avatarViewer;
}
