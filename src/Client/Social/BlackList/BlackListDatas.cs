using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

public sealed class BlackListDatas
{
    public BlackListElement[]? BlackList { get; private set; }

    /// <summary>False also when it may have changed in another game, while the line here was lost.</summary>
    public bool IsAlreadyGet { get; private set; }

    public int BlackListMax => GlobalResources.instance.constData.blackListMaxMember;

    /// <summary>Whether these players are hidden in the current field. Where players may strike each other, everybody sees everybody.</summary>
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

    /// <summary>False as long as the list was never fetched.</summary>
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

    // Whom the player has had enough of, and whom he forgives.

    /// <summary>Puts a player on the black list, if the own one is sure. What both shared, the server ends.</summary>
    public static IEnumerator RegistTask(int charaNo, string Name)
    {
        var name = Markup.Escape(Name);
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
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
