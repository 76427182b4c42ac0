/// <summary>Page with a list of pets, and the buttons for the chosen one.</summary>
public sealed class PetListContentView : PreviewAndDetailContentView
{
    public const string path = "GELM/Pet/PetBoxContentView";

    /// <summary>
    /// These fields stay null until Bound has filled them, so the properties below are usable only
    /// after that.
    /// </summary>
    [Bound] Text _dropDownSideText = null!, _noContentText = null!;
    [Bound] DropDown _dropDown = null!;
    [Bound] ScrollView _scrollRect = null!;
    /// <summary>
    /// The page gives these buttons no text and no action. The code that shows the page decides
    /// what each one does, so their order here carries no meaning.
    /// </summary>
    [Bound] Button _genericButton1 = null!, _genericButton2 = null!, _genericButton3 = null!, _genericButton4 = null!, _genericButton5 = null!;
    [Bound] Text _genericButton1Text = null!, _genericButton2Text = null!, _genericButton3Text = null!, _genericButton4Text = null!, _genericButton5Text = null!;

    public Text DropDownSideText => _dropDownSideText;
    public Text NoContentText => _noContentText;
    public DropDown DropDown => _dropDown;
    public ScrollView ScrollRect => _scrollRect;
    /// <summary>
    /// Rows are placed in this area inside the scroll view, for example as the contentArea of a
    /// PetCellViewListController. The scroll view must have its content by then.
    /// </summary>
    public LayoutRect ContentArea => _scrollRect.Content!;

    public Button GenericButton1 => _genericButton1;
    public Button GenericButton2 => _genericButton2;
    public Button GenericButton3 => _genericButton3;
    public Button GenericButton4 => _genericButton4;
    public Button GenericButton5 => _genericButton5;
    public Text GenericButton1Text => _genericButton1Text;
    public Text GenericButton2Text => _genericButton2Text;
    public Text GenericButton3Text => _genericButton3Text;
    public Text GenericButton4Text => _genericButton4Text;
    public Text GenericButton5Text => _genericButton5Text;
}

/// <summary>Page with the pet that accompanies the player's character.</summary>
public sealed class PetMenuContentView : PreviewAndDetailContentView
{
    public const string path = "GELM/Pet/PetMenuContentView";

    /// <summary>
    /// As on the page with the list, text and action come from the code that shows the page.
    /// </summary>
    [Bound] Button _genericButton1 = null!, _genericButton2 = null!;
    [Bound] Text _genericButton1Text = null!, _genericButton2Text = null!;

    /// <summary>
    /// Unlike on the page for evolving, the first button itself is the first control here.
    /// </summary>
    public override Selectable? firstControl => _genericButton1;

    public Button GenericButton1 => _genericButton1;
    public Button GenericButton2 => _genericButton2;
    public Text GenericButton1Text => _genericButton1Text;
    public Text GenericButton2Text => _genericButton2Text;
}

/// <summary>Page with the materials that a pet needs for its next form.</summary>
public sealed class PetEvolutionContentView : PreviewAndDetailContentView
{
    public const string path = "GELM/Pet/PetEvolutionContentView";

    /// <summary>
    /// The same kind of row as in the lists of pets, here placed on the page as a fixed part. It
    /// can be filled without being an entry in a list.
    /// </summary>
    [Bound] PetContentCellView _petContentCellView = null!;
    /// <summary>
    /// The names and the counts of the materials are two separate texts, so both need the same
    /// number of lines in the same order to match up.
    /// </summary>
    [Bound] Text _headerText = null!, _listHeader = null!, _materialItemText = null!, _materialCountText = null!;
    /// <summary>
    /// The cost and the player's money have a text each; the page does not compare them.
    /// </summary>
    [Bound] Text _warningText = null!, _totalMoneyText = null!, _possessionMoneyText = null!;
    /// <summary>
    /// Evolving uses up materials, so this button is left out of firstControl above and the player
    /// has to move to it on purpose.
    /// </summary>
    [Bound] Button _genericButton1 = null!;
    [Bound] Text _genericButton1Text = null!;

    // Not the button that evolves the pet, because a second press on "Evolve" in the window before would use up the materials.
    public override Selectable? firstControl => descSwitchButton;

    public PetContentCellView PetContentCellView => _petContentCellView;
    public Text HeaderText => _headerText;
    public Text ListHeaderText => _listHeader;
    public Text MaterialItemText => _materialItemText;
    public Text MaterialCountText => _materialCountText;
    public Text WarningText => _warningText;
    public Text TotalMoneyText => _totalMoneyText;
    public Text PossessionMoneyText => _possessionMoneyText;
    public Button GenericButton1 => _genericButton1;
    public Text GenericButton1Text => _genericButton1Text;
}

/// <summary>Page with nothing but a sorted list of pets.</summary>
public sealed class SortListContentView : FrameContentViewAbstract
{
    public const string path = "GELM/Pet/SortListContentView";

    /// <summary>
    /// This page derives from FrameContentViewAbstract and not from PreviewAndDetailContentView, so
    /// code that needs a preview or details cannot use it.
    /// </summary>
    [Bound] Text _dropDownSideText = null!, _noContentText = null!;
    [Bound] DropDown _dropDown = null!;
    [Bound] ScrollView _scrollRect = null!;

    public Text DropDownSideText => _dropDownSideText;
    /// <summary>
    /// Together with the menu below, this can be passed to PetCellViewListController.Follow, which
    /// fills the menu and shows this text while the list is empty.
    /// </summary>
    public Text NoContentText => _noContentText;
    public DropDown DropDown => _dropDown;
    public ScrollView ScrollRect => _scrollRect;
    /// <summary>
    /// The parent for the rows, not the scroll view itself. Like on the page with buttons, it needs
    /// a scroll view that already has its content.
    /// </summary>
    public LayoutRect ContentArea => _scrollRect.Content!;
}
