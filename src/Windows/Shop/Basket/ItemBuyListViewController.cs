/// <summary>Base class of lists from which the player chooses an item to buy or to put back.</summary>
public abstract class ItemBuyListViewController<T> : Component
{
    const int MostCells = 8;

    IReadOnlyList<T> items = [];
    ItemCellDispData[] cellData = [];

    /// <summary>Index of the chosen row; -1 for none.</summary>
    public int selectCellIndex { get; private set; } = -1;
    public int count => items.Count;
    public bool isSelect => selectCellIndex != -1;

    /// <summary>Called when a row is chosen, even if it was chosen already.</summary>
    public Action<T>? onCell { get; set; }

    /// <summary>Called after the player has clicked a row, but not if code has chosen it.</summary>
    public Action<Button>? onPressed { get; set; }

    /// <summary>Called whenever a row shows another item, to connect the row with the buttons beside the list.</summary>
    public Action<Button>? onShowRow { get; set; }

    /// <summary>
    /// Whether moving to a row with keys or gamepad also chooses it, so that the details always belong to that row. Without details, choosing
    /// a row would move its item to the other list.
    /// </summary>
    public Func<bool>? choosesByFocus { get; set; }

    protected BasketData data { get; private set; } = null!;

    protected abstract SmartScrollController list { get; }

    public virtual void SetData(BasketData data) => this.data = data;

    public virtual bool SelectHeadCell() => SelectCell(0);

    public bool SelectCurrentCell() => SelectCell(selectCellIndex);

    public bool SelectTailCell() => SelectCell(count - 1);

    /// <summary>Chooses a row; returns false if there is no such row.</summary>
    public bool SelectCell(int index)
    {
        if (index < 0 || index >= items.Count)
            return false;
        selectCellIndex = index;
        list.Reload();
        onCell?.Invoke(items[index]);
        return true;
    }

    public void ReleaseSelectCell()
    {
        if (!isSelect)
            return;
        selectCellIndex = -1;
        list.Reload();
    }

    /// <summary>Refreshes the texts of all rows after a purchase, because prices are marked by what the player can pay.</summary>
    public virtual void Refresh() => UpdateCells();

    void UpdateCells()
    {
        cellData = [.. items.Select(CellDataOf)];
        list.Reload();
    }

    protected abstract ItemCellDispData CellDataOf(T item);

    /// <summary>Called whenever a row shows another item.</summary>
    protected virtual void OnShowCell(SceneObject cell, T item) { }

    /// <summary>Replaces the items of the list and clears the selection.</summary>
    protected void ShowItems(IReadOnlyList<T> items)
    {
        this.items = items;
        selectCellIndex = -1;
        UpdateCells();
        list.contentCount = items.Count;
        list.cellViewCount = Math.Min(items.Count, MostCells);
        list.Reload();
    }

    protected override void OnUpdate()
    {
        if (CanvasManager.instance.isButtonMode && EventSystem.Current?.Selected?.Get<ItemCell>() is { } cell
            && Array.IndexOf(cellData, cell.Data) is >= 0 and var index && index != selectCellIndex && choosesByFocus?.Invoke() == true)
            SelectCell(index);
    }

    protected override void OnCreate() => list.onLoadCellEvent.Add((cell, index) =>
    {
        if (index >= cellData.Length)
            return;
        cellData[index].isSelect = index == selectCellIndex;
        var row = cell.GetBelow<ItemCell>()!;
        row.SetInfo(cellData[index], pressed =>
        {
            SelectCell(index);
            onPressed?.Invoke(pressed.Button);
        });
        // Lets arrows and the back key return to the chosen item from its buttons.
        if (index == selectCellIndex || list.scrollRect.ChosenRow == row.Button)
            list.scrollRect.ChosenRow = index == selectCellIndex ? row.Button : null;
        onShowRow?.Invoke(row.Button);
        OnShowCell(cell, items[index]);
    });
}
