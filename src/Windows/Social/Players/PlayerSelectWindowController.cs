using System.Collections;
using static PlayerSort.SortType;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window in which the player chooses several friends.</summary>
public sealed class PlayerSelectWindowController : FrameWindowController
{
    static readonly PlayerSort.SortType[] sortTypes = [ENTRY, LAST_LOGIN, NAME, LV_ASCENDING, LV_DESCENDING, JOB];

    int selectNum;

    /// <summary>Called with the chosen friends, in the order in which they were chosen.</summary>
    public Action<List<PlayerListData>>? resultFunc { get; set; }

    public override string frameTitle => GetStringTable(MailMakeUI37);

    /// <param name="selectNum">Highest number of friends that can be chosen.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static PlayerSelectWindowController Create(int selectNum, FrameWindowNavigation? navigation)
    {
        var window = Create<PlayerSelectWindowController>(navigation);
        window.selectNum = selectNum;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        AddCategory(0, "", PlayerSelectContentView.Path);
        SelectCategoryById(0);
        yield break;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var view = (PlayerSelectContentView)info.contentView!;
        view.messageText.Value = GetStringTable(MailMakeUI39, selectNum);
        view.sortDropDown.AddOptions(PlayerSort.ConvertTypesToNames(sortTypes));
        view.sortDropDown.OnValueChanged.Add(index =>
        {
            view.targetList.sortType = sortTypes[index];
            view.targetList.UpdateContent();
        });
        view.decideButton.OnClick.Add(() =>
        {
            resultFunc?.Invoke([.. view.selectedList.Items]);
            Close();
        });
        view.targetList.Initialize();
        view.selectedList.Initialize();
        view.targetList.onLoadCellEvent = (cell, player) => cell.button.OnClick.Add(() =>
        {
            if (view.selectedList.Count >= selectNum)
                return;
            Move(player, view.targetList, view.selectedList);
            // Otherwise, the next press would put back the last of them.
            if (view.selectedList.Count == selectNum)
                CanvasManager.instance.LeadTo(view.decideButton);
        });
        view.selectedList.onLoadCellEvent = (cell, player) => cell.button.OnClick.Add(() => Move(player, view.selectedList, view.targetList));
        view.targetList.AddRangeItem(PlayerListData.Convert(GameSystem.inst.friendDatas.friendInfos));
        // The text for players without friends must not appear just because all of them have been chosen.
        if (view.targetList.Count > 0)
            view.targetList.noneText.Value = "";
        view.targetList.sortType = ENTRY;
        view.targetList.UpdateContent();
        view.selectedList.UpdateContent();
    }

    static void Move(PlayerListData player, PlayerList from, PlayerList to)
    {
        from.RemoveItem(player);
        to.AddItem(player);
        from.UpdateContent();
        to.UpdateContent();
    }
}

/// <summary>The page with two lists: all friends, and the chosen ones.</summary>
public sealed class PlayerSelectContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/Friend/PlayerList/PlayerSelectContentView";

    [Bound] public PlayerList targetList = null!, selectedList = null!;
    [Bound] public DropDown sortDropDown = null!;
    [Bound] public Button decideButton = null!;
    [Bound] public Text messageText = null!;
}
