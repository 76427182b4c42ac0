using System.Globalization;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>A row with a letter.</summary>
public sealed class MailListBar : Component
{
    [Bound] Text m_NameText = null!, m_TitleText = null!, m_DateText = null!, m_MessageText = null!;
    [Bound] Button m_BarButton = null!, m_ReplyButton = null!;
    [Bound] SceneObject m_ProtectImage = null!, m_UnReadImage = null!, m_ItemImage = null!, m_TownImage = null!;
    MailInfo m_mailInfo;

    [field: Bound] public ProfileIcon ProfileIcon { get; } = null!;

    /// <summary>Identity of the letter in the row. Drafts have numbers of their own, which letters can have as well.</summary>
    public (MailGroup group, long no, bool isDraft, bool isFailed) letter => (m_mailInfo.group, m_mailInfo.mail_no, m_mailInfo.is_conserve, m_mailInfo.is_failed);

    public Action<MailInfo>? BarClickFunc { get; private set; }
    public Action<MailInfo>? ReplyClickFunc { get; private set; }

    public static MailListBar Create(SceneObject parent) => UIUtil.CreateUI<MailListBar>("GELM/MailWindow/MailListBar", parent);

    public void SetInfo(MailInfo info)
    {
        m_mailInfo = info;
        m_NameText.Value = info.group switch
        {
            MailGroup.SelfSendGuild => GetStringTable(GuildInfoUI3),
            MailGroup.SelfSendAlliance => GetStringTable(MailMakeUI49),
            _ when info.is_conserve => GetStringTable(info.is_failed ? FriendMailUI26 : FriendMailUI25),
            _ => info.Shown(info.player_name),
        };
        m_TitleText.Value = info.Shown(info.title);
        // Line breaks become spaces, except after a Japanese full stop, which already contains a space.
        m_MessageText.Value = info.Shown(info.messsage).Replace("。\n", "。").ReplaceLineEndings(" ");
        m_DateText.Value = info.is_conserve ? "" : $"{GetStringTable(NoticeMailUI24)}\n{DateText(info.create_time)}{ExpiryText(info)}";
        m_UnReadImage.Active = !info.is_already_read && !info.isSent;
        m_ProtectImage.Active = info.protected_flg || info.is_conserve;
        m_ItemImage.Active = info.src_append_item_no >= 1 && info.appended_item_count > 0;
        m_TownImage.Active = info.isOfTown;
        ProfileIcon.SetProfileIconDefault();
    }

    /// <summary>Sets the actions for a click on the row and for the button to answer; null hides that button.</summary>
    public void SetAction(Action<MailInfo>? barAction, Action<MailInfo>? replyAction)
    {
        BarClickFunc = barAction;
        ReplyClickFunc = replyAction;
        m_ReplyButton.Object.Active = replyAction is not null;
    }

    public static string DateText(DateTime date) => date.ToString("yyyy/MM/dd HH:mm", CultureInfo.InvariantCulture);

    /// <summary>
    /// Text with the date until which a letter from the game's operators is kept. Empty for all other letters, and if letters are kept
    /// forever.
    /// </summary>
    public static string ExpiryText(MailInfo info) => info.isOfTown && GetStringTable(NoticeMailUI40) is { Length: > 0 } label
        ? $"\n{label}\n{DateText(info.create_time.AddDays(GlobalResources.instance.constData.gmMailDateExpire))}" : "";

    protected override void OnCreate()
    {
        m_BarButton.OnClick.Add(() => BarClickFunc?.Invoke(m_mailInfo));
        m_ReplyButton.OnClick.Add(() => ReplyClickFunc?.Invoke(m_mailInfo));
    }
}
