using System.Collections;
using Friend;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the player choose a friend whom he takes along.</summary>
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

    // An invitation is all that the player came for.
    void Finish(bool isInvited)
    {
        if (isInvited && this.Exists())
            ShutDown();
    }
}
