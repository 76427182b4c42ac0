using System.Collections;
using System.Runtime.CompilerServices;
using static MailGroup;

/// <summary>Handles letters outside of the mail window: notices about new letters, and drafts.</summary>
public static partial class MailMenuWindow
{
    const short DivideReceiveCount = 50;
    const int ReceiveCountMax = 100;
    const double Patience = 15;

    /// <summary>Requests the letters of a group. Letters from the operators arrive all at once, all others page by page.</summary>
    public static TaskHandle GetMailList(Action<MailInfo[], MailGroup> dst, MailGroup group) => group is GmPerson or GmNotice
        ? CommonApi.MailLoadListStart(mails => dst(mails, group), group)
        : NetManager.inst.StartTask(CommonApi.MailLoadListStart_Division(mails => dst([.. mails], group), group, DivideReceiveCount, ReceiveCountMax));

    /// <summary>
    /// Requests the letters of several groups at the same time. If there is a time limit, groups that take longer are left out.
    /// </summary>
    public static IEnumerator GetMailList(Action<Dictionary<MailGroup, MailInfo[]>?> dst, MailGroup[] groups, bool isTimeOut)
    {
        if (groups.Length == 0)
        {
            dst(null);
            yield break;
        }
        var lists = new Dictionary<MailGroup, MailInfo[]>();
        var end = Clock.Now + Patience;
        TaskHandle[] asked = [.. groups.Select(group => GetMailList((mails, answered) => lists.TryAdd(answered, mails), group))];
        while (asked.Any(task => !task.IsDone) && (!isTimeOut || Clock.Now < end))
            yield return null;
        dst(lists);
    }

    /// <summary>Shows the mail icon if there are unread letters or items that have not been taken.</summary>
    public static IEnumerator GetNotYetReadMail()
    {
        NetManager.inst.mailWaitCheck = true;
        Dictionary<MailGroup, MailInfo[]>? lists = null;
        yield return GetMailList(found => lists = found, [Friend, GmNotice, GmPerson, Guild, Alliance], isTimeOut: true);
        foreach (var (group, mails) in lists!)
        {
            if (mails.All(mail => mail is { is_already_read: true, isItemUnreceived: false }))
                continue;
            MenuIconExec.AddIcon(MenuIconDatas.IconKind.Mail);
            MailNotifyWindow.SetNotifyFlag((int)MailNotifyWindow.TypeOf(group), true);
        }
    }

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(() => NetManager.inst.mailWaitCheck = false);
        // The server only reports letters that arrived during a lost connection to players who return within a minute. So the client checks
        // for new letters again.
        NetManager.Interrupted += () => NetManager.inst?.mailWaitCheck = false;
    }
}
