using static StringTable;

namespace GuildRoomEdit;

/// <summary>Button that ends furnishing and takes the player back into the guild's hall.</summary>
public sealed class LayoutMapExitButtonManager : GuildRoom.MapExitButtonManager
{
    protected override string confirmDialogTitleText => GetStringTable(TableData.GuildRoomUI277);
    protected override string confirmDialogMessageText => GetStringTable(TableData.GuildRoomUI278);
    protected override bool isWorkLost => true;

    public static SceneObject Create() => new SceneObject("LayoutMapExitManager").Add<LayoutMapExitButtonManager>().Object;

    protected override void ExecExit() => new GoGuildRoomManager().GoGuildRoom();
}
