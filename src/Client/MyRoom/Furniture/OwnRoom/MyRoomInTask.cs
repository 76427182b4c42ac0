using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoomEdit;
using MyRoomEdit;

/// <summary>Furnishes the room into which the player comes, as its owner has left it.</summary>
public class MyRoomInTask : RoomTask
{
    readonly DefaultPatternManager m_default_pattern_manager = new();

    /// <summary>What stands where. If the room could not be read, only its usual coverings are seen.</summary>
    protected PlacementData? placement { get; set; }

    protected static MyRoomEditManager Room => MyRoomEditManager.GetInstance();
    protected IDefaultPatternManager Defaults => m_default_pattern_manager;

    [ModuleInitializer]
    internal static void Register()
    {
        Add(fieldNo => Room.IsMyRoom(fieldNo) && !Room.is_layout_room, () => new MyRoomInTask());
        Add(fieldNo => Room.IsMyRoom(fieldNo) && Room.is_layout_room, () => new LayoutMapInTask());
    }

    public override IEnumerator Init()
    {
        yield return new PlacementFurnitureManager(Defaults, Room.owner).GetPlacementFurniture(room => placement = room);
    }

    /// <summary>All that stands there loads with the map, so that nobody sees it come.</summary>
    public override string[] GetLoadResourcePaths()
    {
        return [.. (placement ?? Bare).furnitures.Select(PathOf).Where(path => path.Length > 0).Distinct()];
    }

    public override IEnumerator Execute()
    {
        var floor = new MyRoomEdit.FurnitureMoveManager(Room.room_size);
        Build(floor, editor =>
        {
            // Visitors do not meet him.
            if (Room.owner == PlayerController.inst.playerNo && placement is { } room)
                editor.StartTask(KeeperPlace.StepAside(floor, room.floors));
        });
        yield break;
    }

    /// <summary>Puts everything into its place as soon as the footprints are there.</summary>
    protected MyRoomEdit.EditManager Build(IFurnitureMoveManager floor, Action<MyRoomEdit.EditManager> then)
    {
        var editor = MyRoomEdit.EditManager.Create();
        editor.SetRoomType(Room.roomTypeElement?.myroom_type_id ?? 0);
        editor.converter = floor.converter;
        GridLoader.LoadGridStart(() =>
        {
            // Whoever left meanwhile is in another field.
            if (!editor.Exists())
                return;
            PlacementFurniture.PlacementStart(placement ?? Bare, editor);
            then(editor);
        });
        return editor;
    }

    PlacementData Bare => PlacementFurnitureManager.Arrange([], Defaults);

    static string PathOf(GuildRoom.Furniture furniture) => furniture.furniture_element is not { } row ? "" : Room.roomTypeElement?.room_size_element?.GetResourcePath(row) ?? row.resource_path;
}
