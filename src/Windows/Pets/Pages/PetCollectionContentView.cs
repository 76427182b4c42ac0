/// <summary>Page of the picture book, with a list of all pets and the chosen one.</summary>
public sealed class PetCollectionContentView : PreviewAndDetailContentView
{
    public const string path = "GELM/PetCollection/PetCollectionContentView";

    /// <summary>
    /// Nothing in the class assigns these controls; they are filled in through Bound and must not
    /// be used before that.
    /// </summary>
    [Bound] DropDown _sortDropDown = null!;
    [Bound] SmartScrollController _smartScrollController = null!;
    [Bound] InputField _searchInputField = null!;
    [Bound] Text _searchPlaceholderlText = null!;

    public DropDown sortDropDown => _sortDropDown;
    public SmartScrollController smartScrollController => _smartScrollController;
    public InputField searchInputField => _searchInputField;
    public Text searchPlaceholderlText => _searchPlaceholderlText;
}

/// <summary>Row for a pet in the picture book.</summary>
public sealed class PetCollectionCell : Component
{
    [Bound] Button _button = null!;
    [Bound] ItemIcon _icon = null!;
    [Bound] AtlasImage _rarityIcon = null!;
    [Bound] Text _nameText = null!, _rarityText = null!;
    [Bound] Image _checkImage = null!;

    public Button button => _button;
    /// <summary>
    /// Read at the moment of the click, so assigning a new action replaces the old one.
    /// </summary>
    public Action? onClickEvent { get; set; }

    /// <summary>
    /// Can only be set, because the check mark itself holds the state.
    /// </summary>
    public bool isSelected { set => _checkImage.Object.Active = value; }

    /// <summary>
    /// Changes neither the check mark nor the click action, so a row reused for another pet needs
    /// both set separately.
    /// </summary>
    public void SetBarInfo(PetsElement pet)
    {
        _icon.SetPetIcon(pet);
        _nameText.Value = pet.pet_name;
        _rarityText.Value = $"{pet.rank}";
        SpritePackManager.instance.GetSprite(_rarityIcon, SpritePackManager.AtlasType.Icon, ItemData.GetRankIconPath(pet.rank));
    }

    /// <summary>
    /// Added once when the row is created, so reuse does not pile up handlers. Without an action a
    /// click does nothing.
    /// </summary>
    protected override void OnCreate() => _button.OnClick.Add(() => onClickEvent?.Invoke());
}
