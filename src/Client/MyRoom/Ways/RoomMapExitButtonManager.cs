using static StringTable;

/// <summary>Exit button of a player's house. It takes the player to town, in front of the door to the houses.</summary>
public sealed class RoomMapExitButtonManager : GuildRoom.MapExitButtonManager
{
    /// <summary>ID of the spot in town where players arrive, in front of the door to the houses.</summary>
    public const int Door = 18;

    protected override string confirmDialogTitleText => GetStringTable(TableData.MyRoomUI135);
    protected override string confirmDialogMessageText => GetStringTable(TableData.MyRoomUI136);

    public static SceneObject Create() => new SceneObject("RoomMapExitButtonManager").Add<RoomMapExitButtonManager>().Object;

    protected override void ExecExit() => CommonApi.MapChange(NetManager.inst.homeFieldNo, Door);
}
