using System.Collections;
using static StringTable.TableData;

/// <summary>Runs the dialogs for writing to the chat.</summary>
public sealed partial class RemarkWindow
{
    const int LongestLine = 60, LongestCommand = 999;

    static readonly ChatType[] Channels =
        [ChatType.SAY, ChatType.SHOUT, ChatType.WORLD, ChatType.PARTY, ChatType.GUILD, ChatType.ALLIANCE, ChatType.CHAT_ROOM];

    (ChatType channel, string text, int target) _unsaid = (ChatType.SAY, "", 0);
    (string text, int target) _whispered = ("", 0);

    public bool isBusy { get; private set; }

    /// <summary>Character with whom the player whispered last, who is suggested for the next whisper.</summary>
    public int lastSendCharaNo { get; set; }

    static ChatDatas Lines => GameSystem.inst.chatDatas;

    public void OpenWindow()
    {
        if (UIManager.mainMenuActive)
            StartWindow();
    }

    /// <summary>Opens the dialog for the selected channel, unless one is already open.</summary>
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

    /// <summary>Keeps a line that was not sent. The next dialog for the same channel begins with it.</summary>
    /// <param name="text">Text written so far.</param>
    /// <param name="target">Character who was to receive a whisper.</param>
    public void Keep(string text, int target = 0) => _unsaid = (Lines.remarkType, text, target);

    /// <summary>Keeps the last whisper, which could not be delivered because its receiver has just logged out.</summary>
    public void KeepWhisper() => _unsaid = (ChatType.WHIS, _whispered.text, _whispered.target);

    public void Reset()
    {
        isBusy = false;
        _unsaid = (ChatType.SAY, "", 0);
        lastSendCharaNo = 0;
    }

    public void Update()
    {
        if (PadInput.GetButtonUp(PadInput.ActionType.OpenChatWindow) && NetManager.inst is { isLogin: true } && UIManager.MainUIVisible && UIManager.chatActive)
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
        var isHeard = Lines.CheckSayConfirm(Lines.remarkType);
        // Checked before the dialog opens, so that nobody writes a line which is then refused.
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
                // If the player has left the party or guild meanwhile, the line must not go to everybody, so the player has to send it
                // again.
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
        // The player may have selected another channel in the meantime.
        if (answer is not { result: true, playerNo: > 0, input.Length: > 0 } || Lines.remarkType != ChatType.WHIS)
            yield break;
        ChatMessageSend(ChatType.WHIS, answer.input, answer.playerNo);
        lastSendCharaNo = answer.playerNo;
        _whispered = (answer.input, answer.playerNo);
    }

    // Returns the line that was not sent, but only for its own channel, so that it does not reach the wrong people.
    (string text, int target) TakeUnsaid()
    {
        var (channel, text, target) = _unsaid;
        if (channel != Lines.remarkType)
            return ("", 0);
        _unsaid.text = "";
        return (text, target);
    }

    // After a lost connection another screen appears, so the main screen stays hidden.
    static IEnumerator Show(Func<DialogBase> create)
    {
        var showMainUI = UIManager.HideMainUI();
        var dialog = create();
        yield return new Until(() => !dialog.Exists() || !NetManager.inst.isLogin);
        if (NetManager.inst.isLogin)
            showMainUI();
    }

    // Staff can enter long commands in this dialog.
    static int LongestFor(string text) => CommonApi.isLastAuthGm && text.StartsWith('/') ? LongestCommand : LongestLine;
}
