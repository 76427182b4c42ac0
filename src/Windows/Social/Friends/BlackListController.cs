/*
 * Lists blocked players with their number and the limit, and lets the player unblock each of them.
 * The constructor gives the base class the content and the possible orders. Pressing a bar opens
 * that player's profile with just two categories, while the extra button made in CreateBar runs
 * Forgive.
 */
using System.Collections;
using Friend;
using static GELM.ProfileWindowController.CategoryType;
using static PlayerSort.SortType;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The list of blocked players, who can be unblocked here.</summary>
public sealed class BlackListController : PlayerPageController
{
    public BlackListController(FriendListContentView view, BlackListContent players, FrameWindowController window)
        : base(view, players, window, BlackListMainUI5, [ENTRY, LV_ASCENDING, LV_DESCENDING, NAME, JOB]) =>
        onClickBarEvent = player => ProfileWindowController.Create(player.inCharaNo, showCategories: [Profile, Functuins], navi: window.frameWindowNavigation);

    protected override void Redraw()
    {
        base.Redraw();
        contentView.FriendCountText = $"{GetStringTable(BlackListMainUI3)}: {content.Count}/{GameSystem.inst.blackListDatas.BlackListMax}";
    }

    protected override CharacterDetailBarBase CreateBar(SceneObject parent) => CreateBar(parent, BlackListOtherUI5, Forgive);

    static IEnumerator Forgive(PlayerListData player)
    {
        // Changes only when the dialog reports a yes, so a dialog that ends without an answer
        // leaves the player blocked.
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(BlackListMainUI8), GetStringTable(BlackListMainUI9, Markup.Escape(player.inCharaName)),
            GetStringTable(BlackListOtherUI5), GetStringTable(BlackListOtherUI6));
        if (isSure)
            yield return BlackListDatas.RemoveTask(player.inCharaNo);
    }
}
