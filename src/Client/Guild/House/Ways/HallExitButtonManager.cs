using static StringTable;

namespace GuildRoom;

/// <summary>Leads out of the hall, to where its door is in town.</summary>
public sealed class HallExitButtonManager : MapExitButtonManager
{
    /// <summary>The entrance of the town that lies before the door.</summary>
    public const int Door = 21;

    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI135);
    protected override string confirmDialogMessageText => GetStringTable(TableData.GuildRoomUI271);

    public static SceneObject Create() => new SceneObject("HallExitButtonManager").Add<HallExitButtonManager>().Object;

    protected override void ExecExit() => CommonApi.MapChange(NetManager.inst.homeFieldNo, Door);
}
