/*
 * Keeps the cards of a player list page and passes their events on to the window. The window
 * creates each card and hands it over with AddCell, which puts it into the scroll area and
 * forwards its clicks. When another sort option is chosen, only an event is raised; the window
 * then clears the cards and adds them in the new order. The cards belong to this controller from
 * then on and are destroyed with it.
 */
using System.Globalization;
using static StringTable.TableData;

namespace GELM;

/// <summary>
/// Manages the cards of a player list. The window itself sorts the players, because it has their data, and then creates the cards again.
/// </summary>
public class PlayerListContentViewController : Component
{
    readonly List<PlayerListCellViewController> _cellControllerList = [];
    PlayerListContentView? _view;

    public GameEvent<PlayerListCellViewController> onClickCell { get; } = new();
    public GameEvent<int> onChangeSortType { get; } = new();

    public virtual int memberCount { get; set; } = 2;

    public virtual PlayerListContentView view
    {
        get => _view.Exists() ? _view : _view = Get<PlayerListContentView>()!;
        set => _view = value;
    }

    /// <summary>
    /// This is the live list, which changes with AddCell and ClearCellAll. The array below is a new
    /// copy at each read, so it can be looped over while cards are added or cleared.
    /// </summary>
    public List<PlayerListCellViewController> cellControllerList => _cellControllerList;
    public PlayerListCellViewController[] cellControllerArray => [.. _cellControllerList];

    public virtual bool interactiveSort { get => view.sortSelect.Interactable; set => view.sortSelect.Interactable = value; }
    public virtual bool enableSort { get => view.sortArea.Active; set => view.sortArea.Active = value; }
    public virtual bool enableMemberCount { get => view.memberCountArea.Active; set => view.memberCountArea.Active = value; }

    public static PlayerListContentViewController Create() =>
        UIUtil.CreateUI("GELM/Player/PlayerListContentView").GetOrAdd<PlayerListContentViewController>();

    protected override void OnStart()
    {
        view.sortLabel.Value = StringTable.GetStringTable(SortTitle);
        view.memberCountLabel.Value = StringTable.GetStringTable(GuildRecruitListBarlUI2);
        view.sortSelect.OnValueChanged.Add(OnChangeSortSelect);
    }

    protected override void OnDestroy() => ClearCellAll();

    /// <summary>Adds options to the existing sort options.</summary>
    public virtual void SetSortLabels(IEnumerable<string> labels)
    {
        // A second call appends its labels after the first ones, so the indices passed to
        // onChangeSortType continue from there.
        view.sortSelect.AddOptions(labels);
        enableSort = true;
    }

    public virtual void SetMemberCount(int max, int current)
    {
        view.maxMemberCountText.Value = max.ToString(CultureInfo.InvariantCulture);
        view.currentMemberCountText.Value = current.ToString(CultureInfo.InvariantCulture);
        enableMemberCount = true;
    }

    public virtual void AddCell(PlayerListCellViewController cell)
    {
        cell.onClick.Add(onClickCell.Raise);
        // Without keeping the world position, the card takes its place relative to the list.
        cell.Object.SetParent(view.contentArea.Object, keepWorld: false);
        _cellControllerList.Add(cell);
    }

    public virtual void ClearCellAll()
    {
        foreach (var cell in _cellControllerList)
        {
            // A card may already have been destroyed elsewhere, while its entry is still in the
            // list.
            if (cell.Exists())
                cell.Object.Destroy();
        }
        _cellControllerList.Clear();
    }

    protected virtual void OnChangeSortSelect(int value) => onChangeSortType.Raise(value);
}
