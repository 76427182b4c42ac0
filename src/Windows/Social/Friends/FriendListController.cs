using Friend;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists the player's friends. Other windows also use it to let the player choose one.</summary>
public sealed class FriendListController(FriendListContentView view, FriendListContent friends, FrameWindowController window)
    : PlayerPageController(view, friends, window, ChatWindowUI25)
{
    /// <summary>Filter for friends to leave out.</summary>
    public Predicate<PlayerListData>? exclusionFunc { get; set; }

    /// <summary>Whether the player is choosing a friend. The buttons that remove friends are hidden then.</summary>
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
