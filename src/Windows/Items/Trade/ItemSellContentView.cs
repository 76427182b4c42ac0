using SystemExtension.GameNumber;

/// <summary>A trade page on which the right list is worth something, with the button that goes with it.</summary>
public sealed class ItemSellContentView : ItemTradeListContentView
{
    public const string path = "GELM/ItemList/ItemSellContentView";

    [Bound] Text _amount = null!;
    [Bound] Text _haveMoney = null!;

    [field: Bound] public Button buyButton { get; } = null!;
    [field: Bound] public Text buyButtonText { get; } = null!;
    [field: Bound] public Text amountLabel { get; } = null!;
    public Text amount => _amount;
    [field: Bound] public Text haveMoneyLabel { get; } = null!;
    public Text haveMoney => _haveMoney;

    /// <summary>Shows what the right list is worth. Without anything in it there is nothing to do.</summary>
    /// <param name="amount">What it is worth.</param>
    /// <param name="haveMoney">What the player has.</param>
    /// <param name="isTooMuch">Whether both together are more than he can have.</param>
    /// <param name="isPoints">Whether it goes for guild points.</param>
    public void ShowMoney(long amount, long haveMoney, bool isTooMuch, bool isPoints = false)
    {
        var money = Text(haveMoney);
        _amount.Value = Text(amount);
        _haveMoney.Value = isTooMuch ? $"<color=red>{money}</color>" : money;
        buyButton.Interactable = right.itemList.frameCount > 0;

        string Text(long value) => isPoints ? value.GpText().GpPrefixed() : value.MoneyText().MoneyPrefixed();
    }
}
