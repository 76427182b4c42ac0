using System.Collections;
using System.Runtime.CompilerServices;
using static MailGroup;

/// <summary>What is known of the player's letters while no window shows them: whether there are new ones, and his drafts.</summary>
public static partial class MailMenuWindow
{
    const short DivideReceiveCount = 50;
    const int ReceiveCountMax = 100;
    const double Patience = 15;

    /// <summary>Fetches the letters of one group. What the town writes comes whole, all others page by page.</summary>
    public static TaskHandle GetMailList(Action<MailInfo[], MailGroup> dst, MailGroup group) => group is GmPerson or GmNotice
        ? CommonApi.MailLoadListStart(mails => dst(mails, group), group)
        : NetManager.inst.StartTask(CommonApi.MailLoadListStart_Division(mails => dst([.. mails], group), group, DivideReceiveCount, ReceiveCountMax));

    /// <summary>Fetches several groups at once. With a time limit, those are missing that took too long.</summary>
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

    /// <summary>Marks the mail icon when there is unread mail, or something lies in a letter.</summary>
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
        // Of letters that come while the line is lost, the server only tells who is back within a minute.
        NetManager.Interrupted += () => NetManager.inst?.mailWaitCheck = false;
    }
}
