using SystemExtension.GameNumber;

/// <summary>A trade page on which the right list is worth something, with the button that goes with it.</summary>
public sealed class ItemSellContentView : ItemTradeListContentView
{
    public const string path = "GELM/ItemList/ItemSellContentView";

    [Bound] Button _buyButton = null!;
    [Bound] Text _buyButtonText = null!;
    [Bound] Text _amountLabel = null!, _amount = null!;
    [Bound] Text _haveMoneyLabel = null!, _haveMoney = null!;

    public Button buyButton => _buyButton;
    public Text buyButtonText => _buyButtonText;
    public Text amountLabel => _amountLabel;
    public Text amount => _amount;
    public Text haveMoneyLabel => _haveMoneyLabel;
    public Text haveMoney => _haveMoney;

    /// <summary>Shows what the right list is worth. Without anything in it there is nothing to do.</summary>
    public void ShowMoney(long amount, long haveMoney, bool isTooMuch)
    {
        var money = haveMoney.MoneyText().MoneyPrefixed();
        _amount.Value = amount.MoneyText().MoneyPrefixed();
        _haveMoney.Value = isTooMuch ? $"<color=red>{money}</color>" : money;
        _buyButton.Interactable = right.itemList.frameCount > 0;
    }
}
