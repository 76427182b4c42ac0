using static StringTable.TableData;

namespace GELM.Dungeon;

/// <summary>The page with the dungeons that the player can open, or with the rooms that others have opened.</summary>
public sealed class RoomListContentView : FrameContentViewAbstract
{
    [Bound] Text _roomListHeaderTemplate = null!;
    [Bound] RoomListCell _roomListCellTemplate = null!;
    [Bound] ScrollView _roomListScrollRect = null!;

    /// <summary>Explains in an empty list why a friend's room may be missing.</summary>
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

    /// <summary>Finds the row of a dungeon and scrolls to it; null if the dungeon is not listed.</summary>
    public RoomListCell? Find(int dungeonNo)
    {
        var row = _roomListScrollRect.Content!.Object.GetAllBelow<RoomListCell>(withInactive: false).Find(cell => cell.dungeonElement.id == dungeonNo);
        if (row is not null)
            GelmUtil.ScrollToChil(_roomListScrollRect, row.Object, 1);
        return row;
    }

    protected override void OnCreate() => noContentText.Value = StringTable.GetStringTable(Common_Empty_Message);
}
