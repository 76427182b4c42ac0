/// <summary>The parts of a row with a pet.</summary>
public sealed class PetContentCellView : Component
{
    [Bound] Button _mainButton = null!;
    [Bound] ItemIcon _icon = null!;
    [Bound] Image _lockIcon = null!;
    [Bound] AtlasImage _reralityIcon = null!;
    [Bound] Text _mainText = null!, _levelText = null!, _reralityText = null!, _setText = null!;
    [Bound] Image? _checkImage;

    public Button MainButton => _mainButton;
    public ItemIcon Icon => _icon;
    public Image LockIcon => _lockIcon;
    public AtlasImage ReralityIcon => _reralityIcon;
    public Text MainText => _mainText;

    /// <summary>What the pet gives.</summary>
    public Text LevelText => _levelText;
    public Text ReralityText => _reralityText;

    /// <summary>Tells that it is out with the own character.</summary>
    public Text SetText => _setText;
    public Image? CheckImage => _checkImage;
}
