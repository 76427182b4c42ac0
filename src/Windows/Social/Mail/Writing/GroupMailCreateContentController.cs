/*
 * Writes one letter to up to ten friends or to a whole guild or alliance. The field group decides
 * which: it comes from mailInfo, a draft or the player's choice in OnSelectGroup, and it selects
 * the request in Send. For friends, PlayerSelectTask also has to fill sendToPlayerIds, because
 * hasReceiver stays false without them.
 */
using System.Collections;
using static MailGroup;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The page for writing a letter to several friends, or to all members of the guild or alliance.</summary>
public sealed class GroupMailCreateContentController : MailCreateContentController
{
    const int MostFriends = 10;

    MailGroup group;
    int[] sendToPlayerIds = [];
    string? receiverNames;

    protected override MailGroup draftGroup => group;
    protected override bool isAttachmentMail => false;
    /// <summary>
    /// Guild and alliance letters go out without player numbers, so the group alone is enough for
    /// them.
    /// </summary>
    protected override bool hasReceiver => group is SelfSendGuild or SelfSendAlliance || sendToPlayerIds.Length > 0;

    protected override void OnStartContent()
    {
        view.groupSend = true;
        // A received guild letter is answered to the whole guild. Without mailInfo, or for another
        // group, the player has to choose.
        group = mailInfo?.group switch
        {
            Guild or SelfSendGuild => SelfSendGuild,
            Alliance or SelfSendAlliance => SelfSendAlliance,
            _ => None,
        };
        view.SetGroup(group);
        view.onMailGroupSelected.Add(OnSelectGroup);
    }

    protected override void Keep(UnfinishedLetter letter)
    {
        // If the page was closed before friends were chosen, the draft is kept without a group, so that the player can choose again.
        letter.Group = hasReceiver ? group : None;
        letter.Receivers = sendToPlayerIds;
        letter.Names = receiverNames;
    }

    protected override void GoOn(UnfinishedLetter letter)
    {
        // Set directly instead of through OnSelectGroup, which would drop the receivers and open
        // the selection of friends.
        group = letter.Group;
        view.SetGroup(group);
        if (letter.Receivers.Length > 0)
            SetReceivers(letter.Receivers, letter.Names);
    }

    protected override IEnumerator Send(Action<ServerApiResult> dst, string title, string message)
    {
        yield return group switch
        {
            SelfSendAlliance => CommonApi.AllianceAllMail(dst, title, message),
            SelfSendGuild => CommonApi.GuildAllMail(dst, title, message),
            _ => CommonApi.FriendMailMultiPost(dst, sendToPlayerIds, title, message),
        };
    }

    /// <summary>
    /// A code that does not fit the chosen group falls through to the text of the base class.
    /// </summary>
    protected override string Refusal(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_TOO_LOW_AMOUNT when group == SelfSendGuild => AloneInGuild,
        GAMEAPIRESULT_NOT_IN_PARTY_OR_GUILD => GetStringTable(MailMakeUI46),
        GAMEAPIRESULT_NOT_IN_ALLIANCE when group == SelfSendAlliance => GetStringTable(MailMakeUI47),
        GAMEAPIRESULT_ONLY_ONE_ALLIANCE when group == SelfSendAlliance => GetStringTable(MailMakeUI48),
        _ => base.Refusal(result),
    };

    void OnSelectGroup(MailGroup newGroup)
    {
        group = newGroup;
        // Numbers chosen earlier must not remain, or hasReceiver would hold before new friends are
        // chosen.
        sendToPlayerIds = [];
        if (group == SelfSend)
            StartOnce(PlayerSelectTask);
    }

    IEnumerator PlayerSelectTask()
    {
        yield return ChooseFriends(MostFriends, friends =>
        {
            if (friends.Count > 0)
            {
                SetReceivers([.. friends.Select(friend => friend.inCharaNo)], string.Join(",", friends.Select(friend => friend.inCharaName)));
                return;
            }
            // No friend was chosen, so the group is taken back and does not stand without
            // receivers.
            group = None;
            view.SetGroup(None);
        });
    }

    void SetReceivers(int[] nos, string? names)
    {
        sendToPlayerIds = nos;
        receiverNames = names;
        view.SetToCharaName(names);
    }
}
