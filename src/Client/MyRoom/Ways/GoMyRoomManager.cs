using System.Collections;
using GuildRoomEdit;

namespace MyRoomEdit;

/// <summary>Takes the player back into their house after furnishing it.</summary>
public sealed class GoMyRoomManager : IGoGuildRoomManager
{
    /// <summary>Takes the player to their own house. The method's name comes from the interface, which guild halls use too.</summary>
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
