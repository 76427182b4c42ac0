using static StringTable;

namespace GuildRoom;

/// <summary>Button that takes the player from the guild's hall to the hall's door in town.</summary>
public sealed class HallExitButtonManager : MapExitButtonManager
{
    /// <summary>ID of the spot in town where players arrive, in front of the hall's door.</summary>
    public const int Door = 21;

    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI135);
    protected override string confirmDialogMessageText => GetStringTable(TableData.GuildRoomUI271);

    public static SceneObject Create() => new SceneObject("HallExitButtonManager").Add<HallExitButtonManager>().Object;

    protected override void ExecExit() => CommonApi.MapChange(NetManager.inst.homeFieldNo, Door);
}
