namespace GuildRoomEdit;

/// <summary>Ends furnishing and takes the player back to the guild's hall.</summary>
public sealed class GoGuildRoomManager : IGoGuildRoomManager
{
    public void GoGuildRoom() => NetManager.inst.StartTask(CommonUtilBase.WhileConnecting(Go()));

    static System.Collections.IEnumerator Go()
    {
        yield return CommonApi.GuildRoomHouseLayoutStart(_ => { }, bStart: false);
        CommonApi.GuildRoomEntry();
    }
}
