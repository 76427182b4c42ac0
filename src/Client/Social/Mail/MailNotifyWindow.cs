using System.Runtime.CompilerServices;
using static MailNotifyWindow.NotifyType;
using static StringTable.TableData;

/// <summary>Remembers in which groups, such as guild or shop, new letters have arrived.</summary>
public static class MailNotifyWindow
{
    public enum NotifyType { Friend, GM, Guild, Alliance, Count }

    static readonly bool[] NotifyFlags = new bool[(int)NotifyType.Count];

    public static GameEvent onNewMail { get; } = new();

    public static NotifyType TypeOf(MailGroup group) => group switch
    {
        MailGroup.GmNotice or MailGroup.GmPerson => GM,
        MailGroup.Guild => Guild,
        MailGroup.Alliance => Alliance,
        _ => Friend,
    };

    public static void SetNotifyFlag(int type, bool flag)
    {
        if (type >= 0 && type < NotifyFlags.Length)
            NotifyFlags[type] = flag;
    }

    public static void InitNotifyFlag() => Array.Clear(NotifyFlags);
    public static bool IsNew(NotifyType type) => NotifyFlags[(int)type];
    public static int GetNotifyTrueCount() => NotifyFlags.Count(flag => flag);

    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.CharacterLeft.Add(InitNotifyFlag);
        NetManager.AddNotification("notify_mail_recieve", _ => CommonApi.NotifyMailRecieveTask(Friend));
        NetManager.AddNotification("notify_guild_mail_recieve", _ => CommonApi.NotifyMailRecieveTask(Guild));
        NetManager.AddNotification("notify_gm_mail_recieve", _ => Notice(GM, MailMenuUI17, ApplyMessage.TYPE.GM_MAIL));
        NetManager.AddNotification("notify_mail_box_full", _ => TweenMessageManager.Instance.AddMessageQueue(new(StringTable.LetterBoxIsFull, ApplyMessage.TYPE.MAIL)));
        NetManager.AddNotification("notify_mail_left_out", names =>
            NetManager.ShowNews(string.Format(StringTable.LetterLeftOut, Markup.Escape(string.Join(", ", names)))));
        NetManager.AddSystemPacket<AllianceMailNotifyResponsePacket>(PacketType.PACKET_TYPE_ALLIANCE_MAIL_NOTIFY, _ => CommonApi.NotifyMailRecieveTask(Alliance));
    }

    internal static void Notice(NotifyType type, StringTable.TableData text, ApplyMessage.TYPE message)
    {
        TweenMessageManager.Instance.AddMessageQueue(new(StringTable.GetStringTable(text), message));
        MenuIconExec.AddNews(MenuIconDatas.IconKind.Mail);
        SetNotifyFlag((int)type, true);
        onNewMail.Raise();
    }
}

public partial class CommonApi
{
    /// <summary>Shows a notice about a new letter.</summary>
    public static void NotifyMailRecieveTask(MailNotifyWindow.NotifyType notify_type) => MailNotifyWindow.Notice(notify_type, MailMenuUI8, ApplyMessage.TYPE.MAIL);
}
