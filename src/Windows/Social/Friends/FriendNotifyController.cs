/*
 * Lets the player choose offline friends and send them a short text as a push notification.
 * Pressing a bar changes m_sendDistinationIds, and Redraw then marks the rows and checks the
 * button, which needs at least one friend and some text. Each change of the text is stored in
 * Unsent, from which the constructor restores it. Send asks for confirmation and clears the draft,
 * the text and the choice only after a reply.
 */
using System.Collections;
using Friend;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Sends a short message to friends who are offline.</summary>
public sealed class FriendNotifyController : PlayerPageController
{
    /// <summary>Drafts by character. They are kept no matter how the page was closed.</summary>
    static readonly Dictionary<int, string> Unsent = [];

    /// <summary>
    /// Holds character numbers instead of row positions, so the choice stays correct when the list
    /// is sorted or loaded again.
    /// </summary>
    readonly List<int> m_sendDistinationIds = [];
    readonly FriendNotifyContentView view;

    public FriendNotifyController(FriendNotifyContentView contentView, FriendListContent content, FrameWindowController parentController)
        : base(contentView, content, parentController, FriendPushNotificationsUI6)
    {
        view = contentView;
        onClickBarEvent = friend =>
        {
            // Remove returns false if the friend was not chosen yet, so one press adds the friend
            // and the next takes the friend out again.
            if (!m_sendDistinationIds.Remove(friend.inCharaNo))
                m_sendDistinationIds.Add(friend.inCharaNo);
            Redraw();
        };
        view.m_inputField.OnEndEdit.Add(text => view.m_inputField.SetSilently(CommonUtilBase.ReplaceUserInputText(text, permitNewLine: false)));
        // Filled in before the handler below is attached, so restoring a draft does not count as a
        // change by the player.
        view.m_inputField.Text = Unsent.GetValueOrDefault(PlayerController.inst.playerNo, "");
        view.m_inputField.OnValueChanged.Add(text =>
        {
            Unsent[PlayerController.inst.playerNo] = text;
            CheckButton();
        });
        view.m_sendMessageButton.OnClick.Add(() => parentController.StartTask(parentController.taskBlockGroup.Alone(Send)));
    }

    // Leaves out friends who are online, because the player can talk to them directly.
    protected override void Exclude()
    {
        ((FriendListContent)content).ExceptForLoginFriend();
        // Has to follow the call above, since it compares with the friends who are left. If 5 and
        // 8 were chosen and 8 has come online, only 5 remains. Otherwise the message would also go
        // to a friend who has no row on the page.
        m_sendDistinationIds.RemoveAll(no => !Enumerable.Range(0, content.Count).Any(index => content[index].inCharaNo == no));
    }

    protected override void Redraw()
    {
        base.Redraw();
        CheckButton();
    }

    protected override void UpdateBar(CharacterDetailBarBase row, PlayerListData player)
    {
        base.UpdateBar(row, player);
        row.Select(m_sendDistinationIds.Contains(player.inCharaNo));
    }

    void CheckButton() => view.m_sendMessageButton.Interactable = m_sendDistinationIds.Count > 0 && view.m_inputField.Text.Length > 0;

    IEnumerator Send()
    {
        var isSure = false;
        // Set only by the reply, so a request without one leads to the failure message.
        var isSent = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(FriendPushNotificationsUI4), GetStringTable(FriendPushNotificationsUI5));
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.SendPushNotificationsToFriends(_ =>
            {
                isSent = true;
                // Deletes the draft. This works even if the page has been closed before the answer arrives.
                Unsent.Remove(PlayerController.inst.playerNo);
            },
            GetStringTable(FriendPushNotificationsUI12, PlayerController.inst.playerName,
                CommonUtilBase.ReplaceUserInputText(view.m_inputField.Text, permitNewLine: false)),
            [.. m_sendDistinationIds], GetStringTable(FriendPushNotificationsUI11)));
        yield return OkDialog.Create(null, GetStringTable(isSent ? FriendPushNotificationsUI7 : FriendPushNotificationsUI9),
            GetStringTable(isSent ? FriendPushNotificationsUI8 : FriendPushNotificationsUI10));
        // Keeps the text and the chosen friends after a failure, so the player can send again
        // without repeating the work.
        if (!isSent)
            yield break;
        view.m_inputField.Text = "";
        m_sendDistinationIds.Clear();
        // Removes the marks from the rows and disables the button, because nobody is chosen any
        // more.
        Redraw();
    }
}
