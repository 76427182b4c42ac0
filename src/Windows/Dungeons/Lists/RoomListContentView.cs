using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The dungeons that can be opened, or the rooms that others have opened.</summary>
public sealed class RoomListContentView : FrameContentViewAbstract
{
    [Bound] Text _roomListHeaderTemplate = null!;
    [Bound] RoomListCell _roomListCellTemplate = null!;
    [Bound] ScrollView _roomListScrollRect = null!;

    /// <summary>Why the room of a friend may be missing; seen in an empty list.</summary>
    [field: Bound] public Text closingText { get; } = null!;
    [field: Bound] public Text noContentText { get; } = null!;
    [field: Bound] public DungeonHeaderView header { get; } = null!;
    [field: Bound] public Button reloadButton { get; } = null!;

    public bool isEmpty
    {
        set => noContentText.Object.Active = value;
    }

    public static RoomListContentView Create() => UIUtil.CreateUI<RoomListContentView>("GELM/Dungeon/RoomListContentView");

    public void ClearRoomListCell()
    {
        isEmpty = false;
        _roomListScrollRect.Content!.Object.ClearCopies();
    }

    public void AddRoomListHeader(string title) => _roomListHeaderTemplate.AddCopy().Value = title;

    public RoomListCell AddRoomListCell() => _roomListCellTemplate.AddCopy();

    /// <summary>The row of a dungeon, brought into view; none if it is not in the list.</summary>
    public RoomListCell? Find(int dungeonNo)
    {
        var row = _roomListScrollRect.Content!.Object.GetAllBelow<RoomListCell>(withInactive: false).Find(cell => cell.dungeonElement.id == dungeonNo);
        if (row is not null)
            GelmUtil.ScrollToChil(_roomListScrollRect, row.Object, 1);
        return row;
    }

    protected override void OnCreate() => noContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
}
