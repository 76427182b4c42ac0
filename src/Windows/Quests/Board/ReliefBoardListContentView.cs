/*
 * Shows rows that are cloned from a template and reused from one list to the next. SetData adds
 * clones only while there are too few, then fills and switches on the rows it needs. A click goes
 * from the row through OnClickBar to _onClickBar, which hands the row's Param to the listener.
 */
using static StringTable.TableData;

namespace GELM;

/// <summary>Page with the quest rooms in which help is wanted. If there are none, one row remains and says so.</summary>
public sealed class ReliefBoardListContentView : FrameContentViewAbstract
{
    [Bound] Text _updateButtonLabel = null!, _questLabel = null!, _memberLabel = null!, _leaderLabel = null!;
    [Bound] Button _updateButton = null!;
    [Bound] ScrollView _listScroll = null!;
    [Bound] ReliefBoardListBar _template = null!;
    readonly List<ReliefBoardListBar> _barInstanceList = [];

    public GameEvent onClickUpdate => _updateButton.OnClick;
    public GameEvent<ReliefBoardController.Param> _onClickBar { get; } = new();

    public void SetData(IReadOnlyList<ReliefBoardController.Param> paramList)
    {
        while (_barInstanceList.Count < Math.Max(paramList.Count, 1))
        {
            var bar = _template.Object.Clone(_listScroll.Content!.Object).Get<ReliefBoardListBar>()!;
            bar.onClick.Add(OnClickBar);
            _barInstanceList.Add(bar);
        }
        // Surplus rows are emptied and hidden, not destroyed: after five rooms, a list of two
        // leaves five rows, of which two are active.
        for (var i = 0; i < _barInstanceList.Count; i++)
        {
            var bar = _barInstanceList[i];
            bar.data = i < paramList.Count ? paramList[i] : null;
            bar.Object.Active = i < Math.Max(paramList.Count, 1);
        }
        _listScroll.VerticalNormalizedPosition = 1;
    }

    protected override void OnCreate()
    {
        _template.Object.Active = false;
        _updateButtonLabel.Value = StringTable.GetStringTable(RescueBoardUI2);
        _questLabel.Value = StringTable.GetStringTable(RescueBoardUI3);
        _memberLabel.Value = StringTable.GetStringTable(RescueBoardUI4);
        _leaderLabel.Value = StringTable.GetStringTable(RescueBoardUI5);
    }

    void OnClickBar(ReliefBoardListBar bar)
    {
        // The notice row has no data, so a click on it raises nothing.
        if (bar.data is { } row)
            _onClickBar.Raise(row);
    }
}
