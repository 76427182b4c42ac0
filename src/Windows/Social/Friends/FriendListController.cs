using Friend;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the friends. Other windows let one of them be chosen by giving the rows something else to do.</summary>
public sealed class FriendListController(FriendListContentView view, FriendListContent friends, FrameWindowController window)
    : PlayerPageController(view, friends, window, ChatWindowUI25)
{
    /// <summary>Leaves out friends for whom it says yes.</summary>
    public Predicate<PlayerListData>? exclusionFunc { get; set; }

    /// <summary>Whether one of them is to be chosen for something. Nobody is removed beside that.</summary>
    public bool isChoice { get; init; }

    protected override void Exclude()
    {
        if (exclusionFunc is null)
            return;
        content.ExceptForAll(exclusionFunc);
        contentView.NoneContentText = GameSystem.inst.friendDatas.FriendNum > 0 ? NoFriendCanCome : GetStringTable(ChatWindowUI25);
    }

    protected override void Redraw()
    {
        base.Redraw();
        contentView.FriendCountText = $"{GetStringTable(FriendMenuUI4)}: {GameSystem.inst.friendDatas.FriendNum}/{FriendManager.FRIEND_MEMBER_MAX}";
    }

    protected override CharacterDetailBarBase CreateBar(SceneObject parent) => isChoice ? base.CreateBar(parent)
        : CreateBar(parent, FriendRemoveUI8, friend => GameSystem.inst.friendDatas.RemoveTask(friend.inCharaNo, friend.inCharaName));
}
