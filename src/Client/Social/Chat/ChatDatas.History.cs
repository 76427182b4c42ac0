using System.Collections;

// Lines of the guild and alliance chat from the time when the player was away.
public partial class ChatDatas
{
    TaskHandle? download;

    /// <summary>Number of the oldest line loaded, from which the next page continues.</summary>
    public long lastGetGuildChatUid { get; private set; }
    public long lastGetAllianceChatUid { get; private set; }

    /// <summary>Loads the history again. Returns null if the server keeps no history.</summary>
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
        // The sort is stable, so lines with the same time keep their order.
        ChatElement[] inOrder = [.. allLogList.OrderBy(line => line.timeStamp)];
        allLogList.Clear();
        allLogList.AddRange(inOrder);
        onDispLogChanged.Raise(displayDatas);
        download = null;
    }

    // Loads pages of lines, the newest first. Lines of blocked players only count for the start of the next page.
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

    /// <summary>
    /// Replaces the known lines of a channel with those of the server. Lines that have arrived meanwhile are kept behind them.
    /// </summary>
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
