using System.Collections;
using static StringTable.TableData;

/// <summary>Opens the dialogs for writing in the chat, and sends the lines.</summary>
public sealed partial class RemarkWindow
{
    const int LongestLine = 60, LongestCommand = 999;

    static readonly ChatType[] Channels =
        [ChatType.SAY, ChatType.SHOUT, ChatType.WORLD, ChatType.PARTY, ChatType.GUILD, ChatType.ALLIANCE, ChatType.CHAT_ROOM];

    (ChatType channel, string text, int target) _unsaid = (ChatType.SAY, "", 0);
    (string text, int target) _whispered = ("", 0);

    public bool isBusy { get; private set; }

    /// <summary>
    /// ID of the character who received the player's last whisper. The dialog suggests this character for the next whisper.
    /// </summary>
    public int lastSendCharaNo { get; set; }

    static ChatDatas Lines => GameSystem.inst.chatDatas;

    public void OpenWindow()
    {
        if (UIManager.mainMenuActive)
            StartWindow();
    }

    /// <summary>Opens the dialog for the selected channel, unless such a dialog is already open.</summary>
    public TaskHandle? StartWindow()
    {
        if (isBusy)
            return null;
        var flow = Lines.remarkType switch
        {
            ChatType.WHIS => WhisperTask(),
            ChatType.TWITTER => MorvikSetting.Instance.GetDataOnPlatform()?.ShareUrl is { Length: > 0 } page ? TwitterTask(page) : null,
            _ => SayTask(),
        };
        if (flow is not null)
            return CommonUtilBase.StartCoroutine(Run(flow));
        NotOpenYet.Tell("sharing outside of the game");
        return null;
    }

    public void ChatMessageSend(ChatType type, string text, int targetCharacterNo = 0) =>
        CommonApi.ChatSay(type, CommonApi.StringLengthCheck(text, LongestFor(text)), targetCharacterNo);

    /// <summary>Keeps a line that was not sent. The next dialog for the same channel starts with this text.</summary>
    /// <param name="text">Text written so far.</param>
    /// <param name="target">ID of the character who was to receive the whisper.</param>
    public void Keep(string text, int target = 0) => _unsaid = (Lines.remarkType, text, target);

    /// <summary>Keeps the text of the last whisper, which was not delivered because the receiver has just logged out.</summary>
    public void KeepWhisper() => _unsaid = (ChatType.WHIS, _whispered.text, _whispered.target);

    public void Reset()
    {
        isBusy = false;
        _unsaid = (ChatType.SAY, "", 0);
        lastSendCharaNo = 0;
    }

    public void Update()
    {
        // The battery saver would hide the dialog.
        if (UIManager.IsKeyReleased(PadInput.ActionType.OpenChatWindow) && NetManager.inst is { isLogin: true } && UIManager.MainUIVisible
            && UIManager.chatActive && CanvasManager.instance.focusedUIPanel is not ButterySafeModeWindow)
            OpenWindow();
    }

    IEnumerator Run(IEnumerator flow)
    {
        isBusy = true;
        try
        {
            yield return flow;
        }
        finally
        {
            isBusy = false;
        }
        Lines.CheckRemarkType();
    }

    IEnumerator SayTask()
    {
        var isHeard = Lines.CheckSayConfirm(Lines.remarkType, isBegun: true);
        // The long waiting time of this channel is checked before the dialog opens, so that players do not write a line that would be refused.
        if (isHeard && Lines.remarkType == ChatType.WORLD)
            yield return CommonApi.CheckWorldHears(hears => isHeard = hears);
        if (!isHeard)
            yield break;
        var isSaid = false;
        while (!isSaid && NetManager.inst.isLogin)
        {
            ChatInputDialog.Result? answer = null;
            yield return Show(() => ChatInputDialog.Create(result => answer = result, StringTable.GetStringTable(ChatWindowUI17),
                StringTable.GetStringTable(WhisperChatUI6), TakeUnsaid().text, StringTable.GetStringTable(ChatWindowUI1), StringTable.GetStringTable(ChatWindowUI18),
                LongestFor("/"), [.. Channels.Where(type => type != ChatType.WORLD || ChatFilter.HasWorldChat)]));
            if (answer is not { result: true, input: { Length: > 0 } text })
                yield break;
            if (Lines.remarkTypeDisableChecker.Check(Lines.remarkType))
                yield return CommonApi.Say(said => isSaid = said, Lines.remarkType, CommonApi.StringLengthCheck(text, LongestFor(text)));
            else
            {
                // If the player has left the party or guild in the meantime, the line must not go to the open chat automatically. So the
                // player has to send it again.
                InformTextWindow.ShowText(StringTable.NobodyHearsYouThere);
                Lines.RemarkTypeClear();
            }
            if (!isSaid)
                Keep(text);
        }
    }

    IEnumerator WhisperTask()
    {
        var friends = GameSystem.inst.friendDatas;
        yield return CommonUtilBase.WhileConnecting(friends.Update(forceUpdate: false));
        var (text, target) = TakeUnsaid();
        FriendChatInputDialog.Result? answer = null;
        yield return Show(() => FriendChatInputDialog.Create(result => answer = result, text, LongestFor("/"), friends.friendInfos, target > 0 ? target : lastSendCharaNo));
        // The whisper is not sent if the player has selected another channel in the meantime.
        if (answer is not { result: true, playerNo: > 0, input.Length: > 0 } || Lines.remarkType != ChatType.WHIS)
            yield break;
        ChatMessageSend(ChatType.WHIS, answer.input, answer.playerNo);
        lastSendCharaNo = answer.playerNo;
        _whispered = (answer.input, answer.playerNo);
    }

    // Returns the text that was not sent, but only for the channel in which it was written, so that other players do not receive it.
    (string text, int target) TakeUnsaid()
    {
        var (channel, text, target) = _unsaid;
        if (channel != Lines.remarkType)
            return ("", 0);
        _unsaid.text = "";
        return (text, target);
    }

    // Shows the main screen again after the dialog, unless the connection was lost, because another screen appears then.
    static IEnumerator Show(Func<DialogBase> create)
    {
        var showMainUI = UIManager.HideMainUI();
        var dialog = create();
        yield return new Until(() => !dialog.Exists() || !NetManager.inst.isLogin);
        if (NetManager.inst.isLogin)
            showMainUI();
    }

    // Maximum text length. It is larger for commands, because staff can enter long commands in this dialog.
    static int LongestFor(string text) => CommonApi.isLastAuthGm && text.StartsWith('/') ? LongestCommand : LongestLine;
}
