using static StringTable;

/// <summary>Leads out of a room, back to where its door is in town.</summary>
public sealed class RoomMapExitButtonManager : GuildRoom.MapExitButtonManager
{
    /// <summary>The entrance of the town that lies before the door.</summary>
    public const int Door = 18;

    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI135);
    protected override string confirmDialogMessageText => GetStringTable(TableData.MyRoomUI136);

    public static SceneObject Create() => new SceneObject("RoomMapExitButtonManager").Add<RoomMapExitButtonManager>().Object;

    protected override void ExecExit() => CommonApi.MapChange(NetManager.inst.homeFieldNo, Door);
}
