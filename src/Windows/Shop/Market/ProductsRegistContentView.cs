/// <summary>The page on which players offer items from their bag.</summary>
public sealed class ProductsRegistContentView : ItemListContentView
{
    public const string path = "GELM/UserMarket/ProductsRegistContentView";

    /// <summary>
    /// Colours of the price text for an acceptable and a refused price, chosen in ShowInput.
    /// </summary>
    [Bound] Color _usualColor, _refusedColor;

    [field: Bound] public SceneObject priceArea { get; } = null!;
    [field: Bound] public Text noticeText { get; } = null!;
    /// <summary>
    /// This text is the only place where the entered price is kept. The controller parses it again
    /// for each step and for the final offer, and the same holds for the amount.
    /// </summary>
    [field: Bound] public InputField priceValueInput { get; } = null!;
    [field: Bound] public RepeatButton priceLessButton { get; } = null!;
    [field: Bound] public RepeatButton priceMoreButton { get; } = null!;
    [field: Bound] public Text amountLabel { get; } = null!;
    [field: Bound] public InputField amountValueInput { get; } = null!;
    [field: Bound] public RepeatButton amountLessButton { get; } = null!;
    [field: Bound] public RepeatButton amountMoreButton { get; } = null!;
    [field: Bound] public Button registButton { get; } = null!;
    [field: Bound] public Button premiumRegistButton { get; } = null!;
    [field: Bound] public Text priceRangeText { get; } = null!;

    /// <summary>Writes the corrected price and amount back into their input fields. An impossible price is red.</summary>
    public void ShowInput(long price, int amount, bool isPossible)
    {
        // Written without thousands separators, because the controller reads it with
        // long.TryParse, which by default refuses them.
        priceValueInput.Text = $"{price}";
        amountValueInput.Text = $"{amount}";
        priceValueInput.TextDisplay!.Color = isPossible ? _usualColor : _refusedColor;
    }
}
