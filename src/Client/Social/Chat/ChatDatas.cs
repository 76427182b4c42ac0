using System.Collections;
using static StringTable.TableData;

/// <summary>All lines of the chat that are kept, and the channel in which the player speaks.</summary>
public sealed class ChatDatas
{
    readonly List<ChatElement> allLogList = [];

    public GameEvent<ChatElement> onLogAdded { get; } = new();
    public GameEvent<ChatElement> onLogRemoved { get; } = new();
    public GameEvent<ChatElement[]> onDispLogChanged { get; } = new();

    /// <summary>The lines are the same, but look different now.</summary>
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

    /// <summary>Chooses a channel, if somebody would hear the player there.</summary>
    public void SetRemarkType(ChatType type)
    {
        if (remarkTypeDisableChecker.Check(type))
            remarkType = type;
    }

    /// <summary>Leaves a channel that does not reach anybody any more.</summary>
    public void CheckRemarkType()
    {
        if (NetManager.inst is { isLogin: true, isLoginWorking: false } && !remarkTypeDisableChecker.Check(remarkType))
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

    /// <summary>Takes away all that somebody has said.</summary>
    public void Forget(int characterNo)
    {
        allLogList.RemoveAll(line => line.character_id == characterNo);
        onDispLogChanged.Raise(displayDatas);
    }

    public void RemarkTypeClear() => remarkType = ChatType.SAY;

    // The oldest line of a channel goes when there are too many.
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

    // After each line there is a short wait before the next one; some channels need a level. Staff may always speak.

    readonly Dictionary<ChatType, double> inputDelays = [];

    /// <summary>Raised with a channel, and whether the player has to be silent there now.</summary>
    public GameEvent<ChatType, bool> onChangeBlackout { get; } = new();

    /// <summary>Whether the player may speak now. If not, it is told why.</summary>
    public bool CheckSayConfirm(ChatType type)
    {
        if (!IsBlackout(type))
            return true;
        InformTextWindow.ShowText(GetSayFailedMessage(type));
        return false;
    }

    public bool IsBlackout(ChatType type) => Obstacles(type).Any();

    public string GetSayFailedMessage(ChatType type) => string.Join('\n', Obstacles(type));

    IEnumerable<string> Obstacles(ChatType type)
    {
        if (CommonApi.isLastAuthGm)
            yield break;
        if (inputDelays.GetValueOrDefault(type) > Clock.Now)
            yield return StringTable.GetStringTable(ChatWindowUI27);
        var needed = type switch
        {
            ChatType.WORLD => GlobalResources.instance.constData.worldNeedPlayerLevel,
            ChatType.SHOUT => GlobalResources.instance.constData.shoutNeedPlayerLevel,
            _ => 0,
        };
        if (PlayerController.inst is { } player && player.playerStatus.level < needed)
            yield return StringTable.GetStringTable(ChatWindowUI28, needed);
    }

    public void StartInputDelaySeconds(ChatType type)
    {
        var constants = GlobalResources.instance.constData;
        var seconds = type switch
        {
            // How long the world has to wait, the server says: a megaphone may be at hand.
            ChatType.SHOUT => constants.shoutInputDelaySeconds,
            ChatType.SAY => constants.sayInputDelaySeconds,
            _ => 0,
        };
        if (seconds <= 0)
            return;
        inputDelays[type] = Clock.Now + seconds;
        onChangeBlackout.Raise(type, IsBlackout(type));
    }

    public void Update()
    {
        foreach (var (type, end) in inputDelays)
        {
            if (end > Clock.Now)
                continue;
            inputDelays.Remove(type);
            onChangeBlackout.Raise(type, IsBlackout(type));
        }
    }

    // Which lines the main screen shows.

    const int AllDispMask = 0xFFFF;

    public int displayBitMask { get; private set; } = AllDispMask & ~ChatTypeInfo.GetChatTypeInfo(ChatType.SYSTEM)!.maslBit;

    public ChatElement[] displayDatas => [.. allLogList.Where(line => line.isDisp)];

    /// <summary>A channel was switched on or off.</summary>
    public GameEvent<ChatType, bool> onChatDispTypeChanged { get; } = new();

    /// <summary>All channels were set at once.</summary>
    public GameEvent<int> onChatDispTypeSet { get; } = new();

    public void DispChange(ChatType type, bool visible)
    {
        if (ChatTypeInfo.GetChatTypeInfo(type) is not { } info)
            return;
        if (SetMask(visible ? displayBitMask | info.maslBit : displayBitMask & ~info.maslBit))
            onChatDispTypeChanged.Raise(type, visible);
    }

    /// <summary>Shows one channel alone, or all of them.</summary>
    public void SetDispMask(ChatType type)
    {
        var mask = type == ChatType.ALL ? AllDispMask : ChatTypeInfo.GetChatTypeInfo(type)?.maslBit;
        if (mask is { } bits && SetMask(bits))
            onChatDispTypeSet.Raise(bits);
    }

    public void DispTypeClear()
    {
        SetDispMask(ChatType.ALL);
        DispChange(ChatType.SYSTEM, visible: false);
    }

    public bool TypeEnabled(int bit) => (displayBitMask & bit) != 0;

    bool SetMask(int mask)
    {
        if (displayBitMask == mask)
            return false;
        displayBitMask = mask;
        foreach (var line in allLogList)
            line.isDisp = TypeEnabled(line.chat_type.maslBit);
        onDispLogChanged.Raise(displayDatas);
        return true;
    }

    // What was said in the own guild and alliance while the player was away.

    TaskHandle? download;

    /// <summary>From which line the next page goes on.</summary>
    public long lastGetGuildChatUid { get; private set; }
    public long lastGetAllianceChatUid { get; private set; }

    /// <summary>Fetches it anew; nothing happens when the server keeps no history.</summary>
    public TaskHandle? ChatHistoryUpdate()
    {
        if (!GlobalResources.instance.constData.enableChatLogHistory)
            return null;
        download?.Stop();
        return download = CommonUtilBase.StartCoroutine(Download());
    }

    IEnumerator Download()
    {
        var constants = GlobalResources.instance.constData;
        var player = PlayerController.inst;
        lastGetGuildChatUid = 0;
        lastGetAllianceChatUid = 0;
        if (player.guildNo > 0)
            yield return Fetch(ChatType.GUILD, player.guildNo, constants.chatHistoryGuildQuantity, last => lastGetGuildChatUid = last);
        if (player.alliNo > 0)
            yield return Fetch(ChatType.ALLIANCE, player.alliNo, constants.chatHistoryAllianceQuantity, last => lastGetAllianceChatUid = last);
        allLogList.Sort((line, other) => line.timeStamp.CompareTo(other.timeStamp));
        onDispLogChanged.Raise(displayDatas);
        download = null;
    }

    // The newest lines come first.
    IEnumerator Fetch(ChatType type, int organization, int wanted, Action<long> onPage)
    {
        var lines = new List<ChatLogHistoryInfo>();
        var last = 0L;
        var goesOn = true;
        var head = allLogList.FindLast(line => line.chat_type.type == type);
        var size = GlobalResources.instance.constData.chatHistoryRequestQuantity;
        while (goesOn && lines.Count < wanted)
        {
            goesOn = false;
            yield return Morvik.ServerAPI.ChatHistory(reply =>
            {
                lines.AddRange(reply.chatHistoryInfo!);
                goesOn = reply.isDataContinue && lines.Count > 0;
            }, type, organization, last, Math.Min(size, wanted - lines.Count));
            if (goesOn)
            {
                last = lines[^1].chatHistoryNo;
                onPage(last);
            }
        }
        Merge(type, lines, head);
    }

    /// <summary>Puts what the server has kept in the place of what was known before. Lines that came meanwhile stay behind it.</summary>
    void Merge(ChatType type, List<ChatLogHistoryInfo> lines, ChatElement? head)
    {
        var info = ChatTypeInfo.GetChatTypeInfo(type)!;
        var known = allLogList.FindAll(line => line.chat_type.type == type);
        var late = known[(known.LastIndexOf(head!) + 1)..];
        allLogList.RemoveAll(line => line.chat_type.type == type);
        var all = lines.ConvertAll(line => new ChatElement(line.useLanguageType, info, Markup.Escape(line.characterName ?? ""),
            Markup.Escape(line.message ?? ""), line.characterNo, 0, line.createDate, line.chatHistoryNo)
        {
            isDisp = TypeEnabled(info.maslBit),
        });
        all.Reverse();
        all.AddRange(late);
        allLogList.AddRange(all[Math.Max(all.Count - MostLines(type), 0)..]);
    }
}
