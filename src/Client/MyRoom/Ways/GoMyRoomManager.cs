using System.Collections;
using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Takes the player home after furnishing.</summary>
public sealed class GoMyRoomManager : IGoGuildRoomManager
{
    /// <summary>Takes the player home. The name comes from guild halls, which share this interface.</summary>
    public void GoGuildRoom() => NetManager.inst.StartTask(CommonUtilBase.WhileConnecting(Go()));

    static IEnumerator Go()
    {
        var self = PlayerController.inst.playerNo;
        var known = ServerApiResult.GAMEAPIRESULT_FAIL;
        yield return MyRoomEditManager.GetInstance().SetRoomInfo(result => known = result, self, is_layout_room: false);
        if (known != ServerApiResult.GAMEAPIRESULT_OK)
            yield break;
        yield return CommonApi.FinishMyRoomLayoutChange(_ => { });
        MyRoomEditManager.GetInstance().unpublished_of = 0;
        CommonApi.MapChangeCharactorRoom(self);
    }
}
