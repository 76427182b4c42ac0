using System.Collections;

// What was said in the own guild and alliance while the player was away.
public partial class ChatDatas
{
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
        // What was said in one breath keeps its order.
        ChatElement[] inOrder = [.. allLogList.OrderBy(line => line.timeStamp)];
        allLogList.Clear();
        allLogList.AddRange(inOrder);
        onDispLogChanged.Raise(displayDatas);
        download = null;
    }

    // The newest lines come first. Those of players whom the own one does not want to meet count for where the next page begins, and for nothing else.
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
