using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Whom the player has had enough of, and whom he forgives.
public sealed partial class BlackListDatas
{
    /// <summary>Puts a player on the black list, if the own one is sure. What both shared, the server ends.</summary>
    public static IEnumerator RegistTask(int charaNo, string Name)
    {
        var (name, isSure, result) = (Markup.Escape(Name), false, GAMEAPIRESULT_FAIL);
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(BlackListRegistUI1), GetStringTable(BlackListRegistUI2, name),
            GetStringTable(BlackListOtherUI3), GetStringTable(BlackListOtherUI4));
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Change(answer => result = answer, charaNo, true));
        var isDone = result == GAMEAPIRESULT_OK;
        if (isDone)
        {
            SceneManager.fieldPlayerManager.BlackListRegist(charaNo, true);
            GameSystem.inst.chatDatas.Forget(charaNo);
            GameSystem.inst.friendDatas.DeleteFriend(charaNo);
            FriendManager.m_inst?.Forget(charaNo);
        }
        yield return OkDialog.Tell(isDone ? BlackListRegistUI3 : BlackListRegistUI5, isDone ? BlackListRegistUI4 : BlackListRegistUI7, name);
    }

    public static IEnumerator RemoveTask(int charaNo)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(Change(answer => result = answer, charaNo, false));
        var isDone = result == GAMEAPIRESULT_OK;
        yield return OkDialog.Tell(isDone ? BlackListMainUI10 : BlackListMainUI6, isDone ? BlackListMainUI11 : BlackListMainUI7);
    }

    static IEnumerator Change(Action<ServerApiResult> dst, int charaNo, bool enable)
    {
        yield return CommonApi.BlackListChangeStart(dst, charaNo, enable);
        yield return GameSystem.inst.blackListDatas.GetBlackListInfo();
    }
}
