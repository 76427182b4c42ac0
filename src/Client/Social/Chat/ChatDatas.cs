/// <summary>All lines of the chat, and the channel in which the player writes.</summary>
public sealed partial class ChatDatas
{
    readonly List<ChatElement> allLogList = [];

    public GameEvent<ChatElement> onLogAdded { get; } = new();
    public GameEvent<ChatElement> onLogRemoved { get; } = new();
    public GameEvent<ChatElement[]> onDispLogChanged { get; } = new();

    /// <summary>Raised when the chat lines must be displayed again, for example because a translation has arrived.</summary>
    public GameEvent onLogTranslation { get; } = new();
    public GameEvent<ChatType> onChatRemarkTypeChanged { get; } = new();

    public ChatElement[] allLogDatas => [.. allLogList];

    public ChatType remarkType
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onChatRemarkTypeChanged.Raise(value);
        }
    } = ChatType.SAY;

    public RemarkTypeDisableChecker remarkTypeDisableChecker { get; } = new();

    /// <summary>Selects the channel in which the player writes, unless nobody would receive the lines there.</summary>
    public void SetRemarkType(ChatType type)
    {
        if (remarkTypeDisableChecker.Check(type))
            remarkType = type;
    }

    /// <summary>
    /// Switches to the open chat if nobody receives the selected channel any more. Does nothing while the player is writing.
    /// </summary>
    public void CheckRemarkType()
    {
        if (NetManager.inst is { isLogin: true, isLoginWorking: false } && !GameSystem.inst.remark_window.isBusy && !remarkTypeDisableChecker.Check(remarkType))
            remarkType = ChatType.SAY;
    }

    public void AddTextMessage(
        LanguageType languageType, string name, string message, ChatType chatType, int characterNo, bool isGm, int targetCharacterNo)
    {
        if (ChatTypeInfo.GetChatTypeInfo(chatType) is { } info)
            AddLog(new(languageType, info, name, message, characterNo, targetCharacterNo, Clock.LocalTime.UtcDateTime, historyUid: -1));
    }

    public void AddLog(ChatElement line)
    {
        line.isDisp = TypeEnabled(line.chat_type.maslBit);
        allLogList.Add(line);
        onLogAdded.Raise(line);
        CutOff(line.chat_type.type);
    }

    public void LogClear()
    {
        allLogList.Clear();
        onDispLogChanged.Raise([]);
    }

    /// <summary>Removes all chat lines that a player has written.</summary>
    public void Forget(int characterNo)
    {
        allLogList.RemoveAll(line => line.character_id == characterNo);
        onDispLogChanged.Raise(displayDatas);
    }

    public void RemarkTypeClear() => remarkType = ChatType.SAY;

    // Removes the oldest line of a chat channel if the channel has too many.
    void CutOff(ChatType type)
    {
        if (allLogList.Count(line => line.chat_type.type == type) <= MostLines(type))
            return;
        var oldest = allLogList.Find(line => line.chat_type.type == type)!;
        allLogList.Remove(oldest);
        onLogRemoved.Raise(oldest);
    }

    static int MostLines(ChatType type)
    {
        var constants = GlobalResources.instance.constData;
        return type switch
        {
            ChatType.SYSTEM => constants.chatLogMax_System,
            ChatType.SAY => constants.chatLogMax_Say,
            ChatType.SHOUT => constants.chatLogMax_Shout,
            ChatType.PARTY => constants.chatLogMax_Party,
            ChatType.WHIS => constants.chatLogMax_Whis,
            ChatType.GAME_MASTER => constants.chatLogMax_Master,
            ChatType.GUILD => constants.chatLogMax_Guild,
            ChatType.ALLIANCE => constants.chatLogMax_Alliance,
            ChatType.ANNOUNCE => constants.chatLogMax_Announce,
            ChatType.CHAT_ROOM => constants.chatLogMax_ChatRoom,
            _ => constants.chatLogMax_World,
        };
    }
}
