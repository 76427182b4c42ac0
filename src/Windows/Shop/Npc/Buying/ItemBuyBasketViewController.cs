/*
 * Shows the entries of the basket as rows, together with the places used, the total cost and the
 * player's money. OnCreate has to run before SetData, because it fetches the view that SetData
 * writes to. Choosing a row and pressing the buy button are only passed on, through onCell and
 * onBuyButton.
 */
using SystemExtension.GameNumber;
using static ItemBuyData;
using static StringTable.TableData;

/// <summary>Shows the basket. After every change it is shown anew, with nothing chosen.</summary>
public sealed class ItemBuyBasketViewController : ItemBuyListViewController<BasketItemInfo>
{
    ItemBuyBasketView view = null!;

    public Action<BasketItemInfo>? onCell { get; set; }
    public Action? onBuyButton { get; set; }

    protected override SmartScrollController list => view.scrollController;

    public void SetData(ItemBuyData data)
    {
        // The count is marked as soon as the basket is full: 19/20 is still enough, 20/20 is not.
        view.frameCountText.Value = NeedText.Mark($"{data.currentFrameCount}/{data.maxFrameCount}", data.currentFrameCount < data.maxFrameCount);
        view.amountValueText.Value = data.amount.MoneyText().MoneyPrefixed();
        view.haveMoneyValueText.Value = NeedText.Mark(data.haveMoney.MoneyText().MoneyPrefixed(), data.haveMoney >= data.amount);
        // Too little money marks the sum above but does not disable the button.
        view.buyButton.Interactable = data.currentFrameCount > 0;
        ShowItems([.. data.basketItemInfoList]);
    }

    public bool SelectHeadCell() => SelectCell(0);

    /// <summary>
    /// For an empty basket this asks for row -1, which SelectCell answers with false.
    /// </summary>
    public bool SelectTailCell() => SelectCell(count - 1);

    protected override ItemCellDispData CellDataOf(BasketItemInfo item) => new(item.itemElement, styleBonusRate: 0) { stackText = $"{item.stack}" };

    protected override void OnSelect(BasketItemInfo item) => onCell?.Invoke(item);

    protected override void OnCreate()
    {
        // The base OnCreate reads list, which goes through view, so view must be set before it
        // runs.
        view = Get<ItemBuyBasketView>()!;
        view.frameCountText.Value = "";
        view.buyButtonText.Value = StringTable.GetStringTable(ShopBuyCountInputUI3);
        view.amountTitleText.Value = StringTable.GetStringTable(ShopBuyCountInputUI2);
        view.haveMoneyTitleText.Value = StringTable.GetStringTable(ShopMainBuyUI2);
        view.buyButton.OnClick.Add(() => onBuyButton?.Invoke());
        base.OnCreate();
    }
}
