using System.Collections;
using static StringTable.TableData;

/// <summary>Runs what happens when the player wants to say something.</summary>
public sealed class RemarkWindow
{
    const int LongestLine = 60, LongestCommand = 999;

    static readonly ChatType[] Channels =
        [ChatType.SAY, ChatType.SHOUT, ChatType.WORLD, ChatType.PARTY, ChatType.GUILD, ChatType.ALLIANCE, ChatType.CHAT_ROOM];

    public bool isBusy { get; private set; }

    /// <summary>The character that got the last whisper.</summary>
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
        if (Lines.remarkType is not (ChatType.WHIS or ChatType.TWITTER))
            return CommonUtilBase.StartCoroutine(Run(SayTask()));
        NotOpenYet.Tell($"writing to {Lines.remarkType}");
        return null;
    }

    public void ChatMessageSend(ChatType type, string text, int targetCharacterNo = 0) =>
        CommonApi.ChatSay(type, CommonApi.StringLengthCheck(text, LongestFor(text)), targetCharacterNo);

    public void Reset() => (isBusy, lastSendCharaNo) = (false, 0);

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
    }

    IEnumerator SayTask()
    {
        if (!Lines.CheckSayConfirm(Lines.remarkType))
            yield break;
        var text = "";
        UIManager.MainUIVisible = false;
        var dialog = ChatInputDialog.Create(answer => text = answer.result ? answer.input : "", StringTable.GetStringTable(ChatWindowUI17),
            StringTable.GetStringTable(WhisperChatUI6), "", StringTable.GetStringTable(ChatWindowUI1), StringTable.GetStringTable(ChatWindowUI18),
            LongestFor("/"), [.. Channels.Where(type => type != ChatType.WORLD || ChatFilter.HasWorldChat)]);
        yield return new Until(() => !dialog.Exists() || !NetManager.inst.isLogin);
        // Without a connection another screen is on its way.
        if (!NetManager.inst.isLogin)
            yield break;
        UIManager.MainUIVisible = true;
        if (text.Length > 0)
            ChatMessageSend(Lines.remarkType, text);
    }

    // Staff gives its commands here.
    static int LongestFor(string text) => CommonApi.isLastAuthGm && text.StartsWith('/') ? LongestCommand : LongestLine;
}
