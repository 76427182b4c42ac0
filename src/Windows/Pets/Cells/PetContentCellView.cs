/// <summary>Row with a pet: its controls and texts.</summary>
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

    /// <summary>Bonuses that the pet gives at its current level.</summary>
    public Text LevelText => _levelText;
    public Text ReralityText => _reralityText;

    /// <summary>Mark for the pet that accompanies the player's character.</summary>
    public Text SetText => _setText;
    public Image? CheckImage => _checkImage;
}
