using GELM.Preview;
using GuildRoom;
using static StringTable.TableData;

/// <summary>
/// Page with a list of furniture or of spots for it. Beside the list it shows a preview of the chosen piece, alone or in the room, or its
/// description.
/// </summary>
public sealed class RoomEditFurnitureSelectContentView : FrameContentViewAbstract
{
    public const string resourcePath = "GELM/RoomEdit/RoomEditFurnitureSelectContentView";

    [Bound] RoomEditItemBar _itemBar = null!;
    [Bound] SceneObject _choices = null!;
    [Bound] ModelViewer _modelViewer = null!;
    [Bound] RoomViewer _roomViewer = null!;
    PartPool<RoomEditItemBar> bars = null!;

    [field: Bound] public Text noneLabel { get; } = null!;
    [field: Bound] public Text remainLabel { get; } = null!;
    [field: Bound] public Text hintLabel { get; } = null!;
    [field: Bound] public Text descriptionLabel { get; } = null!;
    [field: Bound] public Text placeButtonLabel { get; } = null!;
    [field: Bound] public Text removeButtonLabel { get; } = null!;
    [field: Bound] public SceneObject descRoot { get; } = null!;
    [field: Bound] public SceneObject previewRoot { get; } = null!;
    [field: Bound] public Button descSwitchButton { get; } = null!;
    [field: Bound] public Text descSwitchButtonLabel { get; } = null!;
    [field: Bound] public Button placeButton { get; } = null!;
    [field: Bound] public Button removeButton { get; } = null!;
    [field: Bound] public DropdownWrapper categoryDropdown { get; } = null!;
    [field: Bound] public DropdownWrapper orderDropdown { get; } = null!;
    [field: Bound] public ScrollView scrollRect { get; } = null!;

    /// <summary>Visible rows, in their order.</summary>
    public IEnumerable<RoomEditItemBar> barInstanceList => bars.active;

    /// <summary>Whether the preview is shown instead of the description. The button's text names the state that it switches to.</summary>
    public bool previewEnable
    {
        get => previewRoot.Active;
        set
        {
            previewRoot.Active = value;
            descRoot.Active = !value;
            descSwitchButtonLabel.Value = StringTable.GetStringTable(value ? GuildRoomUI35 : GuildRoomUI36);
        }
    }

    /// <summary>Shows or hides the menus for category and order above the list.</summary>
    public void ShowChoices(bool ofCategory, bool ofOrder)
    {
        _choices.Active = ofCategory || ofOrder;
        categoryDropdown.Object.Active = ofCategory;
        orderDropdown.Object.Active = ofOrder;
    }

    public RoomEditItemBar AddBar(object? data, string name, Furniture? piece = null, string remain = "", bool isPlaced = false)
    {
        var bar = bars.Next();
        bar.Show(data, name, piece, remain, isPlaced);
        return bar;
    }

    public void ClearBars() => bars.Clear();

    /// <summary>Previews a single piece of furniture.</summary>
    public void Preview(IPreviewStarter starter)
    {
        Switch(showsModel: true, showsRoom: false);
        _modelViewer.PreviewStart(starter);
    }

    /// <summary>Previews the room.</summary>
    public void Preview(Action<RoomViewer> look)
    {
        Switch(showsModel: false, showsRoom: true);
        look(_roomViewer);
    }

    public void PreviewNothing() => Switch(showsModel: false, showsRoom: false);

    protected override void OnCreate()
    {
        bars = new(() => _itemBar.AddCopy());
        PreviewNothing();
    }

    void Switch(bool showsModel, bool showsRoom)
    {
        _modelViewer.Object.Active = showsModel;
        _roomViewer.Object.Active = showsRoom;
        _modelViewer.enablePreview = showsModel;
        _roomViewer.enablePreview = showsRoom;
    }
}
