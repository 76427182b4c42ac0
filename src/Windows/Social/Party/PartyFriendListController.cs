using System.Collections;
using Friend;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which the player invites a friend to the party.</summary>
public sealed class PartyFriendListController : FrameWindowController
{
    readonly FriendListContent friendListContent = new();

    public override string frameTitle => GetStringTable(PartyInviteUI8);

    public static PartyFriendListController Create(FrameWindowNavigation? navi) => Create<PartyFriendListController>(navi);

    protected override IEnumerator StartWindow()
    {
        ShowPage("GELM/Friend/FriendListContent");
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var friends = new FriendListController((FriendListContentView)info.contentView!, friendListContent, this)
        {
            isChoice = true,
            exclusionFunc = friend => PartyManager.inst!.IsPartyMember(friend.inCharaNo),
            onClickBarEvent = friend =>
                PartyInviteWindowController.Create(Finish, friend.inCharaNo, friend.inCharaName, GetStringTable(FriendApplyUI11), frameWindowNavigation),
        };
        StartTask(friends.ContentUpdate());
    }

    // Closes all windows once an invitation has been sent.
    void Finish(bool isInvited)
    {
        if (isInvited && this.Exists())
            ShutDown();
    }
}
