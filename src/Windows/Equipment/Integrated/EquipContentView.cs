/*
 * Holds the controls of the equipment page and a few helpers that fill them, while
 * EquipContentViewController decides what they show. Category rows are created at run time by
 * copying a template, whereas the eight slot cells are fixed and found by index. The slot area,
 * the equipment sets and the orb case are separate areas of the page, and the controller switches
 * between them.
 */
using GELM.Preview;

namespace GELM.IntegrateEquip;

/// <summary>Page on which players see and change what their character wears.</summary>
public sealed class EquipContentView : FrameContentViewAbstract
{
    [Bound] EquipCategoryCell _categoryCell = null!;
    [Bound] SceneObject _categoryBlank = null!;
    [Bound] EquipItemCell _equipItemCellLT = null!, _equipItemCellCT = null!, _equipItemCellRT = null!, _equipItemCellLC = null!,
        _equipItemCellRC = null!, _equipItemCellLB = null!, _equipItemCellCB = null!, _equipItemCellRB = null!;
    [Bound] SceneObject _capacityArea = null!;
    [Bound] Text _capacityCurrent = null!, _capacityMax = null!;
    [Bound] Color _fullColor, _roomColor;

    /// <summary>
    /// Filled on the first read of equipItemCells. That read must come after the fields are bound,
    /// because the array keeps the references it finds at that moment.
    /// </summary>
    EquipItemCell[]? _equipItemCells;

    [field: Bound] public ScrollView categoryScrollRect { get; } = null!;
    [field: Bound] public Text playerRankText { get; } = null!;
    [field: Bound] public SceneObject equipEditView { get; } = null!;
    [field: Bound] public EquipSetViewController equipSetViewController { get; } = null!;
    [field: Bound] public EquipOrbCaseViewController equipOrbCaseViewController { get; } = null!;

    /// <summary>Cells in the order of <see cref="CellPosition"/>.</summary>
    public EquipItemCell[] equipItemCells => _equipItemCells ??=
    [
        _equipItemCellLT, _equipItemCellCT, _equipItemCellRT, _equipItemCellLC, _equipItemCellRC, _equipItemCellLB, _equipItemCellCB, _equipItemCellRB,
    ];

    [field: Bound] public Button buffStatusButton { get; } = null!;
    [field: Bound] public Text buffStatusButtonText { get; } = null!;
    [field: Bound] public Button recommendButton { get; } = null!;
    [field: Bound] public Text recommendButtonText { get; } = null!;
    [field: Bound] public Button allStripButton { get; } = null!;
    [field: Bound] public Text allStripButtonText { get; } = null!;
    [field: Bound] public SceneObject avatarViewerArea { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public SceneObject petViewerArea { get; } = null!;
    [field: Bound] public PetViewer petViewer { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text nameText { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    [field: Bound] public EquipValueView valueView { get; } = null!;
    [field: Bound] public Button equipButton { get; } = null!;
    [field: Bound] public Text equipButtonText { get; } = null!;
    [field: Bound] public Button unEquipButton { get; } = null!;
    [field: Bound] public Text unEquipButtonText { get; } = null!;
    [field: Bound] public Button equipUpgradeButton { get; } = null!;
    [field: Bound] public Text equipUpgradeButtonText { get; } = null!;

    /// <summary>
    /// AddCategoryCell appends here, and StepTab walks through this order, so rows must be added in
    /// the order in which the player should step through them.
    /// </summary>
    public List<EquipCategoryCell> categoryCells { get; } = [];

    /// <summary>
    /// ActiveInHierarchy also skips cells whose parent is hidden. If no slot cell is visible, the
    /// focus goes to the save button of the first equipment set, or nowhere if there are no sets.
    /// </summary>
    public override Selectable? firstControl =>
        Array.Find(equipItemCells, cell => cell.Object.ActiveInHierarchy)?.button ?? equipSetViewController.cellList.FirstOrDefault()?.equipSaveButton;

    /// <summary>
    /// Copies the template and fills it from the metadata of the group. No click handler is
    /// attached here, so the caller has to add one to the button of the returned cell.
    /// </summary>
    public EquipCategoryCell AddCategoryCell(EquipGroup group)
    {
        var meta = META.ToMeta(group);
        var cell = _categoryCell.AddCopy();
        cell.equipGroup = group;
        cell.title.Value = StringTable.GetStringTable(meta.nameKey);
        SpritePackManager.instance.GetSprite(cell.icon, SpritePackManager.AtlasType.Icon, meta.iconName);
        categoryCells.Add(cell);
        return cell;
    }

    public void AddCategoryBlank() => _categoryBlank.AddCopy();

    public void SetCapacityCount(int current, int max)
    {
        // A group without a capacity may have hidden the area before, so it is shown again here.
        _capacityArea.Active = true;
        _capacityCurrent.Value = $"{current}";
        _capacityMax.Value = $"{max}";
        // Reaching the maximum already counts as full: 9 of 10 gets the color for free room, 10 of
        // 10 the color for full.
        _capacityCurrent.Color = current < max ? _roomColor : _fullColor;
    }

    public void HideCapacityCount() => _capacityArea.Active = false;
}
