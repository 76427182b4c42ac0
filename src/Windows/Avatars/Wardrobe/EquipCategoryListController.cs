using Equip;
using static StringTable.TableData;

/// <summary>List of the costume slots, one of which is chosen.</summary>
public class EquipCategoryListController : Component
{
    // Colours of costumes that are only picked, and of those that are worn. Elsewhere on linen backgrounds, the same colours mark improved
    // and unchanged values.
    static readonly Color picked = new(0.071f, 0.384f, 0.365f), worn = new(0.125f, 0.157f, 0.29f);

    readonly Dictionary<EquipSite, EquipCategoryCell> _cellList = [];
    EquipSite _currentEquipSite = EquipSite.None;

    [Bound] SceneObject _contentRoot = null!;

    public GameEvent<EquipSite> OnChangedValue { get; } = new();

    public EquipSite CurrentEquipSite
    {
        get => _currentEquipSite;
        set => SetCurrentEquip(value);
    }

    public void AddOrSet(EquipSite site, EquipData? equipData, bool emphasize) => AddOrSet(site, equipData?.itemElement, emphasize);

    /// <param name="site">The costume slot.</param>
    /// <param name="itemElement">Costume in it; null for none.</param>
    /// <param name="emphasize">Whether the costume is only picked, not worn yet.</param>
    public void AddOrSet(EquipSite site, ItemElement? itemElement, bool emphasize)
    {
        if (!_cellList.TryGetValue(site, out var cell))
        {
            cell = EquipCategoryCell.Create(ItemUtil.NameOfEquip(site), "", _contentRoot, () => SetCurrentEquip(site));
            _cellList[site] = cell;
        }
        cell.equipNameText.Value = itemElement?.jpName ?? StringTable.GetStringTable(AvatarChangeUI15);
        cell.equipNameText.Color = emphasize ? picked : worn;
    }

    public void SetEnable(EquipSite site, bool enable)
    {
        if (!_cellList.TryGetValue(site, out var cell))
            return;
        if (!enable)
            AddOrSet(site, (ItemElement?)null, emphasize: false);
        cell.button.Interactable = enable;
    }

    public virtual void SetCurrentEquip(EquipSite site)
    {
        if (!_cellList.TryGetValue(site, out var chosen))
            return;
        foreach (var cell in _cellList.Values)
            cell.Select(cell == chosen);
        _currentEquipSite = site;
        OnChangedValue.Raise(site);
    }
}
