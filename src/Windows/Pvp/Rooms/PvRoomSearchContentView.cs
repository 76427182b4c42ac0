/*
 * Holds the controls of the search page and the cells of the listed rooms, but no search logic.
 * The owner passes in handlers for the filter, the update button and the level range, and reads
 * the chosen values back through FilterIndex, LimitMin and LimitMax. Cells come from
 * CreateRoomCell and go through ReturnCell, which keep the text for an empty list in step with
 * _roomList.
 */
using static StringTable.TableData;

/// <summary>The page with the list of rooms and its filters.</summary>
public sealed class PvRoomSearchContentView : FrameContentViewAbstract
{
    [Bound] DropDown _filterDropDown = null!;
    [Bound] Button _updateButton = null!;
    [Bound] Text _updateButtonText = null!, _limitLevelText = null!, _noneCellText = null!, _ruleTypeText = null!, _roomListTitleText = null!;
    [Bound] ScrollView _roomScrollView = null!;
    [Bound] RangeInputField _limitRangeInput = null!;
    readonly List<PvRoomCell> _roomList = [];

    public int FilterIndex => _filterDropDown.Value;
    public int LimitMin => _limitRangeInput.Min;
    public int LimitMax => _limitRangeInput.Max;

    public void SettingFilter(Action onChanged, IEnumerable<string> labels)
    {
        _filterDropDown.ClearOptions();
        _filterDropDown.AddOptions(labels);
        // Adds a handler, so a second call on the same page would make both run. SettingLimitLevel
        // replaces its handler instead.
        _filterDropDown.OnValueChanged.Add(_ => onChanged());
    }

    public void OnClickUpdateButton(Action onClick, string title)
    {
        _updateButtonText.Value = title;
        _updateButton.OnClick.Add(onClick);
    }

    public void SettingLimitLevel(Action onEditEnd, int min, int max)
    {
        _limitRangeInput.SetRange(min, max);
        _limitRangeInput.OnEditEnd = onEditEnd;
    }

    public PvRoomCell CreateRoomCell()
    {
        var cell = PvRoomCell.Create(_roomScrollView.Content!.Object);
        _roomList.Add(cell);
        _noneCellText.Object.Active = false;
        return cell;
    }

    public void ClearRoomCell()
    {
        // Loops over a copy, because ReturnCell removes the cell from _roomList, and changing a
        // list during its own foreach throws an exception.
        foreach (var cell in _roomList.ToArray())
            ReturnCell(cell);
    }

    public void ReturnCell(PvRoomCell cell)
    {
        _roomList.Remove(cell);
        cell.Object.Destroy();
        // The text for an empty list returns only when the last cell is gone.
        _noneCellText.Object.Active = _roomList.Count == 0;
    }

    protected override void OnCreate()
    {
        _noneCellText.Object.Active = true;
        // The NPC is read once, when the page is created, so globalParam has to be set before the
        // window opens.
        _noneCellText.Value = PvEntryUtility.IsAutoRoomNpc(PvRoomNpcContext.globalParam.npcElement)
            ? StringTable.GetStringTable(PvRoomCreateUI46)
            : PvEntryUtility.WithAloneHint(PvRoomSearchUI47);
        _limitLevelText.Value = StringTable.GetStringTable(PvRoomCreateUI25);
        _ruleTypeText.Value = StringTable.GetStringTable(PvRoomSearchUI50);
        _roomListTitleText.Value = StringTable.GetStringTable(PvRoomSearchUI52);
    }
}
