/*
 * Shows players in cells that are filled on demand. Sorting reorders displayIndexes and leaves
 * allItems alone, and OnLoadCell goes through displayIndexes to find the player for a row. The
 * page adds its own click action in onLoadCellEvent.
 */
using static SystemExtension.GameNumber.Extension;
using static StringTable.TableData;

namespace GELM;

/// <summary>A sorted list of any number of players.</summary>
public sealed class PlayerList : ListCellViewAbstract<int, PlayerListData>
{
    /// <summary>
    /// Setting this does not reorder anything by itself; it counts from the next Sort.
    /// </summary>
    public PlayerSort.SortType sortType { get; set; }

    /// <summary>Called when a row shows another player, so that the page can set the action for a click on this row.</summary>
    public Action<PlayerListCommandCellView, PlayerListData>? onLoadCellEvent { get; set; }

    protected override void Sort()
    {
        // With displayIndexes 2, 0, 1 the first row shows allItems[2]. Array.Sort is not stable,
        // so players who compare as equal may change places.
        if (sortType != PlayerSort.SortType.None)
            Array.Sort(displayIndexes, (a, b) => PlayerSort.Sort(sortType, allItems[a], allItems[b]));
    }

    protected override void OnLoadCell(SceneObject cell, int index)
    {
        var view = cell.Get<PlayerListCommandCellView>()!;
        var player = allItems[displayIndexes[index]];
        // Cleared before onLoadCellEvent adds the new action, or a cell used before would still
        // act for its former player.
        view.button.OnClick.Clear();
        view.degreeIconImage.Object.Active = false;
        view.commentAreaObj.Active = false;
        view.nameText.Value = Markup.Escape(player.inCharaName);
        view.idText.Value = StringTable.GetStringTable(CharacterBarUI4, player.inCharaNo.DigitText());
        view.levelText.Value = StringTable.GetStringTable(CharacterBarUI1, player.inLevel);
        view.jobText.Value = GlobalResources.instance.jobData.FindByJobID(player.inJobNo)?.name ?? "";
        view.loginText.Value = GuildUtil.GetLoginStatus(player.inLogined, player.autohunt_flag, player.login_date);
        onLoadCellEvent?.Invoke(view, player);
        // Ends the picture load of the former player, which could otherwise finish late and show
        // the wrong face. It comes after onLoadCellEvent, so tasks a handler starts on this view
        // are stopped too.
        view.StopAllTasks();
        view.StartTask(view.profileIconLoader.LoadPlayerIconImage(player.cdn_dir, isForce: false, player.inCharaNo));
    }

    protected override void OnUnLoadCell(SceneObject cell, int index) { }

    protected override bool IsFiltering(PlayerListData item) => false;

    protected override int GetKey(PlayerListData item) => item.inCharaNo;
}
