using System.Collections;
using static MailGroup;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>The letters that a window has fetched, each group's list by itself.</summary>
public sealed class MailListData
{
    readonly Dictionary<MailGroup, Contents?> mailContentsDic = [];

    public sealed class Contents(List<MailInfo> infoList)
    {
        public List<MailInfo> infoList { get; } = infoList;
        public int unreadCount { get; } = infoList.Count(mail => !mail.is_already_read);
        public int protectedCount { get; } = infoList.Count(mail => mail.protected_flg);
        public int itemUnreceivedCount { get; } = infoList.Count(mail => mail.isItemUnreceived);

        public bool isUnread => unreadCount > 0;
        public bool isItemUnreceived => itemUnreceivedCount > 0;
    }

    /// <summary>Letters of the own character for a group that were never sent: those it keeps, then those that failed.</summary>
    public static MailInfo[] GetConserveMail(MailGroup group) =>
        [.. MailMenuWindow.GetConserveMail(MailMenuWindow.ConserveType.Conserve, group), .. MailMenuWindow.GetConserveMail(MailMenuWindow.ConserveType.Failed, group)];

    public static int GetFailedMailNum(MailGroup group) => MailMenuWindow.GetConserveMail(MailMenuWindow.ConserveType.Failed, group).Count();

    /// <summary>Calls back with a group's list, or none if it did not come.</summary>
    /// <param name="callBack">Gets the list.</param>
    /// <param name="group">Whose letters are wanted.</param>
    /// <param name="isForceUpdate">Asks the server also when they are known.</param>
    public IEnumerator GetMail(Action<Contents?> callBack, MailGroup group, bool isForceUpdate)
    {
        if (isForceUpdate || !mailContentsDic.ContainsKey(group))
        {
            List<MailInfo>? mails = null;
            yield return MailMenuWindow.GetMailList((letters, _) => mails = [.. letters], group);
            if (group == GmNotice)
                mails?.Reverse();
            if (group is SelfSend or SelfSendGuild or SelfSendAlliance)
                mails?.InsertRange(0, GetConserveMail(group));
            mailContentsDic[group] = mails is null ? null : new(mails);
        }
        callBack(mailContentsDic[group]);
    }

    /// <summary>Something new has come: all lists are asked for again when they are wanted.</summary>
    public void Forget() => mailContentsDic.Clear();

    /// <summary>Whether there is anything new, as far as the list is known.</summary>
    public bool IsUnread(MailGroup group) => mailContentsDic.GetValueOrDefault(group) is { isUnread: true };

    /// <summary>Whether something lies in one of the letters, as far as the list is known.</summary>
    public bool HasGift(MailGroup group) => mailContentsDic.GetValueOrDefault(group) is { isItemUnreceived: true };

    // Reading all letters at once, and taking out what lies in them.

    /// <summary>Goes through a list until something cannot be taken out.</summary>
    /// <param name="onReceivedItem">Told what came of each letter in which something lay.</param>
    /// <param name="contents">The list.</param>
    public static IEnumerator BulkReceipt(Action<ServerApiResult, MailInfo, ItemElement?> onReceivedItem, Contents contents)
    {
        var isOnBar = false;
        foreach (var mail in contents.infoList)
        {
            if (!mail.is_already_read)
                yield return CommonApi.MailGainItemStart(_ => { }, mail.group, mail.mail_no, protected_flg: null, already_flg: true);
            if (!mail.isItemUnreceived)
                continue;
            var result = GAMEAPIRESULT_FAIL;
            var item = GlobalResources.instance.itemData.Find(mail.appended_item_no);
            yield return CommonApi.MailGainItemStart(answer => result = answer, mail.group, mail.mail_no);
            onReceivedItem(result, mail, item);
            if (result != GAMEAPIRESULT_OK)
                break;
            GameSystem.inst.questData.UpdateCollectDiff(mail.appended_item_no, mail.appended_item_count);
            isOnBar |= IsForBar(item);
        }
        if (isOnBar)
            yield return RefreshBar();
    }

    /// <summary>What follows when things came into the bag, or left it.</summary>
    public static IEnumerator BagChanged(int itemNo, int difference)
    {
        GameSystem.inst.questData.UpdateCollectDiff(itemNo, difference);
        if (IsForBar(GlobalResources.instance.itemData.Find(itemNo)))
            yield return RefreshBar();
    }

    /// <summary>Why something is still in its letter.</summary>
    public static string RefusalText(ServerApiResult result, ItemElement? thing) => NoRoomText.Of(result, thing) is { } reason
        ? $"{StringTable.GetStringTable(reason)}\n{StringTable.GetStringTable(NoticeMailUI13)}" : StringTable.GetStringTable(NoticeMailUI14);

    static bool IsForBar(ItemElement? item) => item is { itemKind: ItemElement.NewItemKind.USE, isShortCut: 1 };

    static IEnumerator? RefreshBar() => ShortCutManager.m_inst?.AllItemShortCutUpdate();
}
