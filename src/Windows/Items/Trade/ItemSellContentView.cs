using SystemExtension.GameNumber;

/// <summary>Page with two lists that also shows the value of the right one, and a button to sell its items.</summary>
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

    /// <summary>Shows the value of the right list. If the list is empty, the button is disabled.</summary>
    /// <param name="amount">Total value.</param>
    /// <param name="haveMoney">Money that the player has.</param>
    /// <param name="isTooMuch">Whether the sum would exceed the limit for money.</param>
    /// <param name="isPoints">Whether the items are given for guild points instead of money.</param>
    public void ShowMoney(long amount, long haveMoney, bool isTooMuch, bool isPoints = false)
    {
        var money = Text(haveMoney);
        _amount.Value = Text(amount);
        _haveMoney.Value = isTooMuch ? $"<color=red>{money}</color>" : money;
        buyButton.Interactable = right.itemList.frameCount > 0;

        string Text(long value) => isPoints ? value.GpText().GpPrefixed() : value.MoneyText().MoneyPrefixed();
    }
}
