using System.Collections;
using static MailGroup;

namespace GELM;

/// <summary>The letters that a window has fetched, each group's list by itself.</summary>
public sealed partial class MailListData
{
    const short DIVIED_RECEIVE_COUNT = 50;
    const int RECEIVE_COUNT_MAX = 100;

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
            if (group is GmPerson or GmNotice)
                yield return CommonApi.MailLoadListStart(letters => mails = [.. letters], group);
            else
                yield return CommonApi.MailLoadListStart_Division(letters => mails = letters, group, DIVIED_RECEIVE_COUNT, RECEIVE_COUNT_MAX);
            if (group == GmNotice)
                mails?.Reverse();
            if (group is SelfSend or SelfSendGuild or SelfSendAlliance)
                mails?.InsertRange(0, GetConserveMail(group));
            mailContentsDic[group] = mails is null ? null : new(mails);
        }
        callBack(mailContentsDic[group]);
    }
}
