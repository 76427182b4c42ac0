using System.Collections;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

// Sends friend requests to other players.
public sealed partial class FriendManager
{
    /// <summary>ID of the player for whose answer to a friend request a dialog is waiting; null for none.</summary>
    public int? applyingPlayerNoPlayerNo { get; private set; }

    /// <summary>
    /// Whether there is an unanswered friend request between this player and the player's own character, in either direction.
    /// </summary>
    public static bool HasOpenQuestion(int playerNo) => GameSystem.inst.friendDatas.asked.Contains(playerNo) || IsAskedBy(playerNo);

    static bool IsAskedBy(int playerNo) => m_inst?.GetApplyList(ApplyKind.Friend).Exists(question => question.playerNo == playerNo) ?? false;

    public TaskHandle FriendApply(int playerNo, string name, string message, Action? act) => StartTask(FriendApplyTask(playerNo, name, message, act));

    /// <summary>
    /// Sends a friend request and shows a dialog until the answer arrives or the player closes the dialog. An answer that arrives later is
    /// shown as a message.
    /// </summary>
    /// <param name="playerNo">ID of the character who receives the request.</param>
    /// <param name="name">Name of that character.</param>
    /// <param name="message">Text of the request.</param>
    /// <param name="act">Called at the end, unless the connection is lost.</param>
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

    /// <summary>Shows the answer to a friend request if no dialog is waiting for it any more.</summary>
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
        // The server refuses a repeated friend request. While the player reads the message about that, the answer to the first request can
        // still arrive; it is then shown separately.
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

    /// <summary>Announces a new friend, and updates the friend list and the new friend's appearance.</summary>
    public static IEnumerator Befriend(int playerNo, string news)
    {
        Inform(news);
        yield return GameSystem.inst.friendDatas.Update(forceUpdate: true);
        SceneManager.opcManager.GetOPCByPlayerNo(playerNo)?.UpdateGraphicsQualityByOptionSetting();
        GameSystem.inst.friendDatas.onBefriended.Raise(playerNo);
    }

    /// <summary>Shows a message both in the chat and on the screen, because some players do not read the chat.</summary>
    static void Inform(string news)
    {
        Chat.AddSystemMessage(news);
        InformTextWindow.ShowText(news);
    }
}
