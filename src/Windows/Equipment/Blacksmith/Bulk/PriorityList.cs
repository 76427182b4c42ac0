namespace GELM;

/// <summary>
/// List of items in the order in which they are processed. The player chooses one to see its details, and moves it up or down.
/// </summary>
public sealed class PriorityList : Component
{
    const int MostCells = 8;

    [Bound] SmartScrollController _scrollController = null!;
    [Bound] Button _priorityUpButton = null!, _priorityDownButton = null!;
    [Bound] Text _priorityUpButtonText = null!, _priorityDownButtonText = null!;

    int count, selectedIndex;

    /// <summary>Provides the content of a row, and whether its item is left out of this bulk upgrade.</summary>
    public Func<int, (ItemCellDispData data, bool isExcluded)> load { get; set; } = null!;

    /// <summary>Called with the chosen row, also when its content has changed.</summary>
    public Action<int>? onSelect { get; set; }

    /// <summary>Moves an item from one row to another.</summary>
    public Action<int, int>? onMove { get; set; }

    public ItemCell.InfoType infoType { get; set; }

    public void SetButtonTexts(string up, string down)
    {
        _priorityUpButtonText.Value = up;
        _priorityDownButtonText.Value = down;
    }

    /// <summary>Shows a number of rows and chooses the first.</summary>
    public void Show(int count)
    {
        this.count = count;
        _scrollController.contentCount = count;
        _scrollController.cellViewCount = Math.Min(count, MostCells);
        _scrollController.scrollRect.VerticalNormalizedPosition = 1;
        Select(0);
    }

    /// <summary>Updates all rows and keeps the chosen one.</summary>
    public void ReDisplay() => Select(selectedIndex);

    protected override void OnCreate()
    {
        _scrollController.onLoadCellEvent.Add(LoadCell);
        _priorityUpButton.OnClick.Add(() => Move(-1));
        _priorityDownButton.OnClick.Add(() => Move(1));
    }

    void LoadCell(SceneObject cell, int index)
    {
        if (index >= count)
            return;
        var (data, isExcluded) = load(index);
        data.isSelect = index == selectedIndex;
        var row = cell.Get<EquipBulkUpgradeDetailItemCell>()!;
        row.SetData(index + 1, isExcluded, data, infoType, () => Select(index));
        row.itemCell.Button.GetOrAddComponent<PressedByFocus>();
    }

    void Select(int index)
    {
        selectedIndex = index;
        _priorityUpButton.Interactable = index > 0;
        _priorityDownButton.Interactable = index < count - 1;
        onSelect?.Invoke(index);
        _scrollController.Reload();
    }

    void Move(int way)
    {
        onMove?.Invoke(selectedIndex, selectedIndex + way);
        Select(selectedIndex + way);
    }
}
