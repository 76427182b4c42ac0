namespace GELM;

/// <summary>A card of one player.</summary>
public class PlayerListCellView : Component
{
    [Bound] private RawImage _profileIconImage = null!;
    [Bound] private ProfileIcon _profileIconLoader = null!;
    [Bound] private Image _degreeIconImage = null!;
    [Bound] private Text _nameText = null!;
    [Bound] private Text _idText = null!;
    [Bound] private Text _levelText = null!;
    [Bound] private Text _jobText = null!;
    [Bound] private Text _loginText = null!;
    [Bound] private Text _messageText = null!;
    [Bound] private Button _button = null!;
    [Bound] private SceneObject _commentAreaObj = null!;

    public virtual RawImage profileIconImage => _profileIconImage;
    public virtual ProfileIcon profileIconLoader => _profileIconLoader;
    public virtual Image degreeIconImage => _degreeIconImage;
    public virtual Text nameText => _nameText;
    public virtual Text idText => _idText;
    public virtual Text levelText => _levelText;
    public virtual Text jobText => _jobText;
    public virtual Text loginText => _loginText;
    public virtual Text messageText => _messageText;
    public virtual Button button => _button;
    public SceneObject commentAreaObj => _commentAreaObj;
}

/// <summary>The same with buttons for what can be done with the player.</summary>
public class PlayerListCommandCellView : PlayerListCellView
{
    [Bound] private LayoutRect _buttonArea = null!;
    [Bound] private SceneObject _buttonTemplate = null!;

    public virtual LayoutRect buttonArea => _buttonArea;
    public virtual SceneObject buttonTemplate => _buttonTemplate;
}
