namespace GELM.Quest;

/// <summary>Fills a column of the quest window, and marks the row that the window has chosen.</summary>
public abstract class QuestListViewControllerAbstract<TRow, TCell> : Component where TCell : QuestCellViewControllerAbstract, new()
{
    const int MostCells = 25;

    QuestListView? _contentView;
    int selectedIndex;

    public QuestListView contentView => _contentView ??= Get<QuestListView>()!;

    /// <summary>Button of the chosen row; null if it is not visible.</summary>
    public Button? chosenButton => contentView.smartScrollController.CellByIndex(selectedIndex)?.Get<QuestCellView>()?.cellButton;

    /// <summary>Raised with the index of the pressed row. The window decides what happens.</summary>
    public GameEvent<int> onSelectCell { get; } = new();

    protected List<TRow> rows { get; private set; } = [];

    protected abstract StringTable.TableData title { get; }

    /// <summary>Updates all visible rows.</summary>
    public void UpdateContent() => contentView.smartScrollController.Reload();

    public void SetSelectImage(int index)
    {
        selectedIndex = index;
        UpdateContent();
    }

    /// <summary>Sets the control that keys and gamepad reach to the right of the rows.</summary>
    /// <param name="isConfirmed">Whether the confirm key leads there as well.</param>
    public void LeadTo(Selectable? next, bool isConfirmed = true)
    {
        foreach (var cell in contentView.smartScrollController.cellViewList)
        {
            var button = cell.Get<QuestCellView>()!.cellButton;
            button.Navigation.Right = next;
            button.Get<PressedByFocus>()?.next = isConfirmed ? null : button;
        }
    }

    /// <summary>Button of a visible row.</summary>
    public Button CellOf(int index) => contentView.smartScrollController.CellByIndex(index)!.Get<QuestCellView>()!.cellButton;

    public void SelectCell(int index) => onSelectCell.Raise(index);

    protected abstract void Fill(TCell cell, TRow row, int index);

    protected void SetRows(List<TRow> rows)
    {
        this.rows = rows;
        var list = contentView.smartScrollController;
        list.contentCount = rows.Count;
        list.cellViewCount = Math.Min(rows.Count, MostCells);
        list.UpdateLayout();
        if (rows.Count > 0)
            UpdateContent();
    }

    protected void ScrollTo(int index)
    {
        if (index >= 0)
            contentView.smartScrollController.SetPosition(index);
    }

    protected override void OnCreate()
    {
        contentView.titleLabel.Value = StringTable.GetStringTable(title);
        contentView.smartScrollController.onLoadCellEvent.Add(OnLoadCell);
    }

    void OnLoadCell(SceneObject cell, int index)
    {
        // Ignores rows that no longer exist: after the list has become shorter, it may still ask for them while it scrolls.
        if (index >= rows.Count)
            return;
        var controller = cell.GetOrAddComponent<TCell>();
        Fill(controller, rows[index], index);
        controller.contentView.isSelected = index == selectedIndex;
        // Keys and gamepad come back to the chosen row. The row may show another item after scrolling.
        if (cell.GetAbove<ScrollView>() is { } list && cell.Get<QuestCellView>()!.cellButton is var button && (index == selectedIndex || list.ChosenRow == button))
            list.ChosenRow = index == selectedIndex ? button : null;
    }
}
