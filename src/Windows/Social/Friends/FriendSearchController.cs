using Friend;
using static PlayerSort.SortType;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lists players nearby, to whom the player can send a friend request.</summary>
public sealed class FriendSearchController : PlayerPageController
{
    public FriendSearchController(FriendSearchContentView contentView, FriendSearchContent content, FrameWindowController parentController)
        : base(contentView, content, parentController, FriendSearchUI7, [NAME, JOB, LV_ASCENDING, LV_DESCENDING]) =>
        // Filters with each letter. If the list only changed when a row is pressed, that press would be for another row.
        contentView.keyWordInputField.OnValueChanged.Add(keyword =>
        {
            content.FilterdCharacterList(keyword);
            Redraw();
        });

    protected override void Redraw()
    {
        contentView.NoneContentText = ((FriendSearchContent)content).noneText;
        base.Redraw();
    }

    // In dungeons and battles the list also contains friends, who get no button for a request.
    protected override void UpdateBar(CharacterDetailBarBase row, PlayerListData player)
    {
        base.UpdateBar(row, player);
        var button = (CharacterDetailBarWithButton)row;
        button.HasGenericButton = !GameSystem.inst.friendDatas.IsFriend(player.inCharaNo);
        button.IsShaded = FriendManager.HasOpenQuestion(player.inCharaNo);
    }

    protected override CharacterDetailBarBase CreateBar(SceneObject parent) => CreateBar(parent, FriendApplyUI5,
        player => FriendApplyWindowController.Open(player.inCharaNo, player.inCharaName, parentController.frameWindowNavigation));
}
