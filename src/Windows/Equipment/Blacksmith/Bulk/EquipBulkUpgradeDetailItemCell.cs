namespace GELM;

/// <summary>A thing, and the place at which its turn comes.</summary>
public sealed class EquipBulkUpgradeDetailItemCell : Component
{
    const float ExcludedAlpha = 0.3f;

    [Bound] GroupState _contentsCanvasGroup = null!;
    [Bound] Text _priorityIndexText = null!;

    [field: Bound] public ItemCell itemCell { get; } = null!;

    /// <param name="priority">Its place, from 1 on.</param>
    /// <param name="isExcluded">Whether nothing will happen to it.</param>
    /// <param name="data">The thing.</param>
    /// <param name="infoType">The number beside it.</param>
    /// <param name="onClick">What a click does.</param>
    public void SetData(int priority, bool isExcluded, ItemCellDispData data, ItemCell.InfoType infoType, Action onClick)
    {
        _contentsCanvasGroup.Alpha = isExcluded ? ExcludedAlpha : 1;
        _priorityIndexText.Value = $"{priority}";
        itemCell.SetInfo(data, infoType, _ => onClick());
    }
}
