namespace GELM;

/// <summary>A card of one player.</summary>
public class PlayerListCellView : Component
{
    [Bound] RawImage _profileIconImage = null!;
    [Bound] ProfileIcon _profileIconLoader = null!;
    [Bound] Image _degreeIconImage = null!;
    [Bound] Text _nameText = null!;
    [Bound] Text _idText = null!;
    [Bound] Text _levelText = null!;
    [Bound] Text _jobText = null!;
    [Bound] Text _loginText = null!;
    [Bound] Text _messageText = null!;
    [Bound] Button _button = null!;
    [Bound] SceneObject _commentAreaObj = null!;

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
    [Bound] LayoutRect _buttonArea = null!;
    [Bound] SceneObject _buttonTemplate = null!;

    public virtual LayoutRect buttonArea => _buttonArea;
    public virtual SceneObject buttonTemplate => _buttonTemplate;
}
