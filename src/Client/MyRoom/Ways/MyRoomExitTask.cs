using System.Collections;
using System.Runtime.CompilerServices;
using MyRoomEdit;

/// <summary>Adds the exit button when the player enters a player's house.</summary>
sealed class MyRoomExitTask : RoomTask
{
    [ModuleInitializer]
    internal static void Register() => Add(fieldNo => MyRoomEditManager.GetInstance().IsMyRoom(fieldNo), () => new MyRoomExitTask());

    public override IEnumerator Execute()
    {
        if (MyRoomEditManager.GetInstance().is_layout_room)
            LayoutMapExitButtonManager.Create();
        else
            RoomMapExitButtonManager.Create();
        yield break;
    }
}
