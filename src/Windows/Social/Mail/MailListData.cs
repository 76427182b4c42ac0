using System.Collections;
using static MailGroup;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM;

/// <summary>Letters that a window has loaded, with a list for each group.</summary>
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

    /// <summary>Unsent letters of the character for a group: first the saved drafts, then those that could not be sent.</summary>
    public static MailInfo[] GetConserveMail(MailGroup group) =>
        [.. MailMenuWindow.GetConserveMail(MailMenuWindow.ConserveType.Conserve, group), .. MailMenuWindow.GetConserveMail(MailMenuWindow.ConserveType.Failed, group)];

    public static int GetFailedMailNum(MailGroup group) => MailMenuWindow.GetConserveMail(MailMenuWindow.ConserveType.Failed, group).Count();

    /// <summary>Calls back with the letters of a group, or with null if the server does not answer.</summary>
    /// <param name="callBack">Receives the letters.</param>
    /// <param name="group">Group of letters, such as those from friends or from the guild.</param>
    /// <param name="isForceUpdate">Whether to ask the server even if the letters are cached.</param>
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

    /// <summary>Clears all cached letters after new ones have arrived.</summary>
    public void Forget() => mailContentsDic.Clear();

    /// <summary>Whether a group has unread letters, as far as it has been loaded.</summary>
    public bool IsUnread(MailGroup group) => mailContentsDic.GetValueOrDefault(group) is { isUnread: true };

    /// <summary>Whether a letter of the group still contains an item, as far as it has been loaded.</summary>
    public bool HasGift(MailGroup group) => mailContentsDic.GetValueOrDefault(group) is { isItemUnreceived: true };

    // Reading all letters at once and taking their items.

    /// <summary>Reads all letters and takes their items, until an item cannot be taken.</summary>
    /// <param name="onReceivedItem">Called with the result for each letter that contains an item.</param>
    /// <param name="contents">Letters to read.</param>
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

    /// <summary>Updates quests and the player's bar after an item has been added to the bag or removed from it.</summary>
    public static IEnumerator BagChanged(int itemNo, int difference)
    {
        GameSystem.inst.questData.UpdateCollectDiff(itemNo, difference);
        if (IsForBar(GlobalResources.instance.itemData.Find(itemNo)))
            yield return RefreshBar();
    }

    /// <summary>Text with the reason why an item could not be taken out of its letter.</summary>
    public static string RefusalText(ServerApiResult result, ItemElement? thing) => NoRoomText.Of(result, thing) is { } reason
        ? $"{StringTable.GetStringTable(reason)}\n{StringTable.GetStringTable(NoticeMailUI13)}" : StringTable.GetStringTable(NoticeMailUI14);

    static bool IsForBar(ItemElement? item) => item is { itemKind: ItemElement.NewItemKind.USE, isShortCut: 1 };

    static IEnumerator? RefreshBar() => ShortCutManager.m_inst?.AllItemShortCutUpdate();
}
