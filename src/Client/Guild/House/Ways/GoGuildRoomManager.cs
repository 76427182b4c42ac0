namespace GuildRoomEdit;

/// <summary>Ends furnishing the guild's hall, and takes the player back into the hall.</summary>
public sealed class GoGuildRoomManager : IGoGuildRoomManager
{
    public void GoGuildRoom() => NetManager.inst.StartTask(CommonUtilBase.WhileConnecting(Go()));

    static System.Collections.IEnumerator Go()
    {
        yield return CommonApi.GuildRoomHouseLayoutStart(_ => { }, bStart: false);
        CommonApi.GuildRoomEntry();
    }
}
