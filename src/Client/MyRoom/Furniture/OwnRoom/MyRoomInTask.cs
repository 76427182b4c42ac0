using System.Collections;
using System.Runtime.CompilerServices;
using GuildRoomEdit;
using MyRoomEdit;

/// <summary>Builds the furniture of a player's house when the player enters it.</summary>
public class MyRoomInTask : FurnishedRoomTask
{
    readonly MyRoomEdit.DefaultPatternManager m_default_pattern_manager = new();

    protected static MyRoomEditManager Room => MyRoomEditManager.GetInstance();
    protected override IDefaultPatternManager Defaults => m_default_pattern_manager;
    protected override IPlacementFurnitureManager Reader => new MyRoomEdit.PlacementFurnitureManager(Defaults, Room.owner);

    [ModuleInitializer]
    internal static void Register()
    {
        Add(fieldNo => Room.IsMyRoom(fieldNo) && !Room.is_layout_room, () => new MyRoomInTask());
        Add(fieldNo => Room.IsMyRoom(fieldNo) && Room.is_layout_room, () => new MyRoomEdit.LayoutMapInTask());
    }

    public override IEnumerator Execute()
    {
        var floor = new MyRoomEdit.FurnitureMoveManager(Room.room_size);
        var editor = CreateEditor();
        Build(editor, floor, () =>
        {
            // The housekeeper NPC is only visible to the owner of the house.
            if (Room.owner == PlayerController.inst.playerNo && placement is { } room)
                editor.StartTask(KeeperPlace.StepAside(floor, room.floors));
        });
        yield break;
    }

    protected static MyRoomEdit.EditManager CreateEditor()
    {
        var editor = MyRoomEdit.EditManager.Create();
        editor.SetRoomType(Room.roomTypeElement?.myroom_type_id ?? 0);
        return editor;
    }

    protected override string GetResourcePath(FurnitureElement furniture) =>
        Room.roomTypeElement?.room_size_element?.GetResourcePath(furniture) ?? furniture.resource_path;
}
