using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

public sealed class BlackListDatas
{
    public BlackListElement[]? BlackList { get; private set; }

    /// <summary>
    /// Whether the list of blocked players is known and up to date. False after a lost connection, because the player may have changed the
    /// list in a second instance of the game.
    /// </summary>
    public bool IsAlreadyGet { get; private set; }

    public int BlackListMax => GlobalResources.instance.constData.blackListMaxMember;

    /// <summary>
    /// Whether blocked players are hidden on the current map. They stay visible on maps where players can attack each other.
    /// </summary>
    public bool isBackListUndispField =>
        !NetManager.CheckPvPField(SceneManager.inst.currentField) && !SceneManager.inst.etcConfig.enableBlackListPlayerDisp;

    public IEnumerator GetBlackListInfo()
    {
        yield return CommonApi.BlackListGetStart(list =>
        {
            BlackList = list;
            IsAlreadyGet = true;
        });
    }

    public bool Contains(int charactor_no) => Array.Exists(BlackList ?? [], player => player.charactor_no == charactor_no);

    /// <summary>Whether a player is known not to be blocked. False while the list is unknown.</summary>
    public bool NotContains(int charactor_no) => BlackList is not null && !Contains(charactor_no);

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => GameSystem.inst.blackListDatas.Forget());
        NetManager.Interrupted += () => GameSystem.inst?.blackListDatas.IsAlreadyGet = false;
    }

    void Forget()
    {
        BlackList = null;
        IsAlreadyGet = false;
    }

    // Blocking and unblocking players.

    /// <summary>Blocks a player, after a confirmation. The server also removes that player from the friend list.</summary>
    public static IEnumerator RegistTask(int charaNo, string Name)
    {
        var name = Markup.Escape(Name);
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        // Blocking a friend also ends the friendship.
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(BlackListRegistUI1), GetStringTable(BlackListRegistUI2, name),
            GetStringTable(BlackListOtherUI3), GetStringTable(BlackListOtherUI4)).ForGood();
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(Change(answer => result = answer, charaNo, true));
        var isDone = result == GAMEAPIRESULT_OK;
        if (isDone)
        {
            SceneManager.fieldPlayerManager.BlackListRegist(charaNo, true);
            GameSystem.inst.chatDatas.Forget(charaNo);
            GameSystem.inst.friendDatas.DeleteFriend(charaNo);
            GameSystem.inst.friendDatas.asked.Remove(charaNo);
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
