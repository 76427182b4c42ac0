using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Page with a piece of equipment, its possible new forms, and the materials for the chosen form.</summary>
public abstract class BaseEvolutionContentView : FrameContentViewAbstract
{
    [Bound] Text _headerText = null!, _probabilityText = null!, _worningText = null!;
    [Bound] SceneObject _itemInfoRoot = null!;
    [Bound] ScrollView _recipeRoot = null!, _materialListView = null!;
    [Bound] RecipeLine _materialLine = null!;
    [Bound] Color _usualColor, _lackingColor, _doneColor;

    readonly PartPool<RecipeLine> lines;
    ItemCell? _selectedCell;

    protected BaseEvolutionContentView() => lines = new(() => _materialLine.AddCopy());

    [field: Bound] public CostView costView { get; } = null!;
    [field: Bound] public Button evolutionButton { get; } = null!;
    [field: Bound] public Text evolutionButtonText { get; } = null!;
    [field: Bound] public Button productDetailButton { get; } = null!;
    [field: Bound] public Text productDetailButtonText { get; } = null!;

    public void SetHeaderText(string text) => _headerText.Value = text;

    public void SetTargetInfo(Bag item)
    {
        var cell = UIUtil.CreateUI<ItemCell>(ItemCell.path, _itemInfoRoot);
        cell.Object.Rect.Fill();
        cell.SetInfo(new(item, null, 0, false));
        cell.Button.Interactable = false;
    }

    /// <summary>Adds a form that the piece can take.</summary>
    public void AddRecipeItem(ItemCellDispData form, Action onClick, bool isSelect)
    {
        var cell = UIUtil.CreateUI<ItemCell>(ItemCell.path, _recipeRoot.Content!.Object);
        cell.SetInfo(form, _ => Choose());
        cell.Button.GetOrAddComponent<PressedByFocus>().next = evolutionButton;
        if (isSelect)
            Choose();

        void Choose()
        {
            OnClickCell(cell);
            onClick();
        }
    }

    public void ClearMaterials()
    {
        lines.Clear();
        _materialListView.VerticalNormalizedPosition = 1;
    }

    public void AddMaterialInfo(ItemElement item, string name, int count, bool isEnough) =>
        lines.Next().Set(item, name, $"{count:#,0}", isEnough ? _usualColor : _lackingColor);

    /// <summary>Adds a line with a condition that must be met first.</summary>
    public void AddConditionInfo(string text, bool isMet) => lines.Next().Set(null, text, "", isMet ? _doneColor : _lackingColor);

    public void SetProbabilityText(string text) => _probabilityText.Value = text;

    public void SetWorningText(string text) => _worningText.Value = text;

    void OnClickCell(ItemCell cell)
    {
        if (_selectedCell is not null)
            Mark(_selectedCell, isSelect: false);
        _selectedCell = cell;
        Mark(cell, isSelect: true);
    }

    static void Mark(ItemCell cell, bool isSelect)
    {
        cell.Data!.isSelect = isSelect;
        cell.SetInfo(cell.Data);
    }
}
