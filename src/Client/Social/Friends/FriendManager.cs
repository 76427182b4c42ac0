using System.Runtime.CompilerServices;
using static PacketType;
using static StringTable.TableData;

/// <summary>
/// Collects requests of other players, such as invitations, until the player answers them. Also sends requests to other players.
/// </summary>
public sealed partial class FriendManager : Component
{
    const int MostOfAKind = 10;

    readonly List<ApplyInfo>[] ApplyList = [.. Enum.GetValues<ApplyKind>().Select(_ => new List<ApplyInfo>())];

    public static FriendManager? m_inst { get; private set; }

    /// <summary>Raised with the kind of request when another player sends one.</summary>
    public static GameEvent<ApplyKind> onAsked { get; } = new();

    public static int FRIEND_MEMBER_MAX => GlobalResources.instance.constData.friendMaxMember;

    /// <summary>Returns the unanswered requests of a kind, the oldest first. The caller removes a request when it is answered.</summary>
    public List<ApplyInfo> GetApplyList(ApplyKind kind) => ApplyList[(int)kind];

    /// <summary>
    /// Adds a request from another player. Friend requests and party invitations are refused at once if there are too many. Friend requests
    /// from blocked players are refused, too.
    /// </summary>
    public void ApplyListAdd(int playerNo, string name, string message, ApplyKind kind, long party_no)
    {
        // Removes an earlier request of the same player. That player must have logged out in between, which makes the earlier request
        // invalid.
        GetApplyList(kind).RemoveAll(question => question.playerNo == playerNo);
        var isFull = GetApplyList(kind).Count >= MostOfAKind;
        if (kind == ApplyKind.Friend && (isFull || GameSystem.inst.blackListDatas.Contains(playerNo)))
            CommonApi.AnswerApplicationFriend(_ => { }, playerNo, false);
        else if (kind == ApplyKind.Party && isFull)
            CommonApi.AnswerPartyInviteStart(_ => { }, playerNo, false);
        else
            Keep(kind, new(playerNo, name, message, party_no));
    }

    /// <summary>Removes all requests of a player who has been blocked.</summary>
    public void Forget(int playerNo)
    {
        foreach (var list in ApplyList)
            list.RemoveAll(question => question.playerNo == playerNo);
        ApplyListCountCheck();
    }

    /// <summary>Removes the icon for requests when no unanswered ones remain.</summary>
    public void ApplyListCountCheck()
    {
        if (ApplyList.All(list => list.Count == 0))
            MenuIconExec.DeleteIcon(MenuIconDatas.IconKind.Apply);
    }

    /// <summary>Removes all unanswered requests of other players.</summary>
    public void ApplyListReset()
    {
        foreach (var list in ApplyList)
            list.Clear();
        applyingPlayerNoPlayerNo = null;
        ApplyListCountCheck();
    }

    protected override void OnCreate() => m_inst = this;

    /// <summary>Stores a request of another player until it is answered, and shows a notice.</summary>
    /// <param name="kind">Kind of the request.</param>
    /// <param name="question">The request.</param>
    /// <param name="special">Text of the notice; null for the usual text of this kind.</param>
    void Keep(ApplyKind kind, ApplyInfo question, StringTable.TableData? special = null)
    {
        GetApplyList(kind).Add(question);
        onAsked.Raise(kind);
        MenuIconExec.AddNews(MenuIconDatas.IconKind.Apply);
        var (news, type) = kind switch
        {
            ApplyKind.Party => (FriendManagerUI1, ApplyMessage.TYPE.Apply_Party),
            ApplyKind.Friend => (FriendManagerUI2, ApplyMessage.TYPE.Apply_Friend),
            _ => (FriendManagerUI3, ApplyMessage.TYPE.Apply_Guild),
        };
        var text = StringTable.GetStringTable(special ?? news, Markup.Escape(question.name));
        TweenMessageManager.Instance.AddMessageQueue(new($"{text}\n{TutorialUtil.ForDevice(StringTable.GetStringTable(FriendManagerUI4))}", type,
            isOver: () => question.newOld == ApplyInfo.NewOld.Old || !GetApplyList(kind).Contains(question)));
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => m_inst?.ApplyListReset());
        NetManager.AddSystemPacket<FriendPromptRespons>(PACKET_TYPE_FRIEND_PROMPT_KBN,
            asked => m_inst?.ApplyListAdd(asked.charactor_no, asked.charactor_name!, asked.message!, ApplyKind.Friend, 0));
        NetManager.AddSystemPacket<PartyInvitePromptRespons>(PACKET_TYPE_PARTY_INVITE_PROMPT_KBN,
            asked => m_inst?.ApplyListAdd(asked.charactor_no, asked.charactor_name!, asked.message!, ApplyKind.Party, asked.party_no));
        NetManager.AddNotification("notify_friend_message", args =>
            Chat.AddMessage(StringTable.uiLanguageType, Markup.Escape(args.Text(1)), Markup.Escape(string.Join(' ', args[2..])), ChatType.WHIS,
                args.Int(0), isGm: false, PlayerController.inst.playerNo));
        NetManager.AddSystemPacket<FriendAskRespons>(PACKET_TYPE_FRIEND_ASK_KBN, answer =>
        {
            // If a dialog is waiting for this answer, the dialog's coroutine handles it.
            if (m_inst is { } manager && manager.applyingPlayerNoPlayerNo != answer.charactor_no)
                manager.FriendResult(answer.result, answer.userResult, answer.charactor_no);
        });
    }
}
