using static StringTable;

/// <summary>Exit button of a home. It leads back to the home's door in town.</summary>
public sealed class RoomMapExitButtonManager : GuildRoom.MapExitButtonManager
{
    /// <summary>Entrance of the town in front of the door to homes.</summary>
    public const int Door = 18;

    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI135);
    protected override string confirmDialogMessageText => GetStringTable(TableData.MyRoomUI136);

    public static SceneObject Create() => new SceneObject("RoomMapExitButtonManager").Add<RoomMapExitButtonManager>().Object;

    protected override void ExecExit() => CommonApi.MapChange(NetManager.inst.homeFieldNo, Door);
}
