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

    /// <summary>Reads all letters and takes their items. Items for which there is no room stay in their letters.</summary>
    /// <param name="onReceivedItem">Called for each letter with an item, like the callback of <see cref="TakeOut"/>.</param>
    /// <param name="contents">Letters to read.</param>
    public static IEnumerator BulkReceipt(Action<ServerApiResult, int, MailInfo> onReceivedItem, Contents contents)
    {
        var isOnBar = false;
        // Items that do not fit as a whole come last, so that they do not fill the bag before the others are taken.
        var large = new List<MailInfo>();
        // The smallest number of each item for which there was no room. The server is not asked again for as many, because players with
        // thousands of letters would wait for minutes.
        var refusals = new Dictionary<int, (int count, ServerApiResult reason)>();
        foreach (var mail in contents.infoList)
        {
            if (!IsRefused(mail, mail.appended_item_count, out var result))
            {
                if (!mail.is_already_read)
                    yield return CommonApi.MailGainItemStart(_ => { }, mail.group, mail.mail_no, protected_flg: null, already_flg: true);
                if (!mail.isItemUnreceived)
                    continue;
                yield return CommonApi.MailGainItemStart(answer => result = answer, mail.group, mail.mail_no);
                if (result != GAMEAPIRESULT_OK)
                    refusals[mail.appended_item_no] = (mail.appended_item_count, result);
            }
            if (IsBagFull(result) && mail.appended_item_count > 1)
            {
                large.Add(mail);
                continue;
            }
            Note(result, result == GAMEAPIRESULT_OK ? mail.appended_item_count : 0, mail);
            if (result != GAMEAPIRESULT_OK && NoRoomText.Of(result) is null)
            {
                large.Clear();
                break;
            }
        }
        foreach (var mail in large)
        {
            var count = 0;
            if (!IsRefused(mail, 1, out var result))
            {
                yield return TakeOut((answer, taken) => (result, count) = (answer, taken), mail);
                if (result != GAMEAPIRESULT_OK)
                    refusals[mail.appended_item_no] = (1, result);
            }
            Note(result, count, mail);
        }
        if (isOnBar)
            yield return RefreshBar();

        bool IsRefused(MailInfo mail, int count, out ServerApiResult reason)
        {
            var isRefused = refusals.TryGetValue(mail.appended_item_no, out var refusal) && count >= refusal.count;
            reason = isRefused ? refusal.reason : GAMEAPIRESULT_FAIL;
            return isRefused;
        }

        void Note(ServerApiResult result, int count, MailInfo mail)
        {
            onReceivedItem(result, count, mail);
            if (count > 0)
                GameSystem.inst.questData.UpdateCollectDiff(mail.appended_item_no, count);
            isOnBar |= count > 0 && IsForBar(GlobalResources.instance.itemData.Find(mail.appended_item_no));
        }
    }

    /// <summary>Takes an item out of its letter. If the bag has no room for all pieces, as many as fit are taken.</summary>
    /// <param name="onEnd">Called with the reason why pieces stay in the letter, if any do, and the number of those taken.</param>
    /// <param name="mail">Letter with the item.</param>
    public static IEnumerator TakeOut(Action<ServerApiResult, int> onEnd, MailInfo mail)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.MailGainItemStart(answer => result = answer, mail.group, mail.mail_no);
        var count = result == GAMEAPIRESULT_OK ? mail.appended_item_count : 0;
        if (IsBagFull(result) && GlobalResources.instance.itemData.Find(mail.appended_item_no) is { maxStack: > 1 } item)
        {
            var fitting = 0;
            yield return CommonApi.GetInventoryItemListStart(bag => fitting = CountThatFits(item, bag));
            if (fitting > 0 && fitting < mail.appended_item_count)
            {
                var second = GAMEAPIRESULT_FAIL;
                yield return CommonApi.MailGainItemStart(answer => second = answer, mail.group, mail.mail_no, fitting);
                if (second == GAMEAPIRESULT_OK)
                    count = fitting;
                else
                    result = second;
            }
        }
        onEnd(result, count);
    }

    static bool IsBagFull(ServerApiResult result) => result is GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER;

    // Locked stacks do not grow.
    static int CountThatFits(ItemElement item, InventoryListResponsePacket bag)
    {
        var status = PlayerController.inst.playerStatus;
        var most = item.maxStack + status.bagStackBonus;
        var room = Math.Max(bag.inBagFrameCount - bag.inBag.Length, 0) * most
            + bag.inBag.Where(pile => pile.itemNo == item.itemNo && !pile.locked).Sum(pile => Math.Max(most - pile.itemCount, 0));
        var carried = bag.inBag.Sum(pile => (pile.itemElement?.weight ?? 0) * pile.itemCount);
        return item.weight > 0 ? Math.Min(room, (status.maxWeight - carried) / item.weight) : room;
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
