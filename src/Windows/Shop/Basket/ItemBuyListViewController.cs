/// <summary>A list in which the player chooses one of several items that he does not own yet.</summary>
public abstract class ItemBuyListViewController<T> : Component
{
    const int MostCells = 8;

    IReadOnlyList<T> items = [];
    ItemCellDispData[] cellData = [];

    /// <summary>-1 when none is chosen.</summary>
    public int selectCellIndex { get; private set; } = -1;
    public int count => items.Count;
    public bool isSelect => selectCellIndex != -1;

    /// <summary>Told what the player chooses, also when it was chosen before.</summary>
    public Action<T>? onCell { get; set; }

    /// <summary>Told after the player himself has pressed a row.</summary>
    public Action<Button>? onPressed { get; set; }

    protected BasketData data { get; private set; } = null!;

    protected abstract SmartScrollController list { get; }

    public virtual void SetData(BasketData data) => this.data = data;

    public virtual bool SelectHeadCell() => SelectCell(0);

    public bool SelectCurrentCell() => SelectCell(selectCellIndex);

    public bool SelectTailCell() => SelectCell(count - 1);

    /// <summary>False when there is no such row.</summary>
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

    /// <summary>Reads anew what the rows tell: the player may have more or less than before.</summary>
    public void UpdateCells()
    {
        cellData = [.. items.Select(CellDataOf)];
        list.Reload();
    }

    protected abstract ItemCellDispData CellDataOf(T item);

    /// <summary>Called when a row shows something else than before.</summary>
    protected virtual void OnShowCell(SceneObject cell, T item) { }

    /// <summary>Shows other rows, of which none is chosen.</summary>
    protected void ShowItems(IReadOnlyList<T> items)
    {
        this.items = items;
        selectCellIndex = -1;
        UpdateCells();
        list.contentCount = items.Count;
        list.cellViewCount = Math.Min(items.Count, MostCells);
        list.Reload();
    }

    protected override void OnCreate() => list.onLoadCellEvent.Add((cell, index) =>
    {
        if (index >= cellData.Length)
            return;
        cellData[index].isSelect = index == selectCellIndex;
        cell.GetBelow<ItemCell>()!.SetInfo(cellData[index], pressed =>
        {
            SelectCell(index);
            onPressed?.Invoke(pressed.Button);
        });
        OnShowCell(cell, items[index]);
    });
}
