/*
 * Holds the controls of the page on which a costume and its result are chosen, and keeps a pool of
 * result cells. ClearRecipeCells hides the cells and sets the count back to zero; AddRecipeCell
 * then hands them out again from the front and creates one only when the pool is used up. The
 * controller therefore has to clear before it adds the results of another costume, or the new
 * cells would follow the old ones.
 */
using GELM.Preview;

/// <summary>Page with the costumes that can be turned into others, and the possible results for the chosen one.</summary>
public sealed class AvatarRecycle2BaseSelectContentView : FrameContentViewAbstract
{
    public const string path = "GELM/CreateItem/AvatarRecycle2BaseSelectContentView";

    readonly List<ItemCell> recipeCells = [];
    /// <summary>
    /// Number of pooled cells in use; those from this index on are hidden and free. After three
    /// results and a clear, two new results take cells 0 and 1 while cell 2 stays hidden.
    /// </summary>
    int recipeCellCount;

    [Bound] SceneObject _previewRootObj = null!, _descriptionRootObj = null!;
    [Bound] DropDown _inventoryDropDown = null!;

    public DropDown inventoryDropDown => _inventoryDropDown;
    [field: Bound] public DropDown sortDropDown { get; } = null!;
    [field: Bound] public ItemList itemList { get; } = null!;
    [field: Bound] public ScrollView recipeList { get; } = null!;
    [field: Bound] public Toggle previewToggle { get; } = null!;
    [field: Bound] public Toggle descriptionToggle { get; } = null!;
    [field: Bound] public AvatarViewer avatarViewer { get; } = null!;
    [field: Bound] public ScrollView descriptionScrollView { get; } = null!;
    [field: Bound] public Text descriptionText { get; } = null!;
    /// <summary>Text that lists the further costumes needed for the chosen result.</summary>
    [field: Bound] public Text needText { get; } = null!;
    [field: Bound] public Button decideButton { get; } = null!;
    [field: Bound] public Text decideButtonText { get; } = null!;

    public ItemCell AddRecipeCell(Action<ItemCell> action, ItemElement item)
    {
        if (recipeCellCount == recipeCells.Count)
            recipeCells.Add(UIUtil.CreateUI<ItemCell>(ItemCell.path, recipeList.Content!.Object));
        var cell = recipeCells[recipeCellCount++];
        cell.Object.Active = true;
        cell.SetInfo(new ItemCellDispData(item, 0), action);
        cell.Button.GetOrAddComponent<PressedByFocus>().next = decideButton;
        return cell;
    }

    public void ClearRecipeCells()
    {
        recipeCells.ForEach(cell => cell.Object.Active = false);
        recipeCellCount = 0;
    }

    public void SwapInfomation(bool showPreview)
    {
        _previewRootObj.Active = showPreview;
        _descriptionRootObj.Active = !showPreview;
    }
}
