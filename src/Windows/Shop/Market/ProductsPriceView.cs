using static StringTable.TableData;

/// <summary>Price of the chosen offer, the player's coins, and the button to buy or withdraw it.</summary>
public sealed class ProductsPriceView : Component
{
    [field: Bound] public Text noticeText { get; } = null!;
    [field: Bound] public Text priceLabel { get; } = null!;
    [field: Bound] public Text priceValueText { get; } = null!;
    [field: Bound] public Text haveMoneyLabel { get; } = null!;
    [field: Bound] public Text haveMoneyValueText { get; } = null!;
    [field: Bound] public Button buyButton { get; } = null!;
    [field: Bound] public Text buyButtonLabel { get; } = null!;

    /// <summary>Whether a price that the player cannot pay is marked. Only buyers need this.</summary>
    public bool marksLack { get; set; }

    /// <summary>Shows an offer. Without one, the button is disabled.</summary>
    public void Show(AuctionDisplayInfo? offer, long haveMoney)
    {
        var price = offer?.price ?? 0;
        buyButton.Interactable = offer is { itemUid: not 0 };
        noticeText.Value = offer is { premiumBuyerFlg: true } ? $"<color=red>{StringTable.GetStringTable(StreetStallSellTypeSelectUI12)}</color>" : "";
        noticeText.Object.Active = noticeText.Value.Length > 0;
        priceValueText.Value = $"<color=#{UserMarketUtil.GetAmountColor(price)}>{price:#,0}</color>";
        var money = $"{haveMoney:#,0}";
        haveMoneyValueText.Value = marksLack && haveMoney < price ? $"<color=red>{money}</color>" : money;
    }
}
