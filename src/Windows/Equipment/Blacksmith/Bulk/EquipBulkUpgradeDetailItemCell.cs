namespace GELM;

/// <summary>Row for an item, with its position in the order.</summary>
public sealed class EquipBulkUpgradeDetailItemCell : Component
{
    const float ExcludedAlpha = 0.3f;

    [Bound] GroupState _contentsCanvasGroup = null!;
    [Bound] Text _priorityIndexText = null!;

    [field: Bound] public ItemCell itemCell { get; } = null!;

    /// <param name="priority">Position in the order, from 1 on.</param>
    /// <param name="isExcluded">Whether the item is left out this time.</param>
    /// <param name="data">The item.</param>
    /// <param name="infoType">Kind of number that is shown beside it.</param>
    /// <param name="onClick">Called when the row is clicked.</param>
    public void SetData(int priority, bool isExcluded, ItemCellDispData data, ItemCell.InfoType infoType, Action onClick)
    {
        _contentsCanvasGroup.Alpha = isExcluded ? ExcludedAlpha : 1;
        _priorityIndexText.Value = $"{priority}";
        itemCell.SetInfo(data, infoType, _ => onClick());
    }
}
