using GELM.Preview;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>The page with two lists, between which things move, and with what there is to know about the chosen one.</summary>
public partial class ItemTradeListContentView : FrameContentViewAbstract
{
    [Bound] ItemTradeListSide _left = null!, _right = null!;
    [Bound] ItemCell _chosenCell = null!;
    [Bound] EmojiText _descriptionText = null!;
    [Bound] ScrollView _descScroll = null!;
    [Bound] SceneObject _buttonArea = null!;
    [Bound] Button _buttonTemplate = null!;
    [Bound] Button _avaterInfomation = null!;
    [Bound] SceneObject _previewRoot = null!, _petPreviewRoot = null!;
    [Bound] AvatarViewer _avatarViewer = null!;
    [Bound] PetViewer _petViewer = null!;
    [Bound] SceneObject _desc = null!, _command = null!;
    [Bound] ItemDispCheck _filteringButtonTemplate = null!;
    [Bound] Toggle _counDispToggle = null!;
    [Bound] Text _counDispLabel = null!;
    [Bound] CountInput _count = null!;

    public ItemTradeListSide left => _left;
    public ItemTradeListSide right => _right;

    /// <summary>Heads the description.</summary>
    public ItemCell chosenCell => _chosenCell;
    public EmojiText DescriptionText => _descriptionText;
    public Button AvaterInfomation => _avaterInfomation;
    public AvatarViewer avatarViewer => _avatarViewer;
    public PetViewer petViewer => _petViewer;
    public SceneObject Desc => _desc;
    public SceneObject Command => _command;
    public ItemDispCheck filteringButtonTemplate => _filteringButtonTemplate;

    /// <summary>Whether clicks show things instead of moving them at once.</summary>
    public Toggle DescDispToggle => _counDispToggle;
    public Text CounDispText => _counDispLabel;
    public CountInput CountInput => _count;

    public void ShowDescription(string text)
    {
        _descriptionText.Value = text;
        _descScroll.VerticalNormalizedPosition = 1;
    }

    public void ResetButtonList()
    {
        foreach (var button in _buttonArea.Children.ToArray())
            button.Destroy();
    }

    /// <summary>Adds something to do with an item. Where it cannot be done now, the button is grey.</summary>
    public Button AddButton(string name, Bag item, Action<Bag> action, bool isActive)
    {
        var button = _buttonTemplate.Object.Clone(_buttonArea).Get<Button>()!;
        button.Object.Active = true;
        button.Interactable = isActive;
        button.Object.GetBelow<Text>()!.Value = name;
        button.OnClick.Add(() => action(item));
        return button;
    }
}
