using static StringTable;

namespace MyRoomEdit;

/// <summary>Exit button for the field where a home is furnished. It leads to the home itself.</summary>
public sealed class LayoutMapExitButtonManager : GuildRoom.MapExitButtonManager
{
    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI123);
    protected override string confirmDialogMessageText => GetStringTable(TableData.MyRoomUI124);

    public static SceneObject Create() => new SceneObject("LayoutMapExitManager").Add<LayoutMapExitButtonManager>().Object;

    protected override void ExecExit() => new GoMyRoomManager().GoGuildRoom();
}
