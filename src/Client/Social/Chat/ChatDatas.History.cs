using System.Collections;

// Loads guild and alliance chat lines that were written while the player was offline.
public partial class ChatDatas
{
    TaskHandle? download;

    /// <summary>ID of the oldest line loaded. The next page continues from there.</summary>
    public long lastGetGuildChatUid { get; private set; }
    public long lastGetAllianceChatUid { get; private set; }

    /// <summary>Loads the chat history again. Returns null if the server keeps no history.</summary>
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
        // OrderBy is a stable sort, so lines with the same time keep their order.
        ChatElement[] inOrder = [.. allLogList.OrderBy(line => line.timeStamp)];
        allLogList.Clear();
        allLogList.AddRange(inOrder);
        onDispLogChanged.Raise(displayDatas);
        download = null;
    }

    // Loads pages of chat lines, the newest first. Lines of blocked players are left out, but still determine where the next page starts.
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
                var page = reply.chatHistoryInfo!;
                lines.AddRange(page.Where(line => GameSystem.inst.blackListDatas.NotContains(line.characterNo)));
                goesOn = reply.isDataContinue && page.Length > 0;
                if (goesOn)
                    onPage(last = page[^1].chatHistoryNo);
            }, type, organization, last, Math.Min(size, wanted - lines.Count));
        }
        Merge(type, lines, head);
    }

    /// <summary>Replaces a channel's lines with the server's history. Lines that arrived during the request are kept after it.</summary>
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
