using System.Collections;
using static MailGroup;

public partial class CommonApi
{
    /// <summary>Requests a number about the letters that the player has sent with items. Its meaning depends on the server.</summary>
    public static TaskHandle GetRecentAppendedSendMail(Action<int> dst) => GameCommandApi.CallCommand(args => dst(args.Int(0)), "GetRecentAppendedSendMail");

    public static TaskHandle MailLoadListStart(Action<MailInfo[]> dst, MailGroup group) => MailLoadListStart((mails, _) => dst(mails), group);

    /// <summary>
    /// Requests the letters of a group, such as those from the shop. Calls back with the letters and with whether there are more.
    /// </summary>
    public static TaskHandle MailLoadListStart(Action<MailInfo[], bool> dst, MailGroup group) =>
        NetManager.inst.ExchangePacketWithTrap<MailLoadResponse>(reply => dst(reply.infoS!, reply.isRestExist),
            new MailLoadRequest(group), reply => reply.group == group);

    /// <summary>Requests a long list of letters page by page, up to a maximum number of letters.</summary>
    public static IEnumerator MailLoadListStart_Division(Action<List<MailInfo>> dst, MailGroup group, short receiveCountPerPacket, int receiveCountMax)
    {
        var mails = new List<MailInfo>();
        var last = receiveCountPerPacket;
        while (last >= receiveCountPerPacket && mails.Count < receiveCountMax)
        {
            last = 0;
            yield return MailLoadListStartInternal(page =>
            {
                last = (short)(page?.Length ?? 0);
                mails.AddRange(page ?? []);
            }, group, mails.Count, Math.Min(receiveCountMax - mails.Count, receiveCountPerPacket));
        }
        dst(mails);
    }

    /// <summary>
    /// Requests a page of letters, and calls back with null if the server refuses. The method returns null for groups without pages.
    /// </summary>
    public static TaskHandle? MailLoadListStartInternal(Action<MailInfo[]?> dst, MailGroup group, int startIndex, int count)
    {
        return group switch
        {
            Friend => Page<FriendMailResponsePacket>(new FriendMailRequestPacket()),
            SelfSend => Page<FriendSendMailResponsePacket>(new FriendSendMailRequestPacket()),
            Guild => Page<GuildMailResponsePacket>(new GuildMailRequestPacket()),
            SelfSendGuild => Page<GuildSendMailResponsePacket>(new GuildSendMailRequestPacket()),
            Alliance => Page<AllianceMailResponsePacket>(new AllianceMailRequestPacket()),
            SelfSendAlliance => Page<AllianceSendMailResponsePacket>(new AllianceSendMailRequestPacket()),
            _ => null,
        };

        TaskHandle Page<T>(MailPageRequest request) where T : MailPageResponse
        {
            request.fromIndex = startIndex;
            request.maxCount = count;
            return NetManager.inst.ExchangePacket<T>(reply => dst(reply.mailInfos), request);
        }
    }

    public static TaskHandle MailPostStart(Action<ServerApiResult> dst, MailGroup group, int tgt_no, string title, string message, long item_uid, int item_count) =>
        Ask<MailPostResponse>(dst,
            new MailPostRequest { group = group, tgt_no = tgt_no, title = title, message = message, item_uid = item_uid, item_count = item_count });

    public static TaskHandle FriendMailMultiPost(Action<ServerApiResult> dst, int[] send_list, string title, string message) =>
        Ask<FriendMailMultiPostResponsePacket>(dst, new FriendMailMultiPostRequestPacket { send_to_character = send_list, title = title, message = message });

    /// <summary>Joins as many receivers' names as fit into one line of a label, but at least the first one.</summary>
    public static string GetMultiAddressNameOmission(string[]? player_names, Text? label)
    {
        if (player_names is not { Length: > 0 } names || label is null)
            return "";
        var count = 1;
        var width = Width(names[0]);
        for (; count < names.Length; count++)
        {
            width += Width(",") + Width(names[count]);
            if (width + (count + 1 < names.Length ? Width("...") : 0) > label.Rect.Width)
                break;
        }
        return string.Join(",", names.Take(count)) + (count < names.Length ? "..." : "");

        float Width(string text) => UIUtil.GetPreferredWidth(label, text);
    }

    public static TaskHandle GuildAllMail(Action<ServerApiResult> dst, string title, string message) =>
        Ask<GuilAllMailResponsePacket>(dst, new GuildAllMailRequestPacket(title, message));

    public static TaskHandle AllianceAllMail(Action<ServerApiResult> dst, string title, string message) =>
        Ask<AllianceAllMailResponsePacket>(dst, new AllianceAllMailRequestPacket(title, message));

    public static TaskHandle MailDeleteStart(Action<ServerApiResult> dst, MailGroup group, long id) => group switch
    {
        SelfSend => Ask<DeleteSendFriendMailResponsePacket>(dst, new DeleteSendFriendMailRequestPacket((int)id)),
        SelfSendGuild => Ask<DeleteSendGuildMailResponsePacket>(dst, new DeleteSendGuildMailRequestPacket((int)id)),
        SelfSendAlliance => Ask<DeleteSendAllianceMailResponsePacket>(dst, new DeleteSendAllianceMailRequestPacket((int)id)),
        _ => Ask<MailDeleteResponse>(dst, new MailDeleteRequest { group = group, id = id }),
    };

    /// <summary>Takes items out of a letter; an amount of 0 takes all of them.</summary>
    public static TaskHandle MailGainItemStart(Action<ServerApiResult> dst, MailGroup group, long id, int amount = 0, bool to_garage = false) =>
        Ask<MailGainItemResponse>(dst, new MailGainItemRequest { group = group, id = id, amount = amount, to_garage = to_garage });

    /// <summary>
    /// Marks a letter as read or protected, although the method's name says something else. Null leaves a mark unchanged.
    /// </summary>
    public static TaskHandle MailGainItemStart(Action<ServerApiResult> dst, MailGroup group, long id, bool? protected_flg, bool? already_flg) =>
        Ask<MailModifyResponse>(dst, new MailModifyRequest { group = group, id = id, protected_flg = protected_flg, already_flg = already_flg });
}
