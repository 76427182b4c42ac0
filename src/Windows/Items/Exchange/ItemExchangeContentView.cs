/*
 * Builds the cells for categories and products and keeps them in lists, so that the owner can
 * switch on the first one or remove the products. It does not record what is chosen: a choice goes
 * to the callback passed with the cell, and the owner answers by refilling the products, calling
 * SetCountInput and showing the item.
 */
using GELM.Preview;

/// <summary>Page of an exchange: its categories, the items of the chosen category, and the chosen item.</summary>
public sealed partial class ItemExchangeContentView : FrameContentViewAbstract
{
    public const string path = "GELM/ItemExchange/ItemExchangeContentView";

    [Bound] ScrollView _categoryScrollView = null!, _productScrollView = null!;

    readonly List<TextToggleBar> categoryCells = [];
    readonly List<ExchangeProductCell> productCells = [];

    [field: Bound] public CountInput countInput { get; } = null!;
    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Text buttonText { get; } = null!;

    public TextToggleBar? FirstCategoryCell() => categoryCells.FirstOrDefault();
    public ExchangeProductCell? FirstProductCell() => productCells.FirstOrDefault();

    public void AddCategoryCell(Action onClick, string text)
    {
        var cell = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, _categoryScrollView.Content!.Object);
        cell.text.Value = text;
        cell.toggle.MakeChoice(_categoryScrollView, onClick);
        cell.toggle.GetOrAddComponent<PressedByFocus>().choices = _productScrollView.Get<ToggleGroup>();
        categoryCells.Add(cell);
    }

    public ExchangeProductCell AddProductCell(Action onClick, ItemExchangeLineupElement product, int stockNum)
    {
        var cell = ExchangeProductCell.Create(_productScrollView.Content!.Object);
        cell.SetInfo(product, stockNum);
        // The pictures component sits on the page, so all costume cells share one.
        if (GlobalResources.instance.itemData.Find(product.item_id) is { } item && CostumePictures.IsCostume(item))
            cell.ShowFigure(item, this.GetOrAddComponent<CostumePictures>());
        cell.toggle.MakeChoice(_productScrollView, onClick);
        // Read once, when the cell is made, so the category has to be chosen before its products
        // are added.
        cell.toggle.Navigation.Left = _categoryScrollView.Get<ToggleGroup>()!.Current;
        cell.toggle.Navigation.Right = button;
        cell.toggle.GetOrAddComponent<PressedByFocus>();
        productCells.Add(cell);
        return cell;
    }

    public void ClearProductCells()
    {
        productCells.ForEach(cell => cell.Object.Destroy());
        // Without this, FirstProductCell would return a destroyed cell.
        productCells.Clear();
    }

    public void SetCountInput(int max, int min, bool enable)
    {
        // Lowered first so that the new maximum is never below the old minimum, as it would be
        // when a range of 1 to 5 becomes 0 to 0.
        countInput.minCount = 0;
        countInput.maxCount = max;
        countInput.minCount = min;
        countInput.nowCount = min;
        UIUtil.Valid(countInput.Object, enable);
        button.Interactable = enable;
    }
}
