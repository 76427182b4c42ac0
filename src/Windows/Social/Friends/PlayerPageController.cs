using System.Collections;
using Friend;
using static PlayerSort.SortType;

namespace GELM;

/// <summary>Lists players on a page, and says what clicks on them do.</summary>
public abstract class PlayerPageController
{
    /// <param name="contentView">The page.</param>
    /// <param name="content">The players.</param>
    /// <param name="parentController">The window.</param>
    /// <param name="noneText">What is said when there are none.</param>
    /// <param name="sortTypes">The orders that make sense here; without them, those of friends.</param>
    protected PlayerPageController(FriendListContentView contentView, PlayerListContent content, FrameWindowController parentController,
        StringTable.TableData noneText, PlayerSort.SortType[]? sortTypes = null)
    {
        sortTypes ??= [ENTRY, LAST_LOGIN, LV_ASCENDING, LV_DESCENDING, NAME, JOB];
        this.contentView = contentView;
        this.content = content;
        this.parentController = parentController;
        onClickBarEvent = player => ProfileWindowController.Create(player.inCharaNo, navi: parentController.frameWindowNavigation);
        contentView.NoneContentText = StringTable.GetStringTable(noneText);
        contentView.PullDownMenu.AddOptions(PlayerSort.ConvertTypesToNames(sortTypes));
        if (!sortTypes.Contains(content.CurrentSortID))
            content.Sort(sortTypes[0]);
        contentView.PullDownMenu.SetSilently(Array.IndexOf(sortTypes, content.CurrentSortID));
        contentView.PullDownMenu.OnValueChanged.Add(option =>
        {
            content.Sort(sortTypes[option]);
            Redraw();
            contentView.ScrollReset();
        });
        contentView.CreateBarFunc = parent =>
        {
            var row = CreateBar(parent);
            row.OnClickBar.Add(index => onClickBarEvent(content[index]));
            return row.Object;
        };
        contentView.UpdateBarFunc = (bar, index) =>
        {
            var row = bar.Get<CharacterDetailBarBase>()!;
            row.ContentID = index;
            UpdateBar(row, content[index]);
        };
    }

    /// <summary>What a click on a row does. Usually it opens the player's profile.</summary>
    public Action<PlayerListData> onClickBarEvent { get; set; }

    protected FriendListContentView contentView { get; }
    protected PlayerListContent content { get; }
    protected FrameWindowController parentController { get; }

    /// <summary>Asks the server again, and shows what it says.</summary>
    public IEnumerator ContentUpdate()
    {
        yield return CommonUtilBase.WhileConnecting(content.UpdateInfo());
        Exclude();
        Redraw();
    }

    /// <summary>Leaves out whom the page does not want.</summary>
    protected virtual void Exclude() { }

    protected virtual void Redraw() => contentView.UpdateListView(content.Count);

    protected virtual CharacterDetailBarBase CreateBar(SceneObject parent) => CharacterDetailBarBase.Create(parent);

    protected virtual void UpdateBar(CharacterDetailBarBase row, PlayerListData player) => row.SetInfo(player);

    /// <summary>Makes rows with a button.</summary>
    /// <param name="parent">Where the row goes.</param>
    /// <param name="text">What the button says.</param>
    /// <param name="run">What it does. Afterwards the page is read anew.</param>
    protected CharacterDetailBarBase CreateBar(SceneObject parent, StringTable.TableData text, Func<PlayerListData, IEnumerator> run)
    {
        var row = CharacterDetailBarWithButton.Create(parent);
        row.GenericButtonText = StringTable.GetStringTable(text);
        row.OnClickGenericButton.Add(index => parentController.StartTask(Run(content[index])));
        return row;

        IEnumerator Run(PlayerListData player)
        {
            yield return run(player);
            if (contentView.Exists())
                yield return ContentUpdate();
        }
    }
}
