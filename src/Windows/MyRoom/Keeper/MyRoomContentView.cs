using GELM.Preview;

/// <summary>
/// Page of the NPC who manages the player's home: the NPC's services, the furniture that is being made, and the chosen piece.
/// </summary>
public sealed class MyRoomContentView : FurnitureStageContentView
{
    [Bound] SceneObject _baseObj = null!;
    [Bound] Text _menuHeader = null!;
    [Bound] Button _menuButton = null!;
    [Bound] SceneObject _roomRootObj = null!;
    [Bound] RoomViewer _roomViewer = null!;

    [field: Bound] public Text housingLevelText { get; } = null!;
    [field: Bound] public Text myRoomTypeText { get; } = null!;
    [field: Bound] public Text creatingCountText { get; } = null!;
    [field: Bound] public ScrollView creatingScrollView { get; } = null!;
    [field: Bound] public ToggleGroup creatingToggleGroup { get; } = null!;

    /// <summary>Text that is shown if no furniture is being made.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
    [field: Bound] public SceneObject detailRootObj { get; } = null!;
    [field: Bound] public Button receivingButton { get; } = null!;
    [field: Bound] public Text receivingButtonText { get; } = null!;

    public override Selectable? firstControl => _menuButton.Object.Parent!.GetBelow<Button>(withInactive: false);

    /// <summary>Whether the page is visible. It stays hidden until its first data have arrived.</summary>
    public bool IsShown { set => _baseObj.Active = value; }

    /// <summary>Whether the preview shows the room, because there is no furniture to show.</summary>
    public bool showsRoom
    {
        set
        {
            _roomRootObj.Active = value;
            _roomViewer.enablePreview = value;
        }
    }

    /// <summary>Size of the room, which sets the position of the preview's camera.</summary>
    public MyRoomSizeElement? roomSize
    {
        set => _roomViewer.PreviewStart(GlobalResources.instance.previewSettingData.Find(value?.wall_preview_id ?? 0), Vector3.Zero);
    }

    public void AddHeader(string text) => _menuHeader.AddCopy().Value = text;

    public void AddButton(string text, Action onClick)
    {
        var button = _menuButton.AddCopy();
        button.Object.GetBelow<Text>()!.Value = text;
        button.OnClick.Add(onClick);
    }
}
