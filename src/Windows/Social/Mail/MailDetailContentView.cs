/*
 * Shows one letter, from the data that SetInfo receives. SetInfo writes the texts and sets the
 * state of each button, and leaves the item area and the button to take the item to SetItemInfo.
 * The handlers of the buttons are added by MailDetailWindowController, so this class only decides
 * what can be seen or pressed. The first selection depends on the state of ReceiveButton, and so
 * on an earlier call of SetInfo.
 */
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page with a letter, its item, and buttons to answer, protect or delete it.</summary>
public sealed class MailDetailContentView : FrameContentViewAbstract
{
    [Bound] Text m_FromNameLabelText = null!, m_FromNameText = null!, m_TitleText = null!, m_MessageText = null!, m_ItemNameText = null!, m_ProtectedButtonText = null!;
    [Bound] SceneObject m_ItemAreaObj = null!;
    [Bound] ItemIcon m_ItemImage = null!;

    [field: Bound] public Button ReplyButton { get; } = null!;
    [field: Bound] public Button ProtectButton { get; } = null!;
    [field: Bound] public Button DeleteButton { get; } = null!;
    [field: Bound] public Button ReceiveButton { get; } = null!;
    [field: Bound] public Button EditButton { get; } = null!;
    [field: Bound] public Button ProfileButton { get; } = null!;

    /// <summary>
    /// With a gamepad, the selection starts at the button that takes the item, or else at the one to go back, so that nobody deletes a
    /// letter by accident.
    /// </summary>
    public override Selectable? firstControl => ReceiveButton.Object.Active ? ReceiveButton : Object.GetAbove<FrameWindowAbstract>()?.backButton;

    public void SetInfo(MailInfo info)
    {
        m_FromNameLabelText.Value = GetStringTable(info.isSent ? MailMakeUI6 : FriendMailUI7);
        // The order matters: a draft to the guild or alliance shows the text for that group,
        // because those cases come before the one for drafts.
        m_FromNameText.Value = info.group switch
        {
            MailGroup.SelfSendGuild => GetStringTable(MailMakeUI36),
            MailGroup.SelfSendAlliance => GetStringTable(MailMakeUI45),
            _ when info.is_conserve => GetStringTable(MailMakeUI44),
            _ => info.Shown(info.player_name),
        };
        m_TitleText.Value = info.Shown(info.title);
        m_MessageText.Value = $"{info.Shown(info.messsage)}\n{CreateAddMessage(info)}";
        // A sent letter still shows its item, but without the button to take it.
        SetItemInfo(info.appended_item_no, info.appended_item_count, !info.isSent);

        var isOfPlayer = info.group is MailGroup.Friend or MailGroup.Guild or MailGroup.Alliance;
        ReplyButton.Object.Active = isOfPlayer;
        ProtectButton.Object.Active = isOfPlayer;
        // Also shown for a sent letter to a single player, but not for a draft.
        ProfileButton.Object.Active = isOfPlayer || info is { group: MailGroup.SelfSend, is_conserve: false };
        EditButton.Object.Active = info.is_conserve;
        // Sent letters can be deleted even if protected. A received one must be unprotected and
        // must no longer hold an item, or the item would be lost with it.
        DeleteButton.Interactable = info.isSent || !info.protected_flg && !info.isItemUnreceived;
        m_ProtectedButtonText.Value = GetStringTable(info.protected_flg ? FriendMailUI4 : FriendMailUI3);
    }

    /// <summary>Text below the letter, with the item that it contained and the date.</summary>
    public static string CreateAddMessage(MailInfo info)
    {
        // An item still in a received letter gets no note, because the item area shows it. A sent
        // letter with 3 pieces gets "name x 3". If the count is 0 but the source item is known,
        // the note is the sentence NoticeMailUI23 with its name. An unknown item gives no note.
        var name = GlobalResources.instance.itemData.Find(info.src_append_item_no)?.jpName;
        var note = name is null || info.appended_item_count > 0 && info.group != MailGroup.SelfSend ? ""
            : info.appended_item_count > 0 ? $"\n{GetStringTable(NoticeMailUI6)}\n {name} x {info.appended_item_count}\n"
            : $"\n{GetStringTable(NoticeMailUI23, name)}\n";
        return info.create_time == default ? note : $"{note}\n{GetStringTable(NoticeMailUI24)} {MailListBar.DateText(info.create_time)}{MailListBar.ExpiryText(info)}";
    }

    void SetItemInfo(int itemNo, int amount, bool receivablePlayer)
    {
        // Both the number and the amount must be positive, so the area disappears once the amount
        // is 0. ReceiveButton depends on this state and must be set after it.
        m_ItemAreaObj.Active = itemNo > 0 && amount > 0;
        ReceiveButton.Object.Active = m_ItemAreaObj.Active && receivablePlayer;
        if (!m_ItemAreaObj.Active || GlobalResources.instance.itemData.Find(itemNo) is not { } item)
            return;
        m_ItemNameText.Value = $"{item.jpName} x{amount}";
        m_ItemImage.SetItemInfo(item);
    }
}
