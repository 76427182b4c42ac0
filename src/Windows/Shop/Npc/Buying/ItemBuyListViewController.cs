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

    /// <summary>Told after the player himself has pressed a row.</summary>
    public Action<Button>? onPressed { get; set; }

    protected abstract SmartScrollController list { get; }

    protected abstract ItemCellDispData CellDataOf(T item);

    /// <summary>Told what the player chooses, also when it was chosen before.</summary>
    protected abstract void OnSelect(T item);

    /// <summary>False when there is no such row.</summary>
    public bool SelectCell(int index)
    {
        if (index < 0 || index >= items.Count)
            return false;
        selectCellIndex = index;
        list.Reload();
        OnSelect(items[index]);
        return true;
    }

    public void ReleaseSelectCell()
    {
        if (!isSelect)
            return;
        selectCellIndex = -1;
        list.Reload();
    }

    /// <summary>Shows other rows, of which none is chosen.</summary>
    protected void ShowItems(IReadOnlyList<T> items)
    {
        (this.items, selectCellIndex) = (items, -1);
        UpdateCells();
        list.contentCount = items.Count;
        list.cellViewCount = Math.Min(items.Count, MostCells);
        list.Reload();
    }

    /// <summary>Reads anew what the rows tell.</summary>
    protected void UpdateCells()
    {
        cellData = [.. items.Select(CellDataOf)];
        list.Reload();
    }

    protected override void OnCreate() => list.onLoadCellEvent.Add((cell, index) =>
    {
        if (index >= cellData.Length)
            return;
        cellData[index].isSelect = index == selectCellIndex;
        cell.Get<ItemCell>()!.SetInfo(cellData[index], ItemCell.InfoType.buy, pressed =>
        {
            SelectCell(index);
            onPressed?.Invoke(pressed.Button);
        });
    });
}
