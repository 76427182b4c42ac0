using System.Collections;
using static StringTable.TableData;

/// <summary>Runs what happens when the player wants to say something.</summary>
public sealed partial class RemarkWindow
{
    const int LongestLine = 60, LongestCommand = 999;

    static readonly ChatType[] Channels =
        [ChatType.SAY, ChatType.SHOUT, ChatType.WORLD, ChatType.PARTY, ChatType.GUILD, ChatType.ALLIANCE, ChatType.CHAT_ROOM];

    (ChatType channel, string text, int target) _unsaid = (ChatType.SAY, "", 0);
    (string text, int target) _whispered = ("", 0);

    public bool isBusy { get; private set; }

    /// <summary>The character with whom the player whispered last, so that an answer finds its way.</summary>
    public int lastSendCharaNo { get; set; }

    static ChatDatas Lines => GameSystem.inst.chatDatas;

    public void OpenWindow()
    {
        if (UIManager.mainMenuActive)
            StartWindow();
    }

    /// <summary>One line at a time.</summary>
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

    /// <summary>Keeps a line that could not be said, or whose window was closed by something else. The next window in that channel begins with it.</summary>
    /// <param name="text">What is written so far.</param>
    /// <param name="target">To whom it is whispered.</param>
    public void Keep(string text, int target = 0) => _unsaid = (Lines.remarkType, text, target);

    /// <summary>Keeps the last whisper, which came too late: who was to hear it had just gone.</summary>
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
        // Nobody is to write a line first that is then refused.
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
                // What was meant for a party or a guild is not for everybody: the player says it again, or not.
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
        // Another channel may have been chosen in the meantime.
        if (answer is not { result: true, playerNo: > 0, input.Length: > 0 } || Lines.remarkType != ChatType.WHIS)
            yield break;
        ChatMessageSend(ChatType.WHIS, answer.input, answer.playerNo);
        lastSendCharaNo = answer.playerNo;
        _whispered = (answer.input, answer.playerNo);
    }

    // In another channel it stays out of sight, or it would be heard by others than those for whom it was meant.
    (string text, int target) TakeUnsaid()
    {
        var (channel, text, target) = _unsaid;
        if (channel != Lines.remarkType)
            return ("", 0);
        _unsaid.text = "";
        return (text, target);
    }

    // Without a connection another screen is on its way.
    static IEnumerator Show(Func<DialogBase> create)
    {
        var showMainUI = UIManager.HideMainUI();
        var dialog = create();
        yield return new Until(() => !dialog.Exists() || !NetManager.inst.isLogin);
        if (NetManager.inst.isLogin)
            showMainUI();
    }

    // Staff gives its commands here.
    static int LongestFor(string text) => CommonApi.isLastAuthGm && text.StartsWith('/') ? LongestCommand : LongestLine;
}
