using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Asking somebody to be a friend.
public sealed partial class FriendManager
{
    /// <summary>Whose answer the player waits for.</summary>
    public int? applyingPlayerNoPlayerNo { get; private set; }

    /// <summary>Whether the player has asked somebody to be friends, or was asked, and nobody has answered yet.</summary>
    public static bool HasOpenQuestion(int playerNo) => GameSystem.inst.friendDatas.asked.Contains(playerNo) || IsAskedBy(playerNo);

    static bool IsAskedBy(int playerNo) => m_inst?.GetApplyList(ApplyKind.Friend).Exists(question => question.playerNo == playerNo) ?? false;

    public TaskHandle FriendApply(int playerNo, string name, string message, Action? act) => StartTask(FriendApplyTask(playerNo, name, message, act));

    /// <summary>Asks, and waits for the answer as long as the player likes. One that comes later is told all the same.</summary>
    /// <param name="playerNo">Who is asked.</param>
    /// <param name="name">What he is called.</param>
    /// <param name="message">What he reads.</param>
    /// <param name="act">Follows unless the connection is lost.</param>
    public IEnumerator FriendApplyTask(int playerNo, string name, string message, Action? act)
    {
        var net = NetManager.inst;
        if (GameSystem.inst.friendDatas.FriendNum >= FRIEND_MEMBER_MAX)
            yield return OkDialog.Tell(FriendManagerUI5, FriendManagerUI6);
        else if (GameSystem.inst.blackListDatas.Contains(playerNo))
            yield return OkDialog.Tell(FriendManagerUI12, FriendManagerUI21);
        else
        {
            yield return Ask(net, playerNo, name, message);
            if (!net.isLogin)
                yield break;
        }
        act?.Invoke();
    }

    /// <summary>Tells an answer that no window waits for any more.</summary>
    public void FriendResult(ServerApiResult result, bool userResult, int playerNo) => StartTask(FriendResultTask(result, userResult, playerNo));

    IEnumerator Ask(NetManager net, int playerNo, string name, string message)
    {
        FriendAskRespons? answer = null;
        PacketRecieveHandler watch = (_, packet) =>
        {
            if (packet is FriendAskRespons reply && reply.charactor_no == playerNo)
                answer = reply;
        };
        var waiting = OkDialog.Create(null, GetStringTable(FriendManagerUI5), $"{GetStringTable(FriendManagerUI8)}\n{GetStringTable(FriendManagerUI9)}");
        applyingPlayerNoPlayerNo = playerNo;
        net.packetRecieveEvent += watch;
        try
        {
            net.SendPacket(new FrinedAskRequest(playerNo, message), true);
            GameSystem.inst.friendDatas.asked.Add(playerNo);
            yield return new Until(() => answer is not null || !waiting.Exists() || !net.isLogin);
            if (waiting.Exists())
                waiting.Object.Destroy();
        }
        finally
        {
            net.packetRecieveEvent -= watch;
            applyingPlayerNoPlayerNo = null;
        }
        // Whoever asks again hears that he has asked already, and the answer itself may come while he reads that.
        if (answer is not null)
            yield return FriendResultTask(answer.result, answer.userResult, playerNo, name);
    }

    static IEnumerator FriendResultTask(ServerApiResult result, bool userResult, int playerNo)
    {
        var name = "";
        yield return CommonApi.GetCharacterProfileStart(reply => name = reply.info.character_name ?? "", playerNo);
        yield return FriendResultTask(result, userResult, playerNo, name);
    }

    static IEnumerator FriendResultTask(ServerApiResult result, bool userResult, int playerNo, string name)
    {
        name = Markup.Escape(name);
        if (result != GAMEAPIRESULT_ALREADY_INVITE || IsAskedBy(playerNo))
            GameSystem.inst.friendDatas.asked.Remove(playerNo);
        if (result == GAMEAPIRESULT_ALREADY_INVITE)
            yield return OkDialog.Tell(FriendManagerUI12, FriendManagerUI7);
        else if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(FriendManagerUI12, FriendManagerUI13, name);
        else if (!userResult)
            Inform(GetStringTable(FriendManagerUI11, name));
        else
            yield return Befriend(playerNo, GetStringTable(FriendManagerUI10, name));
    }

    /// <summary>Says that somebody is a friend now, and shows him as one.</summary>
    public static IEnumerator Befriend(int playerNo, string news)
    {
        Inform(news);
        yield return GameSystem.inst.friendDatas.Update(forceUpdate: true);
        SceneManager.opcManager.GetOPCByPlayerNo(playerNo)?.UpdateGraphicsQualityByOptionSetting();
        GameSystem.inst.friendDatas.onBefriended.Raise(playerNo);
    }

    /// <summary>Tells what another player has said, also to those who do not look at the chat.</summary>
    static void Inform(string news)
    {
        Chat.AddSystemMessage(news);
        InformTextWindow.ShowText(news);
    }
}
