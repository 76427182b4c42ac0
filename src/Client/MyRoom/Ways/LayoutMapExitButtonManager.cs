using static StringTable;

namespace MyRoomEdit;

/// <summary>Exit button on the map on which a player's house is furnished. It takes the player into the house itself.</summary>
public sealed class LayoutMapExitButtonManager : GuildRoom.MapExitButtonManager
{
    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI123);
    protected override string confirmDialogMessageText => GetStringTable(TableData.MyRoomUI124);
    protected override bool isWorkLost => true;

    public static SceneObject Create() => new SceneObject("LayoutMapExitManager").Add<LayoutMapExitButtonManager>().Object;

    protected override void ExecExit() => new GoMyRoomManager().GoGuildRoom();
}
