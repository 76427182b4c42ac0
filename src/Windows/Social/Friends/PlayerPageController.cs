using System.Collections;
using Friend;
using static PlayerSort.SortType;

namespace GELM;

/// <summary>Base class of pages that list players. Derived classes decide what a click on a player does.</summary>
public abstract class PlayerPageController
{
    /// <param name="contentView">Page to fill.</param>
    /// <param name="content">Players to list.</param>
    /// <param name="parentController">Window that contains the page.</param>
    /// <param name="noneText">Text for an empty list.</param>
    /// <param name="sortTypes">Orders to choose from; null for those of the list of friends.</param>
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

    /// <summary>Called when a row is clicked. Unless it is replaced, it opens the player's profile.</summary>
    public Action<PlayerListData> onClickBarEvent { get; set; }

    protected FriendListContentView contentView { get; }
    protected PlayerListContent content { get; }
    protected FrameWindowController parentController { get; }

    /// <summary>Loads the players again and shows them.</summary>
    public IEnumerator ContentUpdate()
    {
        yield return CommonUtilBase.WhileConnecting(content.UpdateInfo());
        Exclude();
        Redraw();
    }

    /// <summary>Removes players that do not belong on this page.</summary>
    protected virtual void Exclude() { }

    protected virtual void Redraw() => contentView.UpdateListView(content.Count);

    protected virtual CharacterDetailBarBase CreateBar(SceneObject parent) => CharacterDetailBarBase.Create(parent);

    protected virtual void UpdateBar(CharacterDetailBarBase row, PlayerListData player) => row.SetInfo(player);

    /// <summary>Creates a row with a button.</summary>
    /// <param name="parent">Parent object of the row.</param>
    /// <param name="text">Text on the button.</param>
    /// <param name="run">Action of the button. Afterwards the page is refreshed.</param>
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
