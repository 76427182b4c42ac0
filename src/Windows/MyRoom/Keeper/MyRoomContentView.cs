using GELM.Preview;

/// <summary>What the keeper of the house can do, what is being made, and the chosen piece of it.</summary>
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

    /// <summary>Said when nothing is being made.</summary>
    [field: Bound] public Text emptyText { get; } = null!;
    [field: Bound] public SceneObject detailRootObj { get; } = null!;
    [field: Bound] public Button receivingButton { get; } = null!;
    [field: Bound] public Text receivingButtonText { get; } = null!;

    /// <summary>Sleeps until its first facts have come.</summary>
    public bool IsShown { set => _baseObj.Active = value; }

    /// <summary>Whether one looks into the room, because no piece of furniture is to be seen.</summary>
    public bool showsRoom
    {
        set
        {
            _roomRootObj.Active = value;
            _roomViewer.enablePreview = value;
        }
    }

    /// <summary>From where one looks into a room of some size.</summary>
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
