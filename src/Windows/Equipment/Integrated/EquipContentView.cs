using GELM.Preview;

namespace GELM.IntegrateEquip;

/// <summary>The page on which the player sees and changes what the own character wears.</summary>
public sealed class EquipContentView : FrameContentViewAbstract
{
    [Bound] ScrollView _categoryScrollRect = null!;
    [Bound] EquipCategoryCell _categoryCell = null!;
    [Bound] SceneObject _categoryBlank = null!;
    [Bound] Text _playerRankText = null!;
    [Bound] SceneObject _equipEditView = null!;
    [Bound] EquipSetViewController _equipSetViewController = null!;
    [Bound] EquipItemCell _equipItemCellLT = null!, _equipItemCellCT = null!, _equipItemCellRT = null!, _equipItemCellLC = null!,
        _equipItemCellRC = null!, _equipItemCellLB = null!, _equipItemCellCB = null!, _equipItemCellRB = null!;
    [Bound] Button _allStripButton = null!;
    [Bound] Text _allStripButtonText = null!;
    [Bound] AvatarViewer _avatarViewer = null!;
    [Bound] SceneObject _capacityArea = null!;
    [Bound] Text _capacityCurrent = null!, _capacityMax = null!;
    [Bound] Color _fullColor, _roomColor;
    [Bound] ScrollView _descriptionScrollView = null!;
    [Bound] Text _nameText = null!, _descriptionText = null!;
    [Bound] EquipValueView _valueView = null!;
    [Bound] Button _equipButton = null!, _unEquipButton = null!;
    [Bound] Text _equipButtonText = null!, _unEquipButtonText = null!;

    EquipItemCell[]? _equipItemCells;

    public ScrollView categoryScrollRect => _categoryScrollRect;
    public Text playerRankText => _playerRankText;
    public SceneObject equipEditView => _equipEditView;
    public EquipSetViewController equipSetViewController => _equipSetViewController;

    /// <summary>By their places.</summary>
    public EquipItemCell[] equipItemCells => _equipItemCells ??=
    [
        _equipItemCellLT, _equipItemCellCT, _equipItemCellRT, _equipItemCellLC, _equipItemCellRC, _equipItemCellLB, _equipItemCellCB, _equipItemCellRB,
    ];

    public Button allStripButton => _allStripButton;
    public Text allStripButtonText => _allStripButtonText;
    public AvatarViewer avatarViewer => _avatarViewer;
    public ScrollView descriptionScrollView => _descriptionScrollView;
    public Text nameText => _nameText;
    public Text descriptionText => _descriptionText;
    public EquipValueView valueView => _valueView;
    public Button equipButton => _equipButton;
    public Text equipButtonText => _equipButtonText;
    public Button unEquipButton => _unEquipButton;
    public Text unEquipButtonText => _unEquipButtonText;

    public List<EquipCategoryCell> categoryCells { get; } = [];

    public EquipCategoryCell AddCategoryCell(EquipGroup group)
    {
        var (meta, cell) = (META.ToMeta(group), Copy(_categoryCell.Object).Get<EquipCategoryCell>()!);
        cell.equipGroup = group;
        cell.title.Value = StringTable.GetStringTable(meta.nameKey);
        SpritePackManager.instance.GetSprite(cell.icon, SpritePackManager.AtlasType.Icon, meta.iconName);
        categoryCells.Add(cell);
        return cell;
    }

    public void AddCategoryBlank() => Copy(_categoryBlank);

    public void SetCapacityCount(int current, int max)
    {
        _capacityArea.Active = true;
        (_capacityCurrent.Value, _capacityMax.Value) = ($"{current}", $"{max}");
        _capacityCurrent.Color = current < max ? _roomColor : _fullColor;
    }

    public void HideCapacityCount() => _capacityArea.Active = false;

    static SceneObject Copy(SceneObject template)
    {
        var copy = template.Clone(template.Parent);
        copy.Active = true;
        return copy;
    }
}
