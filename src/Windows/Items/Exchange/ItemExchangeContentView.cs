/// <summary>The page of an exchange: its categories, what can be had in the chosen one, and the chosen thing.</summary>
public sealed partial class ItemExchangeContentView : FrameContentViewAbstract
{
    public const string path = "GELM/ItemExchange/ItemExchangeContentView";

    [Bound] ScrollView _categoryScrollView = null!, _productScrollView = null!;
    [Bound] CountInput _countInput = null!;
    [Bound] Button _button = null!;
    [Bound] Text _buttonText = null!;

    readonly List<TextToggleBar> categoryCells = [];
    readonly List<ExchangeProductCell> productCells = [];

    public CountInput countInput => _countInput;
    public Button button => _button;
    public Text buttonText => _buttonText;

    public TextToggleBar? FirstCategoryCell() => categoryCells.FirstOrDefault();
    public ExchangeProductCell? FirstProductCell() => productCells.FirstOrDefault();

    public void AddCategoryCell(Action onClick, string text)
    {
        var cell = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, _categoryScrollView.Content!.Object);
        cell.text.Value = text;
        cell.toggle.MakeChoice(_categoryScrollView, onClick);
        categoryCells.Add(cell);
    }

    public ExchangeProductCell AddProductCell(Action onClick, ItemExchangeLineupElement product, int stockNum)
    {
        var cell = ExchangeProductCell.Create(_productScrollView.Content!.Object);
        cell.SetInfo(product, stockNum);
        cell.toggle.MakeChoice(_productScrollView, onClick);
        cell.toggle.Navigation.Right = _button;
        productCells.Add(cell);
        return cell;
    }

    public void ClearProductCells()
    {
        productCells.ForEach(cell => cell.Object.Destroy());
        productCells.Clear();
    }

    public void SetCountInput(int max, int min, bool enable)
    {
        _countInput.minCount = 0;
        _countInput.maxCount = max;
        _countInput.minCount = _countInput.nowCount = min;
        UIUtil.Valid(_countInput.Object, enable);
        _button.Interactable = enable;
    }
}
